using System.Numerics;
using Wubbix.Slime;

namespace Bench;

/// <summary>One step of the slime's body under one finger that rushes to and fro.</summary>
internal static class SoftBody
{
    public static void Measure()
    {
        using var host = new QuietHost();
        var slimer = new Slimer();
        slimer.BuildBody();
        var (from, to) = (new Vector3(-1.5f, 0, 0), new Vector3(1.5f, .2f, 0));
        Figure.Print("soft-body-step", Figure.MedianMilliseconds(2000, () =>
        {
            slimer.ReleaseVertices();
            slimer.DragBody(from, to, isLifted: false);
            slimer.MoveBody();
            (from, to) = (to, from);
        }), "ms");
    }
}
