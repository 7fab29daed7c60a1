using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The place of an interface node: a rectangle tied to its parent's rectangle by two anchors (0..1, y up).
/// Sizes are in the canvas's units; boards of 600 x 1300 translate with <see cref="OnBoard"/>.
/// </summary>
public sealed class Rect
{
    private static readonly Vector2 Middle = new(.5f, .5f);
    private Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, position, sizeDelta;

    internal Node? Node;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Offset of the pivot from its anchor.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    /// <summary>What the rectangle has beyond the distance of its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Size
    {
        get => (anchorMax - anchorMin) * ParentSize + sizeDelta;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => position - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            Position += change * (Vector2.One - pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => position + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            Position += change * pivot;
        }
    }

    /// <summary>The lower left corner as seen from the pivot.</summary>
    public Vector2 Min => -pivot * Size;

    /// <summary>The upper right corner as seen from the pivot.</summary>
    public Vector2 Max => (Vector2.One - pivot) * Size;

    /// <summary>The rectangle as components draw it: y down, seen from the pivot.</summary>
    public SKRect Drawn
    {
        get
        {
            var (min, max) = (Min, Max);
            return new(min.X, -max.Y, max.X, -min.Y);
        }
    }

    /// <summary>A point of the rectangle in the world: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Vector3 InWorld(float x, float y) => Node!.ToWorld(new((new Vector2(x, y) - pivot) * Size, 0));

    public bool Contains(Vector2 local, float margin = 0)
    {
        var (min, max) = (Min - new Vector2(margin), Max + new Vector2(margin));
        return local.X >= min.X && local.X <= max.X && local.Y >= min.Y && local.Y <= max.Y;
    }

    /// <summary>In the middle of the parent.</summary>
    public static Rect Centre(float width, float height) => new() { sizeDelta = new(width, height) };

    /// <summary>All of the parent, less a margin.</summary>
    public static Rect Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public static Rect Fill(float left, float top, float right, float bottom) => new()
    {
        anchorMin = Vector2.Zero, anchorMax = Vector2.One,
        sizeDelta = new(-left - right, -top - bottom), position = new((left - right) / 2, (bottom - top) / 2),
    };

    /// <summary>A strip along the parent's upper edge.</summary>
    public static Rect Top(float height) => new()
    {
        anchorMin = new(0, 1), anchorMax = Vector2.One, pivot = new(.5f, 1), sizeDelta = new(0, height),
    };

    /// <summary>A strip along the parent's lower edge.</summary>
    public static Rect Bottom(float height) => new()
    {
        anchorMin = Vector2.Zero, anchorMax = new(1, 0), pivot = new(.5f, 0), sizeDelta = new(0, height),
    };

    public static Rect Top(float width, float height) => At(new(.5f, 1), width, height);
    public static Rect Bottom(float width, float height) => At(new(.5f, 0), width, height);
    public static Rect Left(float width, float height) => At(new(0, .5f), width, height);
    public static Rect Right(float width, float height) => At(new(1, .5f), width, height);

    /// <summary>Anchored at one point of the parent, which the same point of the rectangle touches.</summary>
    public static Rect At(Vector2 point, float width, float height) => new()
    {
        anchorMin = point, anchorMax = point, pivot = point, sizeDelta = new(width, height),
    };

    /// <summary>Centred on a point of the 600 x 1300 drawing boards, y counted down from the top; for children of a full canvas.</summary>
    public static Rect OnBoard(float centreX, float centreY, float width, float height) =>
        Centre(width, height).Shift(centreX - Canvas.BoardWidth / 2, Canvas.BoardHeight / 2 - centreY);

    /// <summary>For a place on the board: keeps its distance from the lower edge where the screen is higher.</summary>
    public Rect FromBelow()
    {
        Position += new Vector2(0, Canvas.BoardHeight * anchorMin.Y);
        anchorMin.Y = anchorMax.Y = 0;
        return this;
    }

    public Rect Shift(float right, float up)
    {
        Position += new Vector2(right, up);
        return this;
    }

    public Rect PivotAt(float x, float y)
    {
        Pivot = new(x, y);
        return this;
    }

    internal Rect Copy() => new() { anchorMin = anchorMin, anchorMax = anchorMax, pivot = pivot, position = position, sizeDelta = sizeDelta };

    /// <summary>Where the pivot lies as seen from the parent's pivot.</summary>
    internal Vector2 Place
    {
        get
        {
            if (Node?.Parent?.Rect is not { } parent) return position;
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return (anchor - parent.pivot) * parent.Size + position;
        }
        set => Position += value - Place;
    }

    private Vector2 ParentSize => Node?.Parent?.Rect?.Size ?? Vector2.Zero;

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Node?.Moved();
    }
}
