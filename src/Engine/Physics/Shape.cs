using System.Numerics;

namespace Engine;

/// <summary>
/// An area that moves, turns and grows with its node. Tests are true for where things stand at this very moment; hidden
/// or switched-off shapes touch nothing. With a <see cref="Body"/> on the node it also collides.
/// </summary>
public abstract class Shape : Component
{
    /// <summary>Others pass through; a <see cref="Body"/> tells who is inside.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>The outline in the world; of a circle only its centre.</summary>
    internal abstract Vector2[] Corners { get; }

    /// <summary>How far the area reaches round its corners; 0 for all but circles.</summary>
    public virtual float WorldRadius => 0;

    public bool Contains(Vector3 point) => Contains(new Vector2(point.X, point.Y));

    public bool Contains(Vector2 point) => IsLive && Holds(point);

    public bool Touches(Shape other)
    {
        if (!IsLive || !other.IsLive) return false;
        float reach = WorldRadius + other.WorldRadius;
        var (mine, its) = (Corners, other.Corners);
        return Outline.Distance(mine, its) <= reach || other.Holds(mine[0]) || Holds(its[0]);
    }

    /// <summary>The upright rectangle round the area.</summary>
    public (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (var corner in Corners) (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
            var radius = new Vector2(WorldRadius);
            return (min - radius, max + radius);
        }
    }

    protected Vector2 ToWorld(Vector2 local)
    {
        var world = Node.ToWorld(new(local, 0));
        return new(world.X, world.Y);
    }

    private bool Holds(Vector2 point)
    {
        var corners = Corners;
        return corners.Length == 1 ? Vector2.Distance(corners[0], point) <= WorldRadius : Outline.Contains(corners, point);
    }
}
