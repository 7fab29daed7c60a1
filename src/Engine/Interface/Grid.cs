using System.Numerics;

namespace Engine;

/// <summary>Children in rows and columns, all of one size.</summary>
public sealed class Grid(float cellWidth, float cellHeight) : Layout
{
    public Vector2 Cell { get; set; } = new(cellWidth, cellHeight);
    public Vector2 Spacing { get; set; }

    /// <summary>A fixed number of columns; 0 takes as many as the rows need or the width allows.</summary>
    public int Columns { get; set; }

    /// <summary>A fixed number of rows, for grids without fixed columns.</summary>
    public int Rows { get; set; }

    /// <summary>Where the first child goes.</summary>
    public Corner StartCorner { get; set; }

    /// <summary>Fills one column after the other instead of rows.</summary>
    public bool GoesDown { get; set; }

    protected override int Settings => HashCode.Combine(Cell, Spacing, Columns, Rows, StartCorner, GoesDown);

    protected override Vector2 Measure(List<Rect> items)
    {
        var (columns, rows) = Shape(items.Count);
        return Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (Cell + Spacing) - Spacing);
    }

    protected override void Place(List<Rect> items, Vector2 from)
    {
        var (columns, rows) = Shape(items.Count);
        for (int i = 0; i < items.Count; i++)
        {
            int x = GoesDown ? i / rows : i % columns, y = GoesDown ? i % rows : i / columns;
            if (StartCorner is Corner.UpperRight or Corner.LowerRight) x = columns - 1 - x;
            if (StartCorner is Corner.LowerLeft or Corner.LowerRight) y = rows - 1 - y;
            items[i].Size = Cell;
            Put(items[i], 0, from.X + x * (Cell.X + Spacing.X));
            Put(items[i], 1, from.Y + y * (Cell.Y + Spacing.Y));
        }
    }

    private (int Columns, int Rows) Shape(int count)
    {
        int columns = Columns > 0 ? Columns : Rows > 0 ? Needed(Rows) : Math.Max(1, (int)((Room.X + Spacing.X) / (Cell.X + Spacing.X)));
        columns = Math.Clamp(columns, 1, Math.Max(1, count));
        return (columns, Columns == 0 && Rows > 0 ? Rows : Needed(columns));

        int Needed(int others) => (count + others - 1) / others;
    }
}
