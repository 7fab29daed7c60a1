using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Something that rides on the slime: it moves, tilts, turns, swells and stretches with the patch of the body that it sits on.</summary>
public sealed class ChildSlime
{
    private const float MaxTilt = 20; // degrees
    private const float LandingHop = .25f;

    // The body's vertices at rest, apart from each other.
    private const float DefXDist = Slimer.XSize / (Slimer.XMax - 1);
    private const float DefYDist = Slimer.YSize / (Slimer.YMax - 1);

    private readonly int secondCorner, thirdCorner, right, above;
    private readonly float zDelta, baseZRotation;
    private readonly float part1, part2, part3;
    private readonly bool allow3dRotation, allowStretch, noStretch;
    private readonly Vector3 defLocalScale;
    private readonly Body? rb;
    private float zRotation;
    private Vector2 stretch = Vector2.One;
    private Vector2 startDelta;
    private float hop;

    /// <summary>A rider that belongs to somebody else.</summary>
    /// <param name="v">the vertex that it sits on</param>
    /// <param name="zRotation">degrees</param>
    public ChildSlime(Node go, int v, float scale, bool allow3dRotation, float zDelta, float zRotation, bool noStretch) : this(v)
    {
        (Go, this.allow3dRotation, this.zDelta, this.noStretch) = (go, allow3dRotation, zDelta, noStretch);
        baseZRotation = this.zRotation = zRotation;
        Scale = defLocalScale = go.LocalScale *= scale;
        go.Angle = zRotation;
        Position = go.Position;
        rb = go.Get<Body>();
    }

    /// <summary>One piece of a decoration.</summary>
    internal ChildSlime(DecoSprite sprite, int v, DecoElement deco) : this(v)
    {
        var random = Stage.Current.Random;
        Sprite = sprite;
        (allow3dRotation, allowStretch) = (deco.AllowChild3dRotation, deco.AllowChildStretch);
        zDelta = -.05f * random.NextSingle() - deco.ChildHeight;
        baseZRotation = zRotation = allowStretch ? 40 * random.NextSingle() - 20 : 360 * random.NextSingle();
        Scale = defLocalScale = new Vector3(deco.ChildScale * (.8f + .2f * random.NextSingle()));
        hop = LandingHop;
    }

    private ChildSlime(int v)
    {
        var random = Stage.Current.Random;
        float a = MathF.Sqrt(random.NextSingle()), b = random.NextSingle();
        (part1, part2, part3) = (1 - a, a * (1 - b), a * b);
        (V, right, above) = (v, v + 1, v + Slimer.XMax);
        secondCorner = random.Next(2) == 1 ? right : above;
        thirdCorner = above + 1;
    }

    /// <summary>The vertex that it sits on.</summary>
    public int V { get; }

    /// <summary>None for pieces of decorations, which are drawn all together.</summary>
    public Node? Go { get; private set; }

    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; } = Quaternion.Identity;
    public Vector3 Scale { get; private set; }

    internal DecoSprite? Sprite { get; }

    /// <summary>Keeps it that far from where the body would have it.</summary>
    public void SetStartDelta(Vector2 delta) => startDelta = delta;

    public void Destroy()
    {
        Go?.Destroy();
        Go = null;
    }

    /// <param name="positions">of all vertices</param>
    public void Follow(Vector3[] positions)
    {
        var place = part1 * positions[V] + part2 * positions[secondCorner] + part3 * positions[thirdCorner];
        Position = new(place.X - startDelta.X, place.Y - startDelta.Y, zDelta + place.Z - .2f);
        Turn(positions);
        if (!noStretch) Swell(positions, place.Z);
        if (Go is { IsGone: false } node) Move(node);
    }

    /// <summary>A body is carried across the plane of its world only, and doesn't gather speed from falling meanwhile.</summary>
    private void Move(Node node)
    {
        if (rb is not null) rb.Velocity = default;
        node.Position = rb is null ? Position : Position with { Z = node.Position.Z };
        (node.LocalRotation, node.LocalScale) = (Rotation, Scale);
    }

    private void Turn(Vector3[] positions)
    {
        var way = positions[right] - positions[V];
        if (way.X != 0) zRotation = .9f * zRotation + .1f * (baseZRotation + Math.Clamp(way.Y / way.X * MaxTilt, -MaxTilt, MaxTilt));
        Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Radians(zRotation));
        if (!allow3dRotation) return;
        float tiltX = Tilt(positions[secondCorner].Z - positions[V].Z), tiltY = Tilt(positions[thirdCorner].Z - positions[V].Z);
        Rotation = Quaternion.CreateFromYawPitchRoll(Radians(tiltY), Radians(tiltX), Radians(zRotation));
    }

    /// <summary>What bulges towards the viewer grows, what is pressed shrinks.</summary>
    private void Swell(Vector3[] positions, float depth)
    {
        if (allowStretch) Stretch(positions);
        hop *= .75f;
        float swell = Math.Clamp(1 - .07f * depth, .9f, 1.15f) * (1 + hop);
        Scale = swell * defLocalScale * new Vector3(stretch, 1);
    }

    /// <summary>What is pulled long gets narrow.</summary>
    private void Stretch(Vector3[] positions)
    {
        float x = Math.Clamp((positions[right].X - positions[V].X) / DefXDist, .8f, 1.2f);
        float y = Math.Clamp((positions[above].Y - positions[V].Y) / DefYDist, .8f, 1.2f);
        stretch = .95f * stretch + .05f * new Vector2(x * (1 + .4f * (1 - y)), y * (1 + .4f * (1 - x)));
    }

    private static float Tilt(float slope) => Math.Clamp(slope * 200, -MaxTilt, MaxTilt);
    private static float Radians(float degrees) => degrees * MathF.PI / 180;
}
