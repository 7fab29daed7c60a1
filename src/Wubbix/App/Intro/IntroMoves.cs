/*
 * Describes the intro as clips on three layers that answer the same triggers. IntroManager fires a
 * trigger, and the clips call its methods and those of AnimationUtils by name at set seconds.
 * Clips find their nodes by the names given in IntroStage and in IntroManager.Build, so a node
 * renamed there must be renamed here as well.
 */
namespace Wubbix.App;

/// <summary>What happens in the hall, from the first knock to the slime on the glass.</summary>
internal static class IntroMoves
{
    public const string START = "Start", OPEN_DOOR = "OpenDoor", OPEN_PACKAGE = "OpenPackage";

    // When the parcel bursts, and when its slime has reached the glass.
    private const float Bursts = .35f, Splashes = 1.1f, Covers = Splashes + .9f;

    /// <summary>
    /// The base layer loops while it waits for a tap: Knock and ShowParcel repeat. What must happen
    /// just once on the same trigger has a layer of its own: the ooze grows for 2.4 seconds across
    /// the repeated knocks, and the door swings open while the parcel keeps hopping.
    /// </summary>
    public static readonly Choreography All = new Choreography()
        .On(START, Knock())
        .On(OPEN_DOOR, ShowParcel())
        .On(OPEN_PACKAGE, Burst())
        .Layer("Ooze").Hold()
        .On(START, new Clip().Of("Ooze").Show().ScaleY(0, 0).ScaleY(.3f, 0).ScaleY(2.4f, 1).ScaleX(0, .7f).ScaleX(2.4f, 1)
            .Cue(nameof(AnimationUtils.PlayAudioFromManager), 1.1f, "JellyPlopSmall").Cue(nameof(AnimationUtils.PlayAudioFromManager), 1.9f, "JellyPlopSmall"))
        .On(OPEN_DOOR, new Clip().Of("Ooze").ScaleY(.3f, 0, EaseFunc.CubicEaseIn).Hide(.3f))
        .Layer("Door").Hold()
        .On(OPEN_DOOR, SwingOpen());

    private static Clip Knock()
    {
        const float Pause = 2.2f;
        // At .1 it lies before the start of the loop at .3, so the finger is called once and not
        // at every knock.
        var clip = new Clip().Call(nameof(IntroManager.ShowFinger), .1f);
        clip.Of("Knock").Hide().Show(.55f).Scale(.55f, .3f, Ease.Hold).Scale(.68f, 1.1f, EaseFunc.CubicEaseOut).Scale(.78f, 1).Hide(1.9f);
        // Named last on purpose: the X keys in the loop below go to the node named most recently.
        // The key at .5 keeps the door still until the first knock.
        clip.Of("Door").X(.5f, 0);
        // Two knocks, each with a sound and a short shake. For the one at .5 the door is at 4 by
        // .53, at -3 by .58 and back at 0 by .64, well before the next begins at .74.
        foreach (float at in (float[])[.5f, .74f])
        {
            clip.Cue(nameof(AnimationUtils.PlayAudioFromManager), at, "DoorKnock");
            clip.X(at + .03f, 4).X(at + .08f, -3).X(at + .14f, 0);
        }
        // Ends at 2.5 and goes back to .3, so the knocks repeat every 2.2 seconds. The bubble,
        // hidden at 1.9, is seen again .85 seconds later.
        return clip.Lasting(.3f + Pause).Loop(.3f);
    }

    /// <summary>The leaf narrows till it is seen from its edge, then the other side comes into view.</summary>
    private static Clip SwingOpen() => new Clip()
        .Cue(nameof(AnimationUtils.PlayAudioFromManager), 0, "DoorOpen")
        .Of("Door").ScaleX(.16f, .04f, EaseFunc.SineEaseIn).Hide(.16f)
        .Of("OpenDoor").Show(.16f).ScaleX(.16f, .05f, Ease.Hold).ScaleX(.32f, 1.08f, EaseFunc.SineEaseOut).ScaleX(.44f, 1);

    /// <summary>Something in it wants out.</summary>
    private static Clip ShowParcel() => new Clip()
        .Call(nameof(IntroManager.ShowFinger), .4f)
        .Cue(nameof(AnimationUtils.PlayAudioFromManager), 1.04f, "ParcelHop")
        .Of("Parcel")
        .Y(1, 0).Y(1.1f, 26, EaseFunc.QuadraticEaseOut).Y(1.2f, 0, EaseFunc.QuadraticEaseIn).Y(1.27f, 9, EaseFunc.QuadraticEaseOut).Y(1.34f, 0, EaseFunc.QuadraticEaseIn)
        .Turn(1, 0).Turn(1.1f, 4).Turn(1.26f, -3).Turn(1.4f, 0)
        .ScaleY(.9f, 1).ScaleY(1, .94f).ScaleY(1.1f, 1.04f).ScaleY(1.2f, .95f).ScaleY(1.36f, 1)
        .Of("ParcelLid")
        .Y(1.1f, 0).Y(1.19f, 24, EaseFunc.QuadraticEaseOut).Y(1.3f, 0, EaseFunc.QuadraticEaseIn).Y(1.37f, 8).Y(1.44f, 0)
        .Turn(0, -7).Turn(1.1f, -7).Turn(1.19f, 4).Turn(1.32f, -9).Turn(1.44f, -7)
        .Lasting(1.9f).Loop(.9f);

    /// <summary>
    /// Times hang on three marks: the parcel bursts at .35, the slime starts up the glass at 1.1
    /// and covers it at 2. It arrives at 1.8 and is stretched to 1.65 of its height by 2, where
    /// OnSplatComplete switches the hall off; called earlier, that would be seen happening.
    /// "Parcel" is hidden at the very moment "Burst" is shown, which holds an empty box in its
    /// place.
    /// </summary>
    private static Clip Burst() => new Clip()
        .Cue(nameof(AnimationUtils.PlayAudioFromManager), .05f, "ParcelOpen")
        .Cue(nameof(AnimationUtils.PlayAudioFromManager), Bursts, "SlimeSplash")
        .Of("Parcel").ScaleY(.12f, 1.05f).ScaleY(Bursts, .72f).ScaleX(.12f, .98f).ScaleX(Bursts, 1.14f).Hide(Bursts)
        .Of("Burst").Show(Bursts)
        .Of("Splat").Scale(Bursts, .05f, Ease.Hold).Scale(Bursts + .17f, 1.08f, EaseFunc.CubicEaseOut).Scale(Bursts + .26f, 1)
        .ScaleY(Bursts + .55f, 1.03f).Scale(Splashes + .3f, 1.5f, EaseFunc.QuadraticEaseIn)
        .Of("Flaps").ScaleX(Bursts, .4f, Ease.Hold).ScaleX(Bursts + .15f, 1, EaseFunc.BackEaseOut)
        .Of("FlyingLid")
        .X(Bursts, 0, Ease.Hold).X(Bursts + 1.1f, 190, EaseFunc.Linear)
        .Y(Bursts, 0, Ease.Hold).Y(Bursts + .45f, 760, EaseFunc.QuadraticEaseOut).Y(Bursts + 1.1f, 560, EaseFunc.QuadraticEaseIn)
        .Turn(Bursts, 0, Ease.Hold).Turn(Bursts + 1.1f, -400, EaseFunc.SineEaseOut)
        .Cue(nameof(AnimationUtils.PlayAudioFromManager), Splashes, "SlimeRun")
        .Of("Slime").Show(Splashes)
        .Y(Splashes, 1240, Ease.Hold).Y(Covers - .2f, 0, EaseFunc.SineEaseInOut)
        .ScaleY(Covers - .35f, 1).ScaleY(Covers, 1.65f)
        .Call(nameof(IntroManager.OnSplatComplete), Covers);
}
