/*
 * Draws ten lines around the node's middle that move outwards and fade within half a second.
 * OnEnable sets age to zero, Update adds the frame's time and Draw derives the rest from it, so
 * switching the node off and on replays the burst.
 */
using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Short paper rays that fly from their node's middle each time it appears.</summary>
public sealed class Rays : Component, IUpdated, IDrawn
{
    private const int Count = 10;
    private const float Seconds = 0.5f, Flight = 14, Length = 12, Width = 5;

    private static readonly SKColor[] Colours = [Palette.Tomato, Palette.Marigold, Palette.Rose];

    private float age;

    public void Update() => age += Clock.Delta;

    public void Draw(Painter painter)
    {
        float share = age / Seconds;
        if (share >= 1) return;
        float start = painter.Area.Width * 0.72f + Flight * Easings.QuadraticEaseOut(share);
        float opacity = painter.Opacity;
        // Fades slowly at first: halfway through, three quarters of the opacity remain.
        painter.Opacity *= 1 - share * share;
        for (int i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            painter.Canvas.DrawLine(sin * start, -cos * start, sin * (start + Length), -cos * (start + Length), painter.Line(Colours[i % Colours.Length], Width));
        }
        painter.Opacity = opacity;
    }

    protected override void OnEnable() => age = 0;
}
