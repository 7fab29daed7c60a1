using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A line of thick liquid, round like a tube and lit from above left. Later parts lie over earlier ones.</summary>
internal sealed class JellyThread
{
    // From the upper side across to the lower one, in half widths; the outermost are the soft shadow's ends.
    private static readonly float[] Across = [-1.5f, -1, -.62f, -.3f, .3f, 1, 1.7f];
    private static readonly Vector2 ToLight = Vector2.Normalize(new(-.6f, .8f));

    private readonly List<SKPoint> places = [];
    private readonly List<SKColor> tones = [];
    private readonly List<ushort> triangles = [];
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKColor[] section = new SKColor[Across.Length];
    private Vector2? last;
    private bool isJoined;

    /// <summary>Of its shaded side, its body and its glint.</summary>
    public (SKColor Shade, SKColor Body, SKColor Glint) Colours { get; set; }

    /// <summary>Begins anew.</summary>
    public void Clear()
    {
        places.Clear();
        tones.Clear();
        triangles.Clear();
        Break();
    }

    /// <summary>What is added next doesn't hang together with what is there.</summary>
    public void Break() => (last, isJoined) = (null, false);

    /// <param name="width">Half of it.</param>
    public void Add(Vector2 place, float width, float opacity)
    {
        if (last is not { } from || place == from)
        {
            last = place;
            return;
        }
        var way = Vector2.Normalize(place - from);
        var side = new Vector2(-way.Y, way.X);
        // The first side is always the one that faces the light.
        if (Vector2.Dot(side, ToLight) < 0) side = -side;
        PaintSection(opacity);
        int start = places.Count;
        for (int i = 0; i < Across.Length; i++)
        {
            var at = place - side * (Across[i] * width);
            places.Add(new(at.X, -at.Y));
            tones.Add(section[i]);
        }
        if (isJoined) Join(start - Across.Length, start);
        (last, isJoined) = (place, true);
    }

    public void Draw(SKCanvas canvas)
    {
        if (triangles.Count == 0) return;
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. places], null, [.. tones], [.. triangles]);
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    private void PaintSection(float opacity)
    {
        byte alpha = (byte)(255 * Math.Clamp(opacity, 0, 1));
        var (shade, body, glint) = Colours;
        section[0] = section[^1] = shade.WithAlpha(0);
        section[1] = section[3] = section[4] = body.WithAlpha(alpha);
        section[2] = glint.WithAlpha(alpha);
        section[5] = shade.WithAlpha(alpha);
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
