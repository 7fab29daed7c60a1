/*
 * Builds the timed clips that the tutorial hand's animator plays, each under the trigger that
 * starts it. FingerPanel fires these triggers when it enters a state. Appear begins each gesture
 * except "Out", and the other helpers add the pointing, tapping or stroking to its clip. Times are
 * seconds from the clip's start, and y grows upwards.
 */
using System.Numerics;

namespace Wubbix.App;

/// <summary>Every gesture of the tutorial hand. Places are those of the finger's tip, counted from what it is shown at.</summary>
internal static class FingerMoves
{
    /// <summary>
    /// Time the hand takes to fade in. Gestures that stay visible pass it to Loop; those that fade
    /// out before they repeat don't.
    /// </summary>
    private const float Arrival = .2f;

    /// <summary>
    /// Must stay above All: static fields are set in the order they are written, and All reads this
    /// one.
    /// </summary>
    private static readonly Vector2 OnButton = new(8, -16);

    /// <summary>
    /// The panel fires PointType names through ToString, so each needs an entry spelled the same.
    /// ClickAndGo doesn't loop and has faded by 1.5 s, before the panel hides it at 1.7 s.
    /// </summary>
    public static readonly Choreography All = new Choreography().Start("Still")
        .On("Idle", Appear("Up", OnButton))
        .On("Out", new Clip().Of("Up").Show().Of("Hand").Opacity(.25f, 0))
        .On("PointUp", Point("Up", new(4, -30), new(5, -13)))
        .On("PointUpFromLeft", Point("UpFromLeft", new(-20, -26), new(-9, -11)))
        .On("PointDown", Point("Down", new(0, 30), new(-4, 13)))
        .On("PointDownFromLeft", Point("DownFromLeft", new(-24, 24), new(-11, 9)))
        .On("Click", Tap(Appear("Up", OnButton), .45f, .3f, isWide: true).Lasting(1.5f).Loop(Arrival))
        .On("ClickShort", Tap(Appear("Up", OnButton), .35f, .12f, isWide: false).Lasting(.85f).Loop(Arrival))
        .On("ClickAndGo", Tap(Appear("Up", OnButton), .4f, .25f, isWide: true)
            .Of("Hand").Move(.75f, OnButton).Move(1.5f, new(170, -70)).Opacity(1.1f, 1).Opacity(1.5f, 0))
        .On("SwipeRight", Swipe(Vector2.UnitX))
        .On("SwipeLeft", Swipe(-Vector2.UnitX))
        .On("SwipeUp", Swipe(Vector2.UnitY))
        .On("SwipeDown", Swipe(-Vector2.UnitY))
        .On("SwipeSlime", Stroke())
        .On("PlayForEyes", TapSlime(new(104, 6)))
        .On("PlayForMouth", TapSlime(new(0, -108)))
        .On("PlayTickle", Stir(110, 78));

    /// <summary>
    /// Leaves "Hand" as the selected part, so that Point and Swipe can go on with Move at once. The
    /// drawings start hidden, so the clip must show the one it uses.
    /// </summary>
    private static Clip Appear(string drawing, Vector2 place) => new Clip()
        .Of(drawing).Show()
        .Of("Hand").Move(0, place).Opacity(0, 0).Opacity(Arrival, 1).Scale(0, 1.25f).Scale(.13f, .94f, EaseFunc.CubicEaseOut).Scale(Arrival, 1);

    /// <summary>
    /// The second key at the same place holds the hand still while it fades in.
    /// </summary>
    private static Clip Point(string drawing, Vector2 place, Vector2 away) => Appear(drawing, place)
        .Move(Arrival, place).Move(Arrival + .35f, place + away).Move(Arrival + .7f, place).Loop(Arrival);

    private static Clip Tap(Clip clip, float at, float held, bool isWide)
    {
        // Expects a clip that shows "Up": "Press" takes its place while the finger is down, for
        // Click from .45 to .75 s. The clip itself is changed, so the result can be dropped.
        clip.Of("Up").Hide(at).Show(at + held).Of("Press").Show(at).Hide(at + held);
        Spread(clip.Of("Ring"), at, isWide ? .75f : .5f, .25f);
        return isWide ? Spread(clip.Of("WideRing"), at + .05f, 1.3f, .32f) : clip;
    }

    /// <summary>The ring that a tap leaves.</summary>
    public static Clip Spread(Clip ring, float at, float size, float seconds) => ring
        .Show(at).Scale(at, .25f, Ease.Hold).Scale(at + seconds, size, EaseFunc.CubicEaseOut)
        .Opacity(at, .9f, Ease.Hold).Opacity(at + seconds, 0, EaseFunc.QuadraticEaseIn).Hide(at + seconds);

    /// <summary>
    /// SwipeRight goes from x = -70 to 90 and is invisible from .9 s; the rest of the 1.3 s is a
    /// pause.
    /// </summary>
    private static Clip Swipe(Vector2 along) => Appear("Press", -70 * along)
        .Move(.3f, -70 * along).Move(.85f, 90 * along, EaseFunc.SineEaseOut)
        .Opacity(.7f, 1).Opacity(.9f, 0).Lasting(1.3f).Loop();

    /// <summary>The tip is felt by the slime for as long as it presses.</summary>
    private static Clip TapSlime(Vector2 place) => Tap(Appear("Up", place), .5f, .45f, isWide: true)
        .Of("FingerPointer").Show(.5f).Hide(.95f).Lasting(1.6f).Loop(Arrival);

    /// <summary>
    /// The pointer is active only from .2 to 1.5 s, and the panel's IsPlaying follows it.
    /// </summary>
    private static Clip Stroke() => Appear("Press", new(-150, 30))
        .Of("FingerPointer").Show(Arrival).Hide(1.5f)
        .Of("Hand").X(Arrival, -150).X(1.5f, 150)
        .Y(Arrival, 30).Y(.5f, 75).Y(1.1f, -45).Y(1.5f, 10)
        .Opacity(1.5f, 1).Opacity(1.7f, 0).Lasting(2.1f).Loop();

    /// <summary>Round and round, on an ellipse.</summary>
    private static Clip Stir(float width, float height)
    {
        const float Quarter = .35f;
        var clip = Appear("Press", new(width, 0)).Of("FingerPointer").Show(Arrival).Of("Hand").X(Arrival, width).Y(Arrival, 0);
        // From (110, 0), y is -78 at .55 s, x is -110 at .9 s, y is 78 at 1.25 s, and the start is
        // reached again at 1.6 s, so the loop has no jump.
        return clip
            .X(Arrival + 2 * Quarter, -width).X(Arrival + 4 * Quarter, width)
            .Y(Arrival + Quarter, -height, EaseFunc.SineEaseOut).Y(Arrival + 3 * Quarter, height).Y(Arrival + 4 * Quarter, 0, EaseFunc.SineEaseIn)
            .Loop(Arrival);
    }
}
