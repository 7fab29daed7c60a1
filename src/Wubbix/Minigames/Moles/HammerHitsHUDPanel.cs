/*
 * Shows the remaining hits through the lives view it extends: a plain update sets the count at
 * once, while a used hit animates it and lets a star burst at the hammer.
 */
namespace Wubbix.Minigames;

/// <summary>Counts the hits that are left. Each one that is used strikes a star from the hammer.</summary>
internal sealed class HammerHitsHUDPanel() : LivesView("minigames/moles/hammer", lowAt: 3)
{
    private static readonly Clip Flash = new Clip()
        .Opacity(0, 1).Scale(0, .3f).Turn(0, -20).Scale(.1f, 1.15f, EaseFunc.QuadraticEaseOut).Turn(.2f, 10).Opacity(.12f, 1).Opacity(.26f, 0).ThenHide();

    private readonly Node useEffect = new Node("UseEffect", Rect.Left(52, 52).PivotAt(.5f, .5f).Shift(8, 16)) { new Group(), new Image("minigames/moles/hit-star") }.Hidden();

    public override Node Build()
    {
        var node = base.Build();
        node.Add(useEffect);
        return node;
    }

    public void UpdateHitsUI(int hitsLeft) => Set(hitsLeft, anim: false);

    public void HammerHitUsed(int newHitsLeft)
    {
        Set(newHitsLeft, anim: true);
        // Flash ends by hiding the node, so it must be switched on again before each play.
        useEffect.Active = true;
        useEffect.Play(Flash);
    }
}
