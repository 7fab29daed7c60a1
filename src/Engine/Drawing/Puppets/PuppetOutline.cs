using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A line that can be drawn anew in every frame: <see cref="Begin"/> first, then stroke by stroke.</summary>
public sealed class PuppetOutline(SKPath path)
{
    private readonly SKPathBuilder bend = new();
    private bool isBent;

    /// <summary>Counts how often it has been drawn anew.</summary>
    internal uint Bends { get; private set; }

    /// <summary>Every bend makes a small object, so what hasn't moved is best left alone.</summary>
    internal SKPath Path
    {
        get
        {
            if (!isBent) return path;
            isBent = false;
            path.Dispose();
            return path = bend.Detach();
        }
    }

    public PuppetOutline Begin(float x, float y)
    {
        bend.Reset();
        bend.MoveTo(x, y);
        isBent = true;
        Bends++;
        return this;
    }

    public PuppetOutline Line(float x, float y)
    {
        bend.LineTo(x, y);
        return this;
    }

    public PuppetOutline Bend(float x1, float y1, float x, float y)
    {
        bend.QuadTo(x1, y1, x, y);
        return this;
    }

    public PuppetOutline Curve(float x1, float y1, float x2, float y2, float x, float y)
    {
        bend.CubicTo(x1, y1, x2, y2, x, y);
        return this;
    }

    /// <summary>A short arc of an ellipse, against the clock.</summary>
    public PuppetOutline Arc(float radiusX, float radiusY, float x, float y)
    {
        bend.ArcTo(radiusX, radiusY, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, x, y);
        return this;
    }

    public void Close() => bend.Close();

    /// <summary>A smooth closed line through the middles between the points.</summary>
    public void Loop(ReadOnlySpan<Vector2> points)
    {
        var start = (points[^1] + points[0]) / 2;
        Begin(start.X, start.Y);
        for (int i = 0; i < points.Length; i++) BendPast(points[i], points[(i + 1) % points.Length]);
        Close();
    }

    /// <summary>A smooth line from the first point to the last, through the middles between the others.</summary>
    public void Thread(ReadOnlySpan<Vector2> points)
    {
        var first = (points[0] + points[1]) / 2;
        Begin(points[0].X, points[0].Y).Line(first.X, first.Y);
        for (int i = 1; i < points.Length - 1; i++) BendPast(points[i], points[i + 1]);
        Line(points[^1].X, points[^1].Y);
    }

    private void BendPast(Vector2 point, Vector2 next)
    {
        var middle = (point + next) / 2;
        Bend(point.X, point.Y, middle.X, middle.Y);
    }
}
