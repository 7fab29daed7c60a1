using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Goes on in the pet's mouth: once it has got there, the face holds one of its own.</summary>
/// <param name="seconds">for the way there</param>
public abstract class MouthTool(string picture, Choreography moves, float seconds) : HealingTool(picture, moves)
{
    private const string TO_MOUTH_POS = "ToMouthPos";

    /// <summary>In front of everything.</summary>
    private const float Depth = -21;

    /// <summary>The picture itself goes on from there, down to the mouth.</summary>
    private static readonly Vector3 TARGET_MOUTH_POS = new(-.112f, .015f, -20);

    protected override Vector3 RestPlace => base.RestPlace with { Z = Depth };

    /// <param name="way">from the target to the mouth, in pixels of the drawing boards</param>
    /// <param name="size">the face's own is larger</param>
    protected static Choreography MovesTo(Vector2 way, float size, float seconds) => NudgesAndLifts()
        .On(TO_MOUTH_POS, new Clip().Of(HeldSticker.Body).Move(seconds, way, EaseFunc.SineEaseOut).Scale(seconds, size));

    protected abstract void Heal();

    protected override void BeginUse()
    {
        animator.Fire(TO_MOUTH_POS);
        base.BeginUse();
    }

    protected override void Use()
    {
        if (MoveTo(TARGET_MOUTH_POS, seconds, EaseFunc.SineEaseOut)) Heal();
    }
}
