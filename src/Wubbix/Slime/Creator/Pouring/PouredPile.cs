using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Where thick liquid lands it lies in folds, one on the other. The slower the finger, the higher.</summary>
internal sealed class PouredPile
{
    private const float GrowSeconds = .35f, MeltSeconds = 1.1f;

    // Above this speed hardly anything stays in one place.
    private const float FastFinger = 9, Least = .35f;

    // Of each fold, from below, in widths of the stream: its half length, and how far it lies below the top.
    private static readonly (float Length, float Below)[] Folds = [(4, 1.7f), (3, .85f), (2, 0)];
    private const float Flatness = .46f;

    private float height, wobble;
    private bool isGrowing;

    public bool IsGone => height <= 0;

    public void Grow(float seconds, float speed)
    {
        float full = MathF.Max(Least, 1 - speed / FastFinger);
        height += (full - height) * Math.Min(1, seconds / GrowSeconds * 2);
        wobble += 9 * seconds;
        isGrowing = true;
    }

    public void Melt(float seconds)
    {
        if (!isGrowing) height = MathF.Max(0, height - seconds / MeltSeconds);
        isGrowing = false;
    }

    public void Clear() => height = 0;

    public void Draw(Painter painter, Vector2 at, float width, (SKColor Shade, SKColor Body, SKColor Glint) colours)
    {
        if (height <= 0) return;
        float opacity = painter.Opacity;
        painter.Opacity *= MathF.Min(1, 4 * height);
        for (int i = 0; i < Folds.Length; i++)
        {
            float length = Folds[i].Length * width * (.4f + .6f * height), x = at.X + .25f * width * MathF.Sin(wobble + 2 * i);
            DrawFold(painter, x, -at.Y + (Folds[i].Below - .6f) * width * height, length, colours);
        }
        painter.Opacity = opacity;
    }

    private static void DrawFold(Painter painter, float x, float y, float length, (SKColor Shade, SKColor Body, SKColor Glint) colours)
    {
        float height = length * Flatness;
        painter.Canvas.DrawOval(x, y + .12f * height, length, height, painter.Fill(colours.Shade));
        painter.Canvas.DrawOval(x - .03f * length, y - .08f * height, .96f * length, .86f * height, painter.Fill(colours.Body));
        var edge = new SKRect(x - .8f * length, y - .78f * height, x + .8f * length, y + .62f * height);
        painter.Canvas.DrawArc(edge, 185, 75, false, painter.Line(colours.Glint, .1f * length));
    }
}
