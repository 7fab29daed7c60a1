/*
 * Builds one eye from a ball, a pupil and a lid, the last two clipped by a round mask. Each frame
 * the pupil glides towards the first active finger, or back to its rest when there is none, while
 * the lid blinks in a loop that starts on enabling.
 */
using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>An eye on the monster's jelly. It rolls after the finger.</summary>
internal sealed class MonsterEye : Component, IUpdated
{
    public const float Size = 176;

    private const float PupilSize = 92, Reach = 27, FarAway = 260, Quickness = 9, Raised = 76;

    private readonly Node pupil = new("Pupil", Rect.Centre(PupilSize, PupilSize)) { new Image("monster/pupil") { Style = PictureStyle.Plain } };
    private readonly Node lid = new("Lid", Rect.Centre(Size, Size).Shift(0, Raised)) { new Image("monster/lid") { Style = PictureStyle.Plain } };
    private readonly Clip blinks;

    /// <summary>
    /// With a blinkAfter of 2.2 the lid is down at 2.28 and up again at 2.4, and the loop restarts
    /// at 4.3. Different delays keep two eyes from blinking together.
    /// </summary>
    private MonsterEye(float blinkAfter) =>
        blinks = new Clip().Y(blinkAfter, 0).Y(blinkAfter + .08f, -Raised).Y(blinkAfter + .2f, 0).Lasting(4.3f).Loop();

    public static Node Build(string name, float blinkAfter)
    {
        var eye = new MonsterEye(blinkAfter);
        return new(name)
        {
            eye,
            new Node("Ball", Rect.Centre(Size, Size)) { new Image("monster/eye") { Style = PictureStyle.WithEdge(7, Size) } },
            new Node("Inside", Rect.Centre(Size * .84f, Size * .84f)) { new Mask { Radius = Size * .42f }, eye.pupil, eye.lid },
        };
    }

    public void Update()
    {
        var goal = Vector3.Zero;
        if (Stage.Fingers.Active is [var finger, ..])
        {
            var at = Slimer.Instance!.MainCamera!.ToNode(finger.Position, Node);
            var way = new Vector3(at.X, at.Y, 0) / FarAway;
            // Up to 260 units away the shift grows with distance, beyond that it stays at 27: a
            // finger at 130 gives 13.5, one at 520 gives 27.
            goal = Reach * way / MathF.Max(1, way.Length());
        }
        // The rest lies 6 below the middle. The share is capped at 1, so a long frame can't
        // overshoot.
        pupil.LocalPosition = Vector3.Lerp(pupil.LocalPosition, goal + new Vector3(0, -6, 0), MathF.Min(1, Quickness * Clock.Delta));
    }

    protected override void OnEnable() => lid.Play(blinks);
}
