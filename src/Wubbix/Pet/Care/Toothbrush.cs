using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Against dirty teeth.</summary>
public sealed class Toothbrush : MouthTool
{
    private const float SUCK_DURATION = .5f, RefreshDelay = 8;

    /// <summary>So near the mouth it no longer waits for the finger to let go.</summary>
    private const float NearMouth = 1.4f;

    private static readonly Choreography Moves = MovesTo(new(51, -130), 1.29f, SUCK_DURATION);

    private Toothbrush() : base("tools/toothbrush", Moves, SUCK_DURATION) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Toothbrush? Instance => Stage.Current.Scenes.Get<Toothbrush>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Toothbrush;

    public static Node Build() => new Toothbrush().Assemble("Toothbrush");

    protected override void TellFace(PetFace face, bool isNear) => face.DragToothbrush(isNear);

    protected override void Carry()
    {
        base.Carry();
        var way = PetMouth.Instance!.GetSwallowPos() - Node.Position;
        if (new Vector2(way.X, way.Y).Length() < NearMouth) BeginUse();
    }

    protected override void Heal()
    {
        Hide();
        DirtManager.Instance!.Heal();
        WashRoom.Instance!.Refresh(RefreshDelay);
    }
}
