/*
 * Paints the hill from the outline and glints of a HillShape in the pet's present tones. OnEnable
 * reads those tones and wraps DrawHill in a new PaperStyle only when they differ from the last
 * ones; Draw hands that style to the painter. DrawHill works from back to front: blur, jelly, then
 * glows, glints, bubbles and sprinkles, which the clip keeps inside the outline.
 */
using SkiaSharp;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>The pet as a wide hill of jelly along the lower edge of a game, in the colours that it has now.</summary>
internal sealed class JellyHill(HillShape shape) : Component, IPrinted
{
    /// <summary>As far as the widest window, and below the lowest edge.</summary>
    public const float Width = 2400, Height = 640;

    private static readonly (float X, float Y, float Radius)[] Bubbles = [(-226, 172, 10), (-208, 194, 5), (220, 186, 8), (236, 208, 5), (-180, 258, 7), (170, 264, 6)];

    private static readonly (float X, float Y, float Turn, SKColor Colour)[] Sprinkles =
        [(-260, 126, 30, Palette.Rose), (256, 142, 70, Palette.Marigold), (-250, 236, 120, Palette.Marigold), (266, 254, 20, Palette.Tomato), (-150, 218, 60, Palette.Tomato), (148, 212, 150, Palette.Rose)];

    private JellyTones tones;
    private PaperStyle? style;

    public void Draw(Painter painter)
    {
        if (style is not null) painter.Draw(style, painter.Area);
    }

    protected override void OnEnable()
    {
        var now = JellyTones.Now;
        // The null check makes the first enabling build a style even if the tones happen to equal
        // the field's default.
        if (style is not null && tones == now) return;
        tones = now;
        style = new(DrawHill);
    }

    private void DrawHill(Sheet sheet)
    {
        var canvas = sheet.Canvas;
        // Pairs with the last Restore, which takes back both the shift and the clip.
        canvas.Save();
        canvas.Translate(0, -Height / 2);
        using var outline = SKPath.ParseSvgPathData(shape.Outline);
        // Comes before the clip, so the blur can reach beyond the outline.
        sheet.Blur(shape.Outline, 9, .22f, 0, -7);
        // The middle tone sits at .55 of 316, about 174 below the top; from 316 down, Clamp keeps
        // the lowest tone.
        using var jelly = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(default, new(0, 316), [tones.Top, tones.Mid, tones.Low], [0, .55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(outline, jelly);
        canvas.ClipPath(outline, antialias: true);
        Glow(canvas, -170, 106, 90, 36, -28);
        Glow(canvas, 200, 116, 80, 32, 24);
        foreach (var (line, width) in shape.Glints) sheet.Line(line, SKColors.White, width);
        foreach (var (x, y, radius) in Bubbles) DrawBubble(canvas, x, y, radius);
        foreach (var (x, y, turn, colour) in Sprinkles)
        {
            // Saved for each sprinkle, or the shifts and turns would add up from one to the next.
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            sheet.Line("M-5.5 0H5.5", colour, 6);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>
    /// Draws a circle of radius width and flattens it: 90 by 36 gives a scale of .4. The scale
    /// comes after the turn, so the ellipse is flattened across its own tilted axis, and the
    /// gradient with it.
    /// </summary>
    private void Glow(SKCanvas canvas, float x, float y, float width, float height, float turn)
    {
        using var light = new SKPaint { Shader = SKShader.CreateRadialGradient(default, width, [tones.Hi.WithAlpha(230), tones.Hi.WithAlpha(0)], SKShaderTileMode.Clamp) };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(1, height / width);
        canvas.DrawCircle(0, 0, width, light);
        canvas.Restore();
    }

    /// <summary>
    /// One paint serves three layers: a faint filling, a ring and a white spot up and to the left.
    /// For radius 10 the spot is 3.5 left, 3.8 up and 2.6 in radius.
    /// </summary>
    private void DrawBubble(SKCanvas canvas, float x, float y, float radius)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = tones.Hi.WithAlpha(102) };
        canvas.DrawCircle(x, y, radius, paint);
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 1.5f, tones.Hi);
        canvas.DrawCircle(x, y, radius, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, SKColors.White);
        canvas.DrawCircle(x - radius * .35f, y - radius * .38f, radius * .26f, paint);
    }
}
