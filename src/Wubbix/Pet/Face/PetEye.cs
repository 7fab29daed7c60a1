using System.Numerics;
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>One eye: looks at what the face is interested in, feels fingers, and has its colours.</summary>
public sealed class PetEye : Component
{
    private const float Quickness = 10;

    // Looking at something this far away, in units of the world, turns the iris as far as it goes.
    private const float FarAway = 4;

    // Part of the way to the edge at which the resting place no longer counts, at the farthest.
    private const float Attention = .75f;

    private const float EyelidStrength = 1.75f;

    private Shape col = null!;
    private Vector3 lookAtTarget, lookAtPos;

    /// <summary>Where the iris rests.</summary>
    public Vector2 GazeOffset { get; init; }

    /// <summary>Where the iris is, from the middle of the eye: up to .8 to the right and up.</summary>
    public Vector2 IrisFollow { get; private set; }

    public SKColorF IrisColor { get; private set; } = SKColor.Parse("EC9023");

    /// <summary>May be brighter than a screen can show.</summary>
    public SKColorF EyelidColor { get; private set; } = SKColor.Parse("2CC9B8");

    public void SetIrisColor(SKColorF color) => IrisColor = color;
    public void SetEyelidColor(SKColorF color) => EyelidColor = color;

    public void SetEyelidFromSlimeColor(SKColorF color)
    {
        var hsv = GameUtils.GetVector3ColorHSV(color);
        EyelidColor = SKColorF.FromHsv(hsv.X * 360, hsv.Y * EyelidStrength * 100, hsv.Z * EyelidStrength * 100);
    }

    public void LookAt(Vector3 target) => lookAtTarget = target;
    public void StopLooking() => lookAtTarget = Node.Position;

    /// <summary>Turns the eye towards its target; called late in every frame.</summary>
    public void UpdateFollow()
    {
        lookAtPos += (lookAtTarget - lookAtPos) * Math.Clamp(Clock.Delta * Quickness, 0, 1);
        var way = lookAtPos - Node.Position;
        var local = Node.FromWorld(lookAtPos);
        float angle = MathF.Atan2(local.X, local.Y);
        float distance = MathF.Min(new Vector2(way.X, way.Y).Length(), FarAway);
        float reach = FaceGaze.FarthestIris * Easings.Interpolate(distance / FarAway, EaseFunc.SineEaseOut);
        IrisFollow = reach * new Vector2(MathF.Sin(angle), MathF.Cos(angle)) + (1 - reach * Attention) * GazeOffset;
    }

    /// <summary>True while a finger that has nothing else to do is in the eye.</summary>
    public bool DetectPoking()
    {
        if (Camera.Main is not { } camera) return false;
        var fingers = Stage.Fingers.Active;
        for (int i = 0; i < fingers.Count; i++)
        {
            var finger = fingers[i];
            if (finger.StartedOverInterface || WubbixManager.Instance?.IsTouchingFinger(finger) == true) continue;
            if (col.Contains(camera.ToPlane(finger.Position))) return true;
        }
        return false;
    }

    protected override void OnCreate()
    {
        col = Get<Shape>()!;
        StopLooking();
        lookAtPos = lookAtTarget;
    }
}
