using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Shows its node and all below only inside the node's rectangle, and keeps fingers to what is seen.</summary>
public sealed class Mask : Component, IDrawScope, ITouchFilter
{
    private readonly SKRoundRect shape = new();
    private SKPath? outline;

    /// <summary>Of the corners; half the height makes a pill or a circle.</summary>
    public float Radius { get; set; }

    /// <summary>SVG path around the middle of the node, instead of its rectangle. Fingers still go by the rectangle.</summary>
    public string Outline { init => outline = SKPath.ParseSvgPathData(value); }

    /// <summary>Shows only what is outside: a hole in the dark.</summary>
    public bool Inverted { get; set; }

    void IDrawScope.Begin(Painter painter)
    {
        var operation = Inverted ? SKClipOperation.Difference : SKClipOperation.Intersect;
        if (outline is not null)
        {
            painter.Clip(outline, operation);
            return;
        }
        shape.SetRect(painter.Area, Radius, Radius);
        painter.Clip(shape, operation);
    }

    void IDrawScope.End(Painter painter) => painter.Unclip();

    bool ITouchFilter.LetsThrough(Vector2 point) => Covers(point) != Inverted;

    protected override void OnDestroy() => outline?.Dispose();

    private bool Covers(Vector2 point)
    {
        var (min, max) = (Node.Rect!.Min, Node.Rect.Max);
        float radius = Math.Min(Radius, Math.Min(max.X - min.X, max.Y - min.Y) / 2);
        var inner = Vector2.Clamp(point, min + new Vector2(radius), max - new Vector2(radius));
        return Vector2.Distance(point, inner) <= radius;
    }
}
