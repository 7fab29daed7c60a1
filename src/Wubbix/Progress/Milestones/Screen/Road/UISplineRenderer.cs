using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>Lays a strip of paper along a spline, or along a part of it. The paper doesn't slide when that part grows.</summary>
public sealed class UISplineRenderer(Spline container, PaperStyle paper) : Component, IPrinted
{
    private readonly List<SKPoint> vertices = [], paperPlaces = [];
    private readonly List<ushort> triangles = [];
    private SKVertices? mesh;

    public Spline Container => container;

    /// <summary>A strip as long as the spline, running to the right.</summary>
    public PaperStyle Paper { get; set; } = paper;

    /// <summary>The strip follows when somebody bends the spline.</summary>
    public bool RebuildOnSplineChange { get; init; } = true;

    public float Thickness { get; init; } = 1;
    public float SegmentsPerUnit { get; init; } = 1;

    /// <summary>Where the strip begins and ends, as shares of the spline.</summary>
    public Vector2 Range { get; private set; } = new(0, 1);

    public void Show(float from, float to)
    {
        Range = new(from, to);
        Rebuild();
    }

    /// <summary>Cuts the strip anew before it is drawn again.</summary>
    public void Rebuild()
    {
        mesh?.Dispose();
        mesh = null;
    }

    /// <summary>A point of the spline in this node's space.</summary>
    public Vector2 Evaluate(float share)
    {
        var position = container.Position(share);
        return new(position.X, position.Y);
    }

    public void Draw(Painter painter)
    {
        mesh ??= Build();
        if (vertices.Count > 0) painter.Draw(Paper, new(container.Length, Thickness), mesh);
    }

    protected override void OnEnable()
    {
        Rebuild();
        container.Changed += OnSplineChanged;
    }

    protected override void OnDisable() => container.Changed -= OnSplineChanged;
    protected override void OnDestroy() => Rebuild();

    private void OnSplineChanged()
    {
        if (RebuildOnSplineChange) Rebuild();
    }

    private SKVertices Build()
    {
        vertices.Clear();
        paperPlaces.Clear();
        triangles.Clear();
        int samples = (int)MathF.Round(container.Length * MathF.Abs(Range.X - Range.Y) * SegmentsPerUnit);
        for (int i = 0; samples >= 2 && i < samples; i++) AddSample(float.Lerp(Range.X, Range.Y, i / (samples - 1f)));
        for (int i = 0; i + 3 < vertices.Count; i += 2)
            triangles.AddRange([(ushort)i, (ushort)(i + 3), (ushort)(i + 2), (ushort)i, (ushort)(i + 1), (ushort)(i + 3)]);
        return SKVertices.CreateCopy(SKVertexMode.Triangles, [.. vertices], [.. paperPlaces], null, [.. triangles]);
    }

    /// <summary>At a knot without handles a curve has no direction of its own; what lies around it tells.</summary>
    private Vector2 DirectionAt(float share, Vector2 tangent)
    {
        const float Near = .001f, Least = 1e-9f;
        if (tangent.LengthSquared() > Least) return tangent;
        var way = Evaluate(MathF.Min(1, share + Near)) - Evaluate(MathF.Max(0, share - Near));
        return way.LengthSquared() > Least ? way : Vector2.UnitX;
    }

    /// <summary>One point at either edge of the strip, y down as everything drawn.</summary>
    private void AddSample(float share)
    {
        container.TryEvaluate(share, out var at, out var tangent);
        var along = Vector2.Normalize(DirectionAt(share, new(tangent.X, tangent.Y)));
        float half = Thickness / 2, x = (share - .5f) * container.Length;
        vertices.Add(new(at.X + along.Y * half, -at.Y + along.X * half));
        vertices.Add(new(at.X - along.Y * half, -at.Y - along.X * half));
        paperPlaces.Add(new(x, half));
        paperPlaces.Add(new(x, -half));
    }
}
