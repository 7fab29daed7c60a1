using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a dent does to the light: a lit rim, a shaded ground and wet glints of its own.</summary>
internal sealed class DentGleam : IDisposable
{
    // As shares of a dent's radius.
    private const float LightReach = 1.7f, GlintReach = 1.25f;

    private const int Side = 24; // cells of the mesh that the glints lie on

    private static readonly Vector2 ToLight = Vector2.Normalize(new(-.45f, .8f));

    private readonly GlassBall ball;
    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Screen };
    private readonly SKPoint[] places = new SKPoint[(Side + 1) * (Side + 1)];
    private readonly SKPoint[] ballPlaces = new SKPoint[(Side + 1) * (Side + 1)];
    private readonly ushort[] triangles = SlimeMesh.TrianglesOf(Side + 1, Side + 1);

    public DentGleam(GlassLight[] glints, SlimeMaterial material)
    {
        ball = Stage.Current.One<SlimeLooks>().Ball(glints, material);
        paint.Shader = ball.Shader;
        for (int i = 0; i < places.Length; i++) ballPlaces[i] = GlassBall.At(Spot(i) / GlintReach);
    }

    public void Colour(SKColorFilter filter) => paint.ColorFilter = filter;

    /// <summary>How much lighter a point of the relief is for it.</summary>
    public static float LightAt(SlimeDent dent, Vector2 place)
    {
        var from = (place - dent.Place) / dent.Radius;
        float distance = from.Length();
        if (distance > LightReach) return 0;
        float facing = distance > 0 ? Vector2.Dot(from / distance, ToLight) : 0;
        float rim = MathF.Exp(-MathF.Pow((distance - 1.05f) / .2f, 2)) * (.2f - .1f * facing);
        float ground = MathF.Max(0, 1 - distance * distance) * (.12f + .2f * facing * distance);
        return dent.Strength * (rim - ground);
    }

    public void Draw(SKCanvas canvas, SlimeMesh mesh, SlimeDent dent, float intensity)
    {
        for (int i = 0; i < places.Length; i++) places[i] = mesh.PlaceOf(dent.Place + dent.Radius * Spot(i));
        paint.ColorF = new SKColorF(0, 0, 0, intensity * dent.Strength);
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, ballPlaces, null, triangles);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    public void Dispose() => paint.Dispose();

    /// <summary>A point of the mesh, counted from the dent's middle in its radius, y up.</summary>
    private static Vector2 Spot(int i) => GlintReach * new Vector2(i % (Side + 1) - Side / 2, i / (Side + 1) - Side / 2) / (Side / 2);
}
