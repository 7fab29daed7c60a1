using System.Numerics;
using Engine;

namespace Wubbix.Pet;

/// <summary>Against dirty teeth. The face brushes them itself, once the brush is there.</summary>
public sealed class Toothbrush : HealingTool
{
    private const string TO_MOUTH_POS = "ToMouthPos";
    private const float SUCK_DURATION = .5f, RefreshDelay = 8;

    /// <summary>So near the mouth it no longer waits for the finger to let go.</summary>
    private const float NearMouth = 1.4f;

    // In front of everything; the picture itself goes on down to the teeth.
    private const float Depth = -21;
    private static readonly Vector3 TARGET_MOUTH_POS = new(-.112f, .015f, -20);

    private static readonly Choreography Moves = NudgesAndLifts()
        .On(TO_MOUTH_POS, new Clip().Of(HeldSticker.Body).Move(SUCK_DURATION, new(51, -130), EaseFunc.SineEaseOut).Scale(SUCK_DURATION, 1.29f));

    private Toothbrush() : base("tools/toothbrush", Moves) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Toothbrush? Instance => Stage.Current.Scenes.Get<Toothbrush>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Toothbrush;

    protected override Vector3 RestPlace => base.RestPlace with { Z = Depth };

    public static Node Build() => new Toothbrush().Assemble("Toothbrush");

    protected override void TellFace(PetFace face, bool isNear) => face.DragToothbrush(isNear);

    protected override void Carry()
    {
        base.Carry();
        var way = PetMouth.Instance!.GetSwallowPos() - Node.Position;
        if (new Vector2(way.X, way.Y).Length() < NearMouth) BeginUse();
    }

    protected override void BeginUse()
    {
        animator.Fire(TO_MOUTH_POS);
        base.BeginUse();
    }

    protected override void Use()
    {
        if (!MoveTo(TARGET_MOUTH_POS, SUCK_DURATION, EaseFunc.SineEaseOut)) return;
        Hide();
        DirtManager.Instance!.Heal();
        WashRoom.Instance!.Refresh(RefreshDelay);
    }
}
