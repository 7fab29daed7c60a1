using System.Numerics;
using static Wubbix.Look.FaceMath;
using static Wubbix.Look.FaceNumber;

namespace Wubbix.Look;

/// <summary>Lets the eyes obey what they are asked to look at, and the head go along a little later.</summary>
public sealed class FaceGaze
{
    private const float ObeySeconds = .12f, HeadDelay = .1f;
    public const float FarthestIris = .8f;
    private const float HeadRight = 9, HeadDown = 6, HeadTurn = 2.5f;

    private Vector2 at, head;
    private float cross, obedience;

    /// <summary>Both eyes look in one direction; how much they differ becomes a squint.</summary>
    public void Turn(Vector2 left, Vector2 right)
    {
        var middle = (left + right) / (2 * FarthestIris);
        at = middle with { Y = -middle.Y };
        cross = (left.X - right.X) / (2 * FarthestIris);
    }

    public void Lead(FacePose face, bool follows, float seconds)
    {
        obedience = Math.Clamp(obedience + (follows ? seconds : -seconds) / ObeySeconds, 0, 1);
        float share = obedience * face[Follow];
        head = Vector2.Lerp(head, at * share, 1 - MathF.Exp(-seconds / HeadDelay));
        face[LookX] = Mix(face[LookX], at.X, share);
        face[LookY] = Mix(face[LookY], at.Y, share);
        face[Cross] += cross * share;
        face[X] += HeadRight * head.X;
        face[Y] += HeadDown * head.Y;
        face[FaceNumber.Turn] += HeadTurn * head.X;
    }
}
