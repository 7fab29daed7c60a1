namespace Wubbix.Pet;

/// <summary>The paper of the tab bar. For beginners most of it is still on its roll, and each lesson unrolls one tab more.</summary>
public sealed class TabStrip : Component
{
    private const float Margin = 40, Height = 98, BeyondTab = 26, RollWidth = 54, Gap = 20, Seconds = .5f;

    /// <summary>The roll waits beside the window.</summary>
    private const float Nothing = -RollWidth;

    private readonly Node cut = new("Cut", Rect.Left(0, Height + 2 * Margin).Shift(-Margin, 0)) { new Mask() };
    private readonly Node roll = new("Roll", Rect.Left(RollWidth, 117).PivotAt(0, .5f)) { new Image("rooms/tape-roll") };
    private float? width;
    private Tween? unrolling;

    private TabStrip() { }

    public static TabStrip Build()
    {
        var strip = new TabStrip();
        var node = new Node("TabStrip", Rect.Bottom(0, Height).Shift(0, Gap / BottomMenu.FiveTabsScale))
        {
            strip, new TouchArea(), strip.cut, strip.roll,
        };
        node.Scale = 1 / BottomMenu.FiveTabsScale;
        strip.cut.Add(new Node("Paper", Rect.Left(0, Height).Shift(Margin, 0)) { new Paper(PaperStyle.TabBar) });
        return strip;
    }

    /// <param name="shown">Tabs that the player knows.</param>
    /// <param name="all">Tabs that there will be in the end.</param>
    public void Show(int shown, int all)
    {
        Node.Rect!.SizeDelta = new(BottomMenu.TabPitch * all + 8, Height);
        cut.Children[0].Rect!.SizeDelta = new(Node.Rect.Width, Height);
        float wanted = shown == 0 ? Nothing : shown == all ? Node.Rect.Width + Margin + RollWidth : BottomMenu.TabPitch * shown + BeyondTab;
        Node.Active = shown > 0;
        unrolling?.Cancel();
        if (width is { } from && IsLive) UnrollSlowly(from, wanted);
        else Unroll(wanted);
    }

    private void UnrollSlowly(float from, float to)
    {
        unrolling = Tween.Value(Node, from, to, Seconds, Unroll, EaseFunc.SineEaseInOut);
        if (to > from) AudioManager.Instance.Play("TapeRoll");
    }

    private void Unroll(float to)
    {
        width = to;
        cut.Rect!.SizeDelta = new(MathF.Max(to, 0) + Margin, cut.Rect.SizeDelta.Y);
        roll.Rect!.Position = new(to - 20, roll.Rect.Position.Y);
        roll.Active = to < Node.Rect!.Width + Margin;
    }
}
