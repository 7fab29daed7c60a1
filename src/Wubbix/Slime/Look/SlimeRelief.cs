using System.Numerics;

namespace Wubbix.Slime;

/// <summary>
/// The cushions of the material itself, which ride on the sheet: how each is lit, and where its own highlights are.
/// Nothing of it changes, so it is worked out once.
/// </summary>
public sealed class SlimeRelief
{
    /// <summary>Points of the relief from one vertex of the sheet to the next.</summary>
    public const int Fineness = 2;
    public const int Columns = (Slimer.XMax - 1) * Fineness + 1;
    public const int Rows = (Slimer.YMax - 1) * Fineness + 1;

    // Cushions within this distance of a seam melt into each other.
    private const float Seam = .06f;

    // A highlight keeps so far away from the seams, and fades over the next bit.
    private const float DullEdge = .13f, FadingEdge = .08f;

    // Of the smaller cushions only every third gleams.
    private const float LargeCushion = .9f;

    // Shadows and lit rims of large cushions don't grow with them.
    private const float WidestRim = 1.5f;

    private static readonly Vector2 ToLight = Vector2.Normalize(new(-.45f, .8f));

    // Beyond the sheet's sides the cushions come again, so far away, but for those that would crowd the border.
    private const float Repeat = 9.5f, ClearOfBorder = 6.5f;

    private readonly Cushion[] cushions;
    private readonly float strength, average;

    // Left of the sheet, on it and right of it. The sides are worked out when a window is wide enough to show them.
    private readonly Point[]?[] points = new Point[3][];

    /// <param name="Light">How much lighter than the sheet's average.</param>
    /// <param name="Gleam">Where in the glass ball its highlight is looked up, y up, -1..1.</param>
    /// <param name="Gloss">0 for no highlight.</param>
    public readonly record struct Point(float Light, Vector2 Gleam, float Gloss);

    /// <param name="cushions">Each: middle x and y, half its width and height, and how high it stands.</param>
    public SlimeRelief(float[][] cushions, float strength)
    {
        this.strength = strength;
        this.cushions = [.. cushions.SelectMany(static c => Repeated(new Cushion(new(c[0], c[1]), new(c[2], c[3]), c[4])))];
        var own = LookAll(0);
        average = own.Average(static point => point.Light);
        points[1] = Strengthen(own);
    }

    /// <summary>The points of the sheet, or of its mirror image on one side (-1 or 1).</summary>
    public Point[] On(int side) => points[side + 1] ??= Strengthen(LookAll(side));

    private static IEnumerable<Cushion> Repeated(Cushion cushion)
    {
        yield return cushion;
        foreach (int side in (int[])[-1, 1])
        {
            var middle = cushion.Middle + new Vector2(side * Repeat, 0);
            if (side * middle.X > ClearOfBorder) yield return cushion with { Middle = middle };
        }
    }

    private Point[] LookAll(int side)
    {
        var seen = new Point[Columns * Rows];
        Parallel.For(0, Rows, y =>
        {
            for (int x = 0; x < Columns; x++)
            {
                var place = PlaceOf(x, y);
                seen[x + y * Columns] = Look(side == 0 ? place : place with { X = side * Slimer.Side - place.X });
            }
        });
        return seen;
    }

    private Point[] Strengthen(Point[] seen)
    {
        foreach (ref var point in seen.AsSpan()) point = point with { Light = strength * (point.Light - average) };
        return seen;
    }

    /// <summary>Where a point lies on the sheet at rest.</summary>
    public static Vector2 PlaceOf(int column, int row) =>
        new(column * Slimer.XSize / (Columns - 1) - Slimer.XSize / 2, row * Slimer.YSize / (Rows - 1) - Slimer.YSize / 2);

    private readonly record struct Cushion(Vector2 Middle, Vector2 Half, float Top)
    {
        private const float Roundness = .42f;

        public float Size => MathF.Min(Half.X, Half.Y);

        /// <summary>-1..1 from edge to edge.</summary>
        public Vector2 Within(Vector2 place) => (place - Middle) / Half;

        /// <summary>Flat in the middle, round towards the edge.</summary>
        public float HeightAt(Vector2 place)
        {
            float share = Within(place).LengthSquared();
            return Top - Roundness * Size * share * (.55f + .45f * share);
        }

        public Vector2 SlopeAt(Vector2 place)
        {
            var within = Within(place);
            return -Roundness * Size * (1.1f + 1.8f * within.LengthSquared()) * within / Half;
        }
    }

    private Point Look(Vector2 place)
    {
        if (cushions.Length == 0) return default;
        // Seams are wavy.
        place += new Vector2(.1f * MathF.Sin(1.3f * place.Y + .5f), .1f * MathF.Sin(1.5f * place.X + 1));
        int highest = 0;
        for (int i = 1; i < cushions.Length; i++)
            if (cushions[i].HeightAt(place) > cushions[highest].HeightAt(place)) highest = i;

        float light = 0, shares = 0, toSeam = float.MaxValue;
        for (int i = 0; i < cushions.Length; i++)
        {
            float distance = i == highest ? 0 : Border(cushions[highest], cushions[i], place).Distance;
            if (i != highest) toSeam = MathF.Min(toSeam, distance);
            float share = MathF.Exp(-distance / Seam);
            if (share < .01f) continue;
            light += share * LightOn(i, place);
            shares += share;
        }
        return new(light / shares, Gleam(cushions[highest], place), Gloss(highest, toSeam));
    }

    /// <summary>How far it is from a place on one cushion to the seam with another, and how much that seam faces the light (-1..1).</summary>
    private static (float Distance, float Facing) Border(in Cushion own, in Cushion other, Vector2 place)
    {
        var away = own.SlopeAt(place) - other.SlopeAt(place);
        float steepness = MathF.Max(away.Length(), .01f);
        return (MathF.Max(own.HeightAt(place) - other.HeightAt(place), 0) / steepness, Vector2.Dot(away / steepness, ToLight));
    }

    /// <summary>Jelly lets light through: it glows at the top, its lower rim is lit from inside, and what lies below is in its shadow.</summary>
    private float LightOn(int index, Vector2 place)
    {
        ref readonly var cushion = ref cushions[index];
        float reach = MathF.Min(cushion.Size, WidestRim), shadow = 0, rim = 0;
        for (int i = 0; i < cushions.Length; i++)
        {
            if (i == index) continue;
            var (distance, facing) = Border(cushion, cushions[i], place);
            shadow = MathF.Max(shadow, -facing * MathF.Exp(-distance / (.42f * reach)));
            rim = MathF.Max(rim, facing * MathF.Exp(-MathF.Pow(distance / (.2f * reach), 2)));
        }
        var within = cushion.Within(place);
        var glow = within with { X = within.X * cushion.Half.X / MathF.Min(cushion.Half.X, 1.6f * cushion.Half.Y) };
        return .38f * MathF.Exp(-Vector2.DistanceSquared(glow, .4f * ToLight) / .14f)
            - .2f * MathF.Min(1, within.LengthSquared()) - .75f * shadow + .4f * rim;
    }

    private static Vector2 Gleam(in Cushion cushion, Vector2 place) => cushion.Within(place) * (1 + .16f / cushion.Size);

    private float Gloss(int index, float toSeam) =>
        cushions[index].Size < LargeCushion && index % 3 != 0 ? 0 : Math.Clamp((toSeam - DullEdge) / FadingEdge, 0, 1);
}
