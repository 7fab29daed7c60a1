using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A line of thick liquid, round like a tube and lit from above left. Later parts lie over earlier ones.</summary>
internal sealed class JellyThread
{
    // From one side across to the other, in half widths; the outermost end in nothing.
    private static readonly float[] Across = [-1.3f, -1, -.7f, -.35f, 0, .35f, .7f, 1, 1.3f];
    private static readonly Vector2 ToLight = Vector2.Normalize(new(-.6f, .8f));

    // How often corners are rounded.
    private const int Roundings = 3;

    private readonly List<Knot> knots = [];
    private readonly List<SKPoint> places = [];
    private readonly List<SKColor> tones = [];
    private readonly List<ushort> triangles = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };

    private record struct Knot(Vector2 Place, float Width, float Opacity, bool IsFirst);

    /// <summary>Of its shaded side, its body and its glint.</summary>
    public (SKColor Shade, SKColor Body, SKColor Glint) Colours { get; set; }

    /// <summary>Begins anew.</summary>
    public void Clear() => knots.Clear();

    /// <param name="width">Half of it.</param>
    /// <param name="isFirst">It doesn't hang together with what is there.</param>
    public void Add(Vector2 place, float width, float opacity, bool isFirst) => knots.Add(new(place, width, opacity, isFirst));

    public void Draw(SKCanvas canvas)
    {
        if (knots.Count < 2) return;
        for (int i = 0; i < Roundings; i++) RoundCorners();
        RoundEnds();
        places.Clear();
        tones.Clear();
        triangles.Clear();
        for (int i = 0; i < knots.Count; i++) LaySection(i);
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. places], null, [.. tones], [.. triangles]);
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    private bool IsEnd(int i) => i + 1 >= knots.Count || knots[i + 1].IsFirst;

    private void RoundCorners()
    {
        var before = knots[0].Place;
        for (int i = 0; i < knots.Count; i++)
        {
            var own = knots[i].Place;
            if (!knots[i].IsFirst && !IsEnd(i)) knots[i] = knots[i] with { Place = (before + 2 * own + knots[i + 1].Place) / 4 };
            before = own;
        }
    }

    private void RoundEnds()
    {
        for (int i = 0; i < knots.Count; i++)
        {
            if (knots[i].IsFirst) RoundEnd(i, 1);
            if (IsEnd(i)) RoundEnd(i, -1);
        }
    }

    /// <param name="step">The way into the line.</param>
    private void RoundEnd(int end, int step)
    {
        float full = knots[end].Width, way = .02f;
        for (int i = end; i >= 0 && i < knots.Count && way < full; i += step)
        {
            float missing = 1 - way / full;
            knots[i] = knots[i] with { Width = knots[i].Width * MathF.Sqrt(1 - missing * missing) };
            if (i + step < 0 || i + step >= knots.Count) return;
            way += Vector2.Distance(knots[i].Place, knots[i + step].Place);
        }
    }

    private void LaySection(int i)
    {
        var knot = knots[i];
        var way = knots[IsEnd(i) ? i : i + 1].Place - knots[knot.IsFirst || i == 0 ? i : i - 1].Place;
        way = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
        var side = new Vector2(-way.Y, way.X);
        float facing = Vector2.Dot(side, ToLight);
        int start = places.Count;
        foreach (float across in Across)
        {
            var at = knot.Place + side * (across * knot.Width);
            places.Add(new(at.X, -at.Y));
            float opacity = MathF.Abs(across) > 1 ? 0 : Math.Clamp(knot.Opacity, 0, 1);
            tones.Add(Tone(across * facing).WithAlpha((byte)(255 * opacity)));
        }
        if (!knot.IsFirst && i > 0) Join(start - Across.Length, start);
    }

    /// <param name="height">How far up its round side, seen from the light: -1 to 1.</param>
    private SKColor Tone(float height)
    {
        const float GlintAt = .45f;
        var (shade, body, glint) = Colours;
        return height < 0
            ? (SKColor)Easings.Blend(body, shade, -height)
            : (SKColor)Easings.Blend(body, glint, Math.Clamp(1 - MathF.Abs(height - GlintAt) / GlintAt, 0, 1));
    }

    private void Join(int before, int here)
    {
        for (int i = 0; i < Across.Length - 1; i++)
        {
            int a = before + i, b = here + i;
            triangles.AddRange([(ushort)a, (ushort)b, (ushort)(b + 1), (ushort)(b + 1), (ushort)(a + 1), (ushort)a]);
        }
    }
}
