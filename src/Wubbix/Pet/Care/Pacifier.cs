/*
 * Takes the pacifier to the pet's mouth and heals the pet there: MouthTool runs the flight and
 * calls Heal at its end.
 */
namespace Wubbix.Pet;

/// <summary>Against crying.</summary>
public sealed class Pacifier : MouthTool
{
    private const float SUCK_DURATION = .15f, RefreshDelay = 4;

    /// <summary>
    /// One duration serves both this clip and the node's flight, so the picture and its node arrive
    /// together.
    /// </summary>
    private static readonly Choreography Moves = MovesTo(new(15, -89), 1.1f, SUCK_DURATION);

    private Pacifier() : base("tools/pacifier", Moves, SUCK_DURATION) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Pacifier? Instance => Stage.Current.Scenes.Get<Pacifier>();

    public override WashRoom.HealingDevice Device => WashRoom.HealingDevice.Pacifier;

    public static Node Build() => new Pacifier().Assemble("Pacifier");

    protected override void TellFace(PetFace face, bool isNear) => face.DragPacifier(isNear);

    protected override void Heal()
    {
        WashRoom.Instance!.Refresh(RefreshDelay);
        DirtManager.Instance!.Heal();
        // The tool leaves USE at once, although its picture stays one frame longer.
        SetState(State.OFF);
        // Until the face has its own.
        GameUtils.DelayedFrameActionInvoke(this, Hide, 1);
    }
}
