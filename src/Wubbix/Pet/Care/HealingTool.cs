using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Makes a sick pet well when it gets to the pet's mouth, carried there or flicked.</summary>
public abstract class HealingTool(string picture, Choreography moves, Vector2 offset = default) : CareTool(picture, Size, moves, offset), IFingerHolder
{
    protected const float Size = 116;

    /// <summary>Seconds between two nudges.</summary>
    private const float Patience = 3;

    public abstract WashRoom.HealingDevice Device { get; }

    /// <summary>Also once the pet has taken it: that finger has to be lifted first.</summary>
    public override bool IsTouchingFinger(Finger finger) => grip.IsOf(finger);

    protected override Vector3 RestPlace => WashRoomMenu.Instance!.GetToiletPaperPos();

    /// <summary>The face sees it coming, or going back.</summary>
    protected abstract void TellFace(PetFace face, bool isNear);

    /// <summary>It moves into the mouth by itself.</summary>
    protected virtual void BeginUse() => SetState(State.USE);

    protected override void Rest()
    {
        if (timer >= Patience) ShowCTA();
    }

    /// <summary>A pet that is well again needs none of this.</summary>
    protected override bool MayBeTaken(Finger finger)
    {
        if (PetFace.Instance is { IsSick: true }) return true;
        WashRoom.Instance!.Refresh();
        return false;
    }

    protected override void OnTaken() => TellFace(PetFace.Instance!, isNear: true);

    protected override void OnLetGo()
    {
        var mouth = PetMouth.Instance!;
        if (mouth.CheckFood(Node) || grip.IsFlickedTo(mouth.GetSwallowPos()))
        {
            BeginUse();
            return;
        }
        SetState(State.RETURN);
        TellFace(PetFace.Instance!, isNear: false);
    }

    /// <summary>Glides to its goal; true once it is there.</summary>
    protected bool MoveTo(Vector3 goal, float seconds, EaseFunc ease)
    {
        Node.Position = Easings.Apply(posFrom, goal, timer, seconds, ease);
        grip.Lean();
        PetFace.Instance?.LookAt(goal, LookPriority);
        return timer >= seconds;
    }
}
