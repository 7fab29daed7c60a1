/*
 * Builds a mouth of two pictures, closed and open, and hands out the animator whose trigger swaps
 * them for .86 seconds.
 */
namespace Wubbix.Challenges;

/// <summary>The monster's mouth, which opens wide for a moment.</summary>
internal static class MonsterMouth
{
    public const string OPEN = "Open";

    private const float Size = 220, OpenSize = 240, Below = 64;

    /// <summary>
    /// Both swaps happen at the same moments, 0 and .86, so one mouth shows at a time. The open one
    /// starts flat, overshoots to 1.15 of its height and is squeezed to .3 before it goes.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().On(OPEN, new Clip()
        .Of("Closed").Hide().Show(.86f).Of("Open").Show().ScaleY(0, .3f).ScaleX(0, 1.1f)
        .ScaleY(.14f, 1.15f, EaseFunc.CubicEaseOut).ScaleX(.14f, .94f).ScaleY(.26f, .98f).ScaleX(.26f, 1)
        .ScaleY(.72f, 1.04f).ScaleY(.86f, .3f, EaseFunc.QuadraticEaseIn).Hide(.86f));

    public static Node Build(out Animator animator) => new("MonsterMouth")
    {
        (animator = new Animator(Moves)),
        new Node("Closed", Rect.Centre(Size, Size).Shift(0, -Below)) { new Image("monster/mouth") { Style = PictureStyle.WithEdge(6, Size) } },
        new Node("Open", Rect.Centre(OpenSize, OpenSize).Shift(0, -Below - 34)) { new Image("monster/mouth-open") { Style = PictureStyle.WithEdge(7, OpenSize) } }.Hidden(),
    };
}
