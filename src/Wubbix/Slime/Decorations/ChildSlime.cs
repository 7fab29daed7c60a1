using System.Numerics;
using Engine;

namespace Wubbix.Slime;

/// <summary>Something that rides on the slime: it moves, tilts, turns and swells with the patch of the body that it sits on.</summary>
public sealed class ChildSlime
{
    private const float MaxTilt = 20;

    private readonly int v, secondCorner, thirdCorner, right;
    private readonly float zDelta, baseZRotation;
    private readonly float part1, part2, part3;
    private readonly bool allow3dRotation, noStretch;
    private readonly Vector3 defLocalScale;
    private float zRotation;
    private Vector2 startDelta;
    private Node? go;

    /// <summary>A rider that belongs to somebody else and keeps its size.</summary>
    /// <param name="v">the vertex that it sits on</param>
    /// <param name="zRotation">degrees</param>
    public ChildSlime(Node go, int v, float scale, bool allow3dRotation, float zDelta, float zRotation, bool noStretch)
    {
        (this.go, this.v, this.allow3dRotation, this.zDelta, this.noStretch) = (go, v, allow3dRotation, zDelta, noStretch);
        baseZRotation = this.zRotation = zRotation;
        var random = Stage.Current.Random;
        float a = MathF.Sqrt(random.NextSingle()), b = random.NextSingle();
        (part1, part2, part3) = (1 - a, a * (1 - b), a * b);
        right = v + 1;
        secondCorner = random.Next(2) == 1 ? right : v + Slimer.XMax;
        thirdCorner = v + Slimer.XMax + 1;
        go.LocalScale *= scale;
        defLocalScale = go.LocalScale;
        go.Angle = zRotation;
    }

    public Vector2 Place => go is null ? default : new(go.Position.X, go.Position.Y);

    public void SetStartDelta(Vector2 delta) => startDelta = delta;

    public void Destroy()
    {
        go?.Destroy();
        go = null;
    }

    /// <param name="positions">of all vertices</param>
    public void Follow(Vector3[] positions)
    {
        if (go is null) return;
        var place = part1 * positions[v] + part2 * positions[secondCorner] + part3 * positions[thirdCorner];
        go.Position = new(place.X - startDelta.X, place.Y - startDelta.Y, zDelta + place.Z - .2f);
        Turn(positions);
        if (!noStretch) Swell(place.Z);
    }

    private void Turn(Vector3[] positions)
    {
        var way = positions[right] - positions[v];
        if (way.X != 0) zRotation = .9f * zRotation + .1f * (baseZRotation + Math.Clamp(way.Y / way.X * MaxTilt, -MaxTilt, MaxTilt));
        if (!allow3dRotation)
        {
            go!.Angle = zRotation;
            return;
        }
        float tiltX = Tilt(positions[secondCorner].Z - positions[v].Z), tiltY = Tilt(positions[thirdCorner].Z - positions[v].Z);
        go!.LocalRotation = Quaternion.CreateFromYawPitchRoll(Radians(tiltY), Radians(tiltX), Radians(zRotation));
    }

    /// <summary>What bulges towards the viewer grows, what is pressed shrinks.</summary>
    private void Swell(float depth) => go!.LocalScale = Math.Clamp(1 - .07f * depth, .9f, 1.15f) * defLocalScale;

    private static float Tilt(float slope) => Math.Clamp(slope * 200, -MaxTilt, MaxTilt);
    private static float Radians(float degrees) => degrees * MathF.PI / 180;
}
