using System.Numerics;
using Engine;
using Wubbix.Util;

namespace Wubbix.Pet;

/// <summary>Against crying. The face sucks on it, once it is there.</summary>
public sealed class Pacifier : HealingTool
{
    private const string TO_MOUTH_POS = "ToMouthPos";
    private const float SUCK_DURATION = .15f, RefreshDelay = 4;

    // In front of everything; the picture itself goes on down to the lips.
    private const float Depth = -21;
    private static readonly Vector3 TARGET_MOUTH_POS = new(-.112f, .015f, -20);

    private static readonly Choreography Moves = NudgesAndLifts()
        .On(TO_MOUTH_POS, new Clip().Of(HeldSticker.Body).Move(SUCK_DURATION, new(15, -89), EaseFunc.SineEaseOut).Scale(SUCK_DURATION, 1.1f));

    private Pacifier() : base("tools/pacifier", Moves) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Pacifier? Instance => Stage.Current.Scenes.Get<Pacifier>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Pacifier;

    protected override Vector3 RestPlace => base.RestPlace with { Z = Depth };

    public static Node Build() => new Pacifier().Assemble("Pacifier");

    protected override void TellFace(PetFace face, bool isNear) => face.DragPacifier(isNear);

    protected override void BeginUse()
    {
        animator.Fire(TO_MOUTH_POS);
        base.BeginUse();
    }

    protected override void Use()
    {
        if (!MoveTo(TARGET_MOUTH_POS, SUCK_DURATION, EaseFunc.SineEaseOut)) return;
        WashRoom.Instance!.Refresh(RefreshDelay);
        DirtManager.Instance!.Heal();
        SetState(State.OFF);
        // Until the face has its own.
        GameUtils.DelayedFrameActionInvoke(this, Hide, 1);
    }
}
