/*
 * Draws a liquid with a moving surface inside the outline of a glass. Update advances one shared
 * phase, faster with more Unrest, and Draw clips to the glass and lays wavy bands over each other:
 * the body, the swirls and a light rim. Heights are negative, since y runs down from the node.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>What is in a glass. It sloshes, and bands of a second colour run through it.</summary>
/// <param name="glass">Inner outline, counted from the node, y down.</param>
internal sealed class Liquid(string glass, float halfWidth) : Component, IUpdated, IDrawn
{
    private const float Step = 10, WaveLength = 190, TopBand = 15, SwirlDistance = 120, SwirlThickness = 46;

    private readonly SKPath vessel = SKPath.ParseSvgPathData(glass);
    private readonly SKPathBuilder outline = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private double flow;

    public SKColorF Colour { get; set; } = Palette.Cream;
    public SKColorF SwirlColour { get; set; }

    /// <summary>Height of the surface above the node.</summary>
    public float Surface { get; set; }

    /// <summary>0 is still, 1 is all waves and bands.</summary>
    public float Unrest { get; set; }

    /// <summary>
    /// Summed up frame by frame, so a change of Unrest alters the speed, from .5 to 4 a second,
    /// without a jump in the waves.
    /// </summary>
    public void Update() => flow += Clock.Delta * (.5f + 3.5f * Unrest);

    public void Draw(Painter painter)
    {
        if (Surface <= 0) return;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.ClipPath(vessel, SKClipOperation.Intersect, true);
        DrawBand(painter, -Surface, Surface + 60, Colour, 0);
        // With a Surface of 200 the swirls lie at -160 and -40; as y is also their shift, each has
        // waves of its own.
        if (Unrest > 0)
            for (float y = 40 - Surface; y < 0; y += SwirlDistance) DrawBand(painter, y, SwirlThickness * Unrest, SwirlColour, y);
        DrawBand(painter, -Surface, TopBand, Easings.Blend(Colour, SKColors.White, .42f), 0);
        canvas.Restore();
    }

    protected override void OnDestroy()
    {
        vessel.Dispose();
        outline.Dispose();
        paint.Dispose();
    }

    private void DrawBand(Painter painter, float top, float thickness, SKColorF colour, float shift)
    {
        outline.MoveTo(-halfWidth, top + WaveAt(-halfWidth, shift));
        for (float x = Step - halfWidth; x <= halfWidth; x += Step) outline.LineTo(x, top + WaveAt(x, shift));
        for (float x = halfWidth; x >= -halfWidth; x -= Step) outline.LineTo(x, top + thickness + WaveAt(x, shift + 26));
        using var shape = outline.Detach();
        paint.ColorF = new(colour.Red, colour.Green, colour.Blue, colour.Alpha * painter.Opacity);
        painter.Canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// Two waves run against each other, together at most 8 units high at rest and 21 at full
    /// Unrest.
    /// </summary>
    private float WaveAt(float x, float shift) =>
        (5 + 13 * Unrest) * (float)Math.Sin((x + shift * 1.7f) / WaveLength * MathF.Tau + flow * 2.2) + 3 * (float)Math.Sin((x - shift) / 70 - flow * 1.4);
}
