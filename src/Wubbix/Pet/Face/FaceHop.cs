using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>When the face hops it takes the jelly along, so that both feel like one body.</summary>
public sealed class FaceHop
{
    // In pixels. Less than this within the last moments is only acting.
    private const float Hop = 20;
    private const float MomentsPassed = .15f;

    // In units of the slime.
    private const float Reach = 2.4f;
    private const float Share = .3f;

    private float height, recent;

    public void Push(Slimer slimer, FacePose face, Vector3 place)
    {
        float now = -face[FaceNumber.Y], step = now - height;
        height = now;
        recent += (now - recent) * MomentsPassed;
        if (MathF.Abs(now - recent) > Hop && step != 0)
            slimer.Push(new(place.X, place.Y), Reach, new(0, step / PetFace.Pixels * Share, 0));
    }
}
