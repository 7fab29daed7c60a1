/*
 * Lets the pet swallow a pill that was brought or flicked to its mouth. BeginUse heals, fixes the
 * goal and starts the vanishing clip; Use then glides the node to that goal. On arrival it
 * refreshes the wash room, starts the bulge in the jelly and hides the pill.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Against fever: swallowed whole.</summary>
public sealed class Pill : HealingTool
{
    private const string DISAPPEAR = "Disappear";
    private const float SWALLOW_DURATION = .5f, RefreshDelay = 4;

    private static readonly Choreography Moves = NudgesAndLifts()
        .On(DISAPPEAR, new Clip().Of(HeldSticker.Body).Scale(.3f, .62f).Turn(.3f, 45).Opacity(0, 1).Opacity(.4f, 0, Ease.Hold));

    private Vector3 posTo;

    private Pill() : base("tools/pill", Moves) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Pill? Instance => Stage.Current.Scenes.Get<Pill>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Pill;

    public static Node Build() => new Pill().Assemble("Pill");

    protected override void TellFace(PetFace face, bool isNear) => face.DragPill(isNear);

    protected override void BeginUse()
    {
        DirtManager.Instance!.Heal();
        // Has to be set before the base call enters USE, as Use steers by it.
        posTo = PetMouth.Instance!.GetSwallowPos();
        animator.Fire(DISAPPEAR);
        base.BeginUse();
    }

    protected override void Use()
    {
        if (!MoveTo(posTo, SWALLOW_DURATION, EaseFunc.QuinticEaseOut)) return;
        WashRoom.Instance!.Refresh(RefreshDelay);
        // Run on the wash room, since the pill hides right after and the bulge goes on for 1.1
        // seconds.
        WashRoom.Instance.Run(Sink(posTo));
        Hide();
    }

    /// <summary>A bulge runs down through the jelly.</summary>
    private static IEnumerator<Wait> Sink(Vector3 place)
    {
        const float Seconds = 1.1f, Radius = .9f;
        // Three units down: from a Y of 1 the bulge runs to -2 and passes -.5 at .55 seconds,
        // halfway through the symmetrical ease.
        var bottom = place with { Y = place.Y - 3 };
        for (float time = 0; time < Seconds; time += Stage.Current.Clock.Delta)
        {
            var now = Easings.Apply(place, bottom, time, Seconds, EaseFunc.SineEaseInOut);
            Slimer.Instance?.Push(new(now.X, now.Y), Radius, new(0, 0, -.09f));
            yield return Wait.Frame;
        }
    }
}
