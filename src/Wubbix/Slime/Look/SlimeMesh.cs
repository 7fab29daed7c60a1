using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A finer mesh, laid smoothly through the part of the sheet that is seen, so that highlights stay round.</summary>
internal sealed class SlimeMesh
{
    private const int Fineness = SlimeRelief.Fineness;

    // Cells beyond the edge of the view that are covered too.
    private const int Margin = 2;

    private static readonly Vector4[] Splines = [.. Enumerable.Range(0, Fineness).Select(static i => Spline((float)i / Fineness))];

    // The part of the sheet that is covered, in its cells.
    private int left, bottom, width, height;
    private Knot[] stretched = [];

    /// <summary>What is known at one place of the sheet, and mixes from vertex to vertex.</summary>
    public struct Knot
    {
        /// <summary>x and y on the canvas, then in the texture's pixels.</summary>
        public Vector4 Place;

        /// <summary>Light, lean in x and y (y up), and how much the relief shows.</summary>
        public Vector4 Surface;

        public static Knot Beyond(in Knot border, in Knot inner) =>
            new() { Place = 2 * border.Place - inner.Place, Surface = 2 * border.Surface - inner.Surface };

        public static Knot Mix(in Knot a, in Knot b, in Knot c, in Knot d, Vector4 shares) => new()
        {
            Place = a.Place * shares.X + b.Place * shares.Y + c.Place * shares.Z + d.Place * shares.W,
            Surface = a.Surface * shares.X + b.Surface * shares.Y + c.Surface * shares.Z + d.Surface * shares.W,
        };
    }

    /// <summary>One for each vertex of the sheet.</summary>
    public Knot[] Knots { get; } = new Knot[Slimer.XMax * Slimer.YMax];

    /// <summary>The finer mesh, row by row.</summary>
    public Knot[] Points { get; private set; } = [];
    public ushort[] Triangles { get; private set; } = [];

    public int Columns => width * Fineness + 1;
    public int Rows => height * Fineness + 1;

    /// <summary>The relief's point under the first of a row.</summary>
    public int ReliefRow(int row) => left * Fineness + (bottom * Fineness + row) * SlimeRelief.Columns;

    /// <summary>Where a point lies on the sheet at rest.</summary>
    public Vector2 AtRest(int column, int row) => SlimeRelief.PlaceOf(left * Fineness + column, bottom * Fineness + row);

    /// <summary>The point that lies on one of the relief's; none outside the view.</summary>
    public int? Find(int reliefColumn, int reliefRow)
    {
        int x = reliefColumn - left * Fineness, y = reliefRow - bottom * Fineness;
        return x < 0 || y < 0 || x >= Columns || y >= Rows ? null : x + y * Columns;
    }

    /// <summary>Where a place of the sheet at rest is seen now; what lies outside the view is drawn to its edge.</summary>
    public SKPoint PlaceOf(Vector2 atRest)
    {
        float x = Math.Clamp((atRest.X / Slimer.XSize + .5f) * (SlimeRelief.Columns - 1) - left * Fineness, 0, Columns - 1.001f);
        float y = Math.Clamp((atRest.Y / Slimer.YSize + .5f) * (SlimeRelief.Rows - 1) - bottom * Fineness, 0, Rows - 1.001f);
        int spot = (int)x + (int)y * Columns;
        var below = Vector4.Lerp(Points[spot].Place, Points[spot + 1].Place, x % 1);
        var above = Vector4.Lerp(Points[spot + Columns].Place, Points[spot + Columns + 1].Place, x % 1);
        var place = Vector4.Lerp(below, above, y % 1);
        return new(place.X, place.Y);
    }

    /// <summary>Two for each cell of a grid of points.</summary>
    public static ushort[] TrianglesOf(int columns, int rows)
    {
        var corners = new List<ushort>(columns * rows * 6);
        for (int y = 0; y < rows - 1; y++)
        for (int x = 0; x < columns - 1; x++)
        {
            int a = x + y * columns, above = a + columns;
            corners.AddRange([(ushort)a, (ushort)above, (ushort)(above + 1), (ushort)(above + 1), (ushort)(a + 1), (ushort)a]);
        }
        return [.. corners];
    }

    /// <summary>Chooses the cells of which something can be seen. The mesh only grows, so that a steady view allocates nothing.</summary>
    /// <returns>Whether it has grown.</returns>
    public bool FitTo(SKRect view, Vector3[] positions)
    {
        int first = Slimer.XMax, last = 0, lowest = Slimer.YMax, highest = 0;
        for (int v = 0; v < positions.Length; v++)
        {
            if (!view.Contains(positions[v].X, -positions[v].Y)) continue;
            int x = v % Slimer.XMax, y = v / Slimer.XMax;
            first = Math.Min(first, x);
            last = Math.Max(last, x);
            lowest = Math.Min(lowest, y);
            highest = Math.Max(highest, y);
        }
        int neededWidth = Math.Min(last - first + 2 * Margin, Slimer.XMax - 1);
        int neededHeight = Math.Min(highest - lowest + 2 * Margin, Slimer.YMax - 1);
        bool isTooSmall = neededWidth > width || neededHeight > height;
        if (isTooSmall) Grow(Math.Max(width, neededWidth), Math.Max(height, neededHeight));
        left = Math.Clamp(first - Margin, 0, Slimer.XMax - 1 - width);
        bottom = Math.Clamp(lowest - Margin, 0, Slimer.YMax - 1 - height);
        return isTooSmall;
    }

    /// <summary>Lays the points through the knots.</summary>
    public void Smooth()
    {
        StretchRows();
        int last = Slimer.YMax - 1;
        for (int y = 0; y < Rows; y++)
        {
            int knot = bottom + y / Fineness;
            int below = Math.Max(knot - 1, 0) * Columns, here = knot * Columns;
            int above = Math.Min(knot + 1, last) * Columns, higher = Math.Min(knot + 2, last) * Columns;
            var shares = Splines[y % Fineness];
            for (int x = 0; x < Columns; x++)
                Points[x + y * Columns] = Knot.Mix(stretched[below + x], stretched[here + x], stretched[above + x], stretched[higher + x], shares);
        }
    }

    /// <summary>Folds each cell along the diagonal on which the light changes less, or slanting edges would have teeth.</summary>
    public void FoldAlong(float[] lights)
    {
        int columns = Columns, corner = 0;
        for (int y = 0; y < Rows - 1; y++)
        for (int x = 0; x < columns - 1; x++, corner += 6)
        {
            int a = x + y * columns, above = a + columns;
            bool isRising = MathF.Abs(lights[a] - lights[above + 1]) <= MathF.Abs(lights[above] - lights[a + 1]);
            Triangles[corner + 2] = (ushort)(isRising ? above + 1 : a + 1);
            Triangles[corner + 5] = (ushort)(isRising ? a : above);
        }
    }

    private void StretchRows()
    {
        int lowest = Math.Max(bottom - 1, 0), highest = Math.Min(bottom + height + 2, Slimer.YMax - 1);
        for (int y = lowest; y <= highest; y++)
        for (int x = 0; x < Columns; x++)
        {
            int knot = left + x / Fineness;
            stretched[x + y * Columns] = Knot.Mix(KnotAt(knot - 1, y), KnotAt(knot, y), KnotAt(knot + 1, y), KnotAt(knot + 2, y), Splines[x % Fineness]);
        }
    }

    /// <summary>Beyond its sides the sheet goes on straight, so that its border stays where it is pinned.</summary>
    private Knot KnotAt(int x, int y)
    {
        int last = Slimer.XMax - 1, row = y * Slimer.XMax;
        if (x < 0) return Knot.Beyond(Knots[row], Knots[row + 1]);
        return x > last ? Knot.Beyond(Knots[row + last], Knots[row + last - 1]) : Knots[row + x];
    }

    private void Grow(int newWidth, int newHeight)
    {
        (width, height) = (newWidth, newHeight);
        stretched = new Knot[Columns * Slimer.YMax];
        Points = new Knot[Columns * Rows];
        Triangles = TrianglesOf(Columns, Rows);
    }

    /// <summary>The smooth curve through rows of knots: shares of the four nearest at a point between the middle two.</summary>
    private static Vector4 Spline(float t) => new Vector4(
        (1 - t) * (1 - t) * (1 - t),
        3 * t * t * t - 6 * t * t + 4,
        -3 * t * t * t + 3 * t * t + 3 * t + 1,
        t * t * t) / 6;
}
