/*
 * Builds the debug panel's nodes: a small tab that opens and closes the sheet, the sheet with its
 * figures and keys, and a strip for alerts. The constructor makes sheet and strip, both hidden,
 * and Build hangs them with the tab under one full-size node that also carries the panel
 * component. Switching that node therefore shows or hides the whole panel, while sheet and strip
 * are also switched on their own.
 */
using Wubbix.Ads;

namespace Wubbix.Services;

public sealed partial class DebugPanel
{
    private const float Width = 320, LineHeight = 22;

    private static readonly TextStyle Text = new(13) { Weight = 130, Color = Palette.Paper, Align = TextAlign.Left };

    private static readonly PaperStyle Ground = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(Palette.Plum, Palette.DeepPlum)));
    private static readonly PaperStyle AlertGround = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 16), new Cut(Palette.Tomato, Palette.DeepTomato)));

    private readonly Label FPSLabel = new(Text), MEMLabel = new(Text), TimeLabel = new(Text), TierLabel = new(Text), AppAgeText = new(Text);
    private readonly Label AdText = new(NoAdText, Text), RCText = new(Text with { Size = 11, SmallestSize = 7, Wrap = true }), alerts = new(Text with { Align = TextAlign.Centre, SmallestSize = 8, Wrap = true });
    private readonly Fade OpenButton = new();
    private readonly Node DebugInfoPanel, DebugAlert;

    private DebugPanel()
    {
        // Written once, as none of the later refreshes touches this label.
        TierLabel.Text = $"Tier: {Stage.Platform.GraphicsTier}";
        DebugInfoPanel = new Node("DebugInfoPanel", Rect.Top(Width, 312).Shift(0, -30))
        {
            new Paper(Ground), new TouchArea(),
            Half(0, 0, FPSLabel), Half(0, 1, MEMLabel), Half(1, 0, TimeLabel), Half(1, 1, AppAgeText), Half(2, 0, TierLabel), Line(3, LineHeight, AdText), Line(4, 60, RCText),
            Key("Menu", "Menu", -1, 76, OpenDebugMenuScreen), Key("Day", "+day", 1, 76, PromoteUser1Day),
            BuildSkip(), Key("Hide", "Hide", 1, 14, OnSwipeUp),
        }.Hidden();
        DebugAlert = new Node("DebugAlert", Rect.Bottom(440, 50).Shift(0, 8)) { new Paper(AlertGround), new Node("Text", Rect.Fill(16, 4, 16, 8)) { alerts } }.Hidden();
    }

    public static Node Build()
    {
        var panel = new DebugPanel();
        return new("DebugPanel", Rect.Fill())
        {
            panel, new ResizeBySafeAreaTop { ResizeTop = true }, new ResizeBySafeAreaBottom { ResizeBottom = true },
            panel.DebugAlert, panel.DebugInfoPanel, panel.BuildOpenButton(),
        };
    }

    /// <summary>
    /// The press looks at the sheet's present state, so the tab stays right even after a key has
    /// closed the sheet.
    /// </summary>
    private Node BuildOpenButton() => new("OpenButton", Rect.Top(62, 26).Shift(-84, 0))
    {
        OpenButton, new Paper(Cinema.Tape), new Button(() => (DebugInfoPanel.Active ? (Action)Close : Open)()),
        new Node("Patch", Rect.Centre(48, 20)) { new Paper(Cinema.TapePatch), new Label("Debug", Text with { Size = 11, Align = TextAlign.Centre }) },
    };

    private static Node Half(int line, int column, Label label) => new("Line", Rect.Top(Width / 2 - 24, LineHeight).Shift(column == 0 ? -70 : 76, -14 - line * LineHeight)) { label };

    private static Node Line(int line, float height, Label label) => new("Line", Rect.Top(Width - 40, height).Shift(0, -14 - line * LineHeight)) { label };

    /// <summary>
    /// Side is -1 or 1: the shifts lie 148 apart, so keys 130 wide keep a gap of 18, and so do the
    /// rows at 14 and 76 with keys 44 high.
    /// </summary>
    private static Node Key(string name, string text, int side, float up, Action press) => PaperButton.Quiet(name, Rect.Bottom(130, 44).Shift(side * 74, up), text, press);

    private Node BuildSkip()
    {
        // The press itself does nothing; SkipHolder passes on touch and release, since skipping
        // lasts as long as the finger stays.
        var skip = Key("Skip", "Hold: skip", -1, 14, static () => { });
        skip.Add(new SkipHolder(this));
        return skip;
    }

    private sealed class SkipHolder(DebugPanel panel) : Component, IPressed
    {
        void IPressed.OnPress(Touch touch) => panel.OnSkipPointerDown();
        void IPressed.OnRelease(Touch touch) => panel.OnSkipPointerUp();
    }
}
