using System.Numerics;
using Engine;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A line of thick liquid, round like a tube and lit from above left. Later parts lie over earlier ones.</summary>
internal sealed class JellyThread
{
    // From one side across to the other, in half widths; the outermost end in nothing.
    private static readonly float[] Across = [-1.35f, -1, -.7f, -.35f, 0, .35f, .7f, 1, 1.35f];
    private static readonly Vector2 ToLight = Vector2.Normalize(new(-.6f, .8f));

    private readonly List<SKPoint> places = [];
    private readonly List<SKColor> tones = [];
    private readonly List<ushort> triangles = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };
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
        float facing = Vector2.Dot(side, ToLight);
        int start = places.Count;
        for (int i = 0; i < Across.Length; i++)
        {
            var at = place + side * (Across[i] * width);
            places.Add(new(at.X, -at.Y));
            float alpha = MathF.Abs(Across[i]) > 1 ? 0 : Math.Clamp(opacity, 0, 1);
            tones.Add(Tone(Across[i] * facing).WithAlpha((byte)(255 * alpha)));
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
