using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Shows its node and all below only inside the node's rectangle, and keeps fingers to what is seen.</summary>
public sealed class Mask : Component, IDrawScope, ITouchFilter
{
    private readonly SKRoundRect shape = new();

    /// <summary>Of the corners; half the height makes a pill or a circle.</summary>
    public float Radius { get; set; }

    /// <summary>Shows only what is outside: a hole in the dark.</summary>
    public bool Inverted { get; set; }

    void IDrawScope.Begin(Painter painter)
    {
        shape.SetRect(painter.Area, Radius, Radius);
        painter.Canvas.Save();
        painter.Canvas.ClipRoundRect(shape, Inverted ? SKClipOperation.Difference : SKClipOperation.Intersect, antialias: true);
    }

    void IDrawScope.End(Painter painter) => painter.Canvas.Restore();

    bool ITouchFilter.LetsThrough(Vector2 point) => Covers(point) != Inverted;

    private bool Covers(Vector2 point)
    {
        var (min, max) = (Node.Rect!.Min, Node.Rect.Max);
        float radius = Math.Min(Radius, Math.Min(max.X - min.X, max.Y - min.Y) / 2);
        var inner = Vector2.Clamp(point, min + new Vector2(radius), max - new Vector2(radius));
        return Vector2.Distance(point, inner) <= radius;
    }
}
