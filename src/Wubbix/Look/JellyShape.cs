/*
 * Gives each kind of jelly its drawing, with helpers for soft spots, bubbles and sprinkles that a
 * subclass may call from Draw. JellyPaper uses the shape as a dictionary key, and records compare
 * by value, so equal shapes share one PaperStyle. That style is dropped when the tones change, so
 * whatever else alters the look has to be part of the record's value.
 */
using SkiaSharp;

namespace Wubbix.Look;

/// <summary>What a piece of jelly looks like, whatever its colours are.</summary>
internal abstract record JellyShape
{
    public abstract void Draw(Sheet sheet, JellyTones tones);

    /// <summary>A soft spot, lighter or darker than the jelly round it.</summary>
    protected static void DrawGlow(SKCanvas canvas, SKPoint middle, SKSize radius, float degrees, SKColor color)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(default, 1, [color, color.WithAlpha((byte)(color.Alpha * .62f)), color.WithAlpha(0)], [0, .45f, 1], SKShaderTileMode.Clamp),
        };
        // Gradient and circle have radius 1 at the origin; scale, turn and shift make an ellipse
        // of them. A radius of 26 by 11 gives a spot 52 wide and 22 high before it is turned.
        canvas.Save();
        canvas.Translate(middle);
        canvas.RotateDegrees(degrees);
        canvas.Scale(radius.Width, radius.Height);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }

    protected static void DrawBubbles(SKCanvas canvas, ReadOnlySpan<(float X, float Y, float Size)> bubbles, SKColor light)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 1.5f };
        foreach (var (x, y, size) in bubbles)
        {
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, light.WithAlpha(100));
            canvas.DrawCircle(x, y, size, paint);
            (paint.Style, paint.Color) = (SKPaintStyle.Stroke, light);
            canvas.DrawCircle(x, y, size, paint);
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, SKColors.White);
            // A size of 10 puts a white dot of radius 2.6 at 3.5 to the left and 3.8 above the
            // middle.
            canvas.DrawCircle(x - size * .35f, y - size * .38f, size * .26f, paint);
        }
    }

    protected static void DrawSprinkles(Sheet sheet, ReadOnlySpan<(float X, float Y, float Degrees, SKColor Colour)> sprinkles)
    {
        foreach (var (x, y, degrees, colour) in sprinkles)
        {
            // Saved and restored for each sprinkle, or the shifts and turns would add up.
            sheet.Canvas.Save();
            sheet.Canvas.Translate(x, y);
            sheet.Canvas.RotateDegrees(degrees);
            sheet.Line("M-5.5 0H5.5", colour, 6);
            sheet.Canvas.Restore();
        }
    }
}
