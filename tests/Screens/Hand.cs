/*
 * Shows the FingerPanel in one gesture per exhibit. An exhibit calls PutUp, which puts a fresh
 * panel on the canvas, and then one of the panel's own methods; gestures that aim at something
 * also get a disc from Target. The plain pointing gestures share the Point helper and differ only
 * in the point type.
 */
using System.Numerics;

namespace Screens;

/// <summary>Every gesture of the tutorial hand.</summary>
[Exhibits]
static class Hand
{
    public static void PointUp(Stand stand) => Point(stand, FingerPanel.PointType.PointUp);
    public static void PointUpFromLeft(Stand stand) => Point(stand, FingerPanel.PointType.PointUpFromLeft);
    public static void PointDown(Stand stand) => Point(stand, FingerPanel.PointType.PointDown);
    public static void PointDownFromLeft(Stand stand) => Point(stand, FingerPanel.PointType.PointDownFromLeft);
    public static void Click(Stand stand) => Point(stand, FingerPanel.PointType.Click);
    public static void ClickShort(Stand stand) => Point(stand, FingerPanel.PointType.ClickShort);
    /// <summary>
    /// Calls the panel itself, because the Point helper has no parameter for mirroring.
    /// </summary>
    public static void Mirrored(Stand stand) => PutUp(stand).Point(Target(stand, "icons/ball", 300, 650), 0, FingerPanel.PointType.PointUp, false, false, mirrored: true);
    public static void ClickAndGo(Stand stand) => PutUp(stand).ClickAndGo(Target(stand, "icons/games", 300, 650), 0, false);

    /// <summary>
    /// The panel gets the targets in the order of the list, here from left to right at x 90, 300
    /// and 500.
    /// </summary>
    public static void Path(Stand stand) =>
        PutUp(stand).ShowPath([Target(stand, "food/banana", 90, 700), Target(stand, "food/cookie", 300, 500), Target(stand, "food/carrot", 500, 660)], 0);

    public static void SwipeRight(Stand stand) => PutUp(stand).SwipeSample(Direction.Right, 0);
    public static void SwipeUp(Stand stand) => PutUp(stand).SwipeSample(Direction.Up, 0);
    public static void StrokeTheSlime(Stand stand) => PutUp(stand).PlaySample(0);
    public static void TapForTheEyes(Stand stand) => PutUp(stand).PlaySample(0, "PlayForEyes");
    public static void TapForTheMouth(Stand stand) => PutUp(stand).PlaySample(0, "PlayForMouth");
    public static void Stir(Stand stand) => PutUp(stand).StirSample(0, new Vector2(0, -60));
    public static void Tip(Stand stand) => PutUp(stand).ShowTip("StirTip", 0);

    private static void Point(Stand stand, FingerPanel.PointType type) =>
        PutUp(stand).Point(Target(stand, "icons/ball", 300, 650), 0, type, false, false, false);

    private static Node Target(Stand stand, string picture, float x, float y)
    {
        var target = new Node("Target", Rect.OnBoard(x, y, 80, 80)) { new Paper(PaperStyle.Disc), new Node("Picture", Rect.Fill(12)) { new Image(picture) } };
        // C# evaluates PutUp(stand) before the arguments of the call on it, so the panel joins the
        // canvas before its target does; the order of -1 places the target behind the hand all the
        // same.
        target.Order = -1;
        stand.Canvas.Add(target);
        return target;
    }

    private static FingerPanel PutUp(Stand stand)
    {
        var panel = FingerPanel.Build();
        stand.Canvas.Add(panel);
        return panel.Get<FingerPanel>()!;
    }
}
