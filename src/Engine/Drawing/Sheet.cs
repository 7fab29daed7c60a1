/*
 * Draws paper cut-outs, and marks on them, from SVG path data or a ready path onto the caller's
 * canvas. A cut is painted from back to front: shadow, paper edge, shade, face, then whatever the
 * details callback adds. Coordinates are used as they come, so the caller has to move the canvas
 * to the node's middle first. Paints, filters and parsed paths live for one call, and moves and
 * clips are undone afterwards.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Where a piece of paper is cut: its middle is the origin, its size that of the node.</summary>
public sealed class Sheet(SKCanvas canvas, SKSize size, bool isFlat)
{
    private const float FlatShadow = 1 / 3f;

    public SKCanvas Canvas => canvas;
    public float Width => size.Width;
    public float Height => size.Height;

    /// <summary>One sticker: its shadow, its white edge, and its face in two tones.</summary>
    public void Cut(string outline, Cut cut, Action<SKCanvas>? details = null)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        Cut(shape, cut, details);
    }

    /// <summary>
    /// The shape stays the caller's to dispose; the overload for path data disposes the one it
    /// parses.
    /// </summary>
    public void Cut(SKPath shape, Cut cut, Action<SKCanvas>? details = null)
    {
        DrawShadow(shape, cut);
        // Half of a stroke lies inside the shape, so it takes twice the edge to show a rim that is
        // Edge wide outside.
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Paper, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = cut.Edge * 2, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(shape, paint);

        paint.Style = SKPaintStyle.Fill;
        paint.Color = cut.Shade;
        canvas.DrawPath(shape, paint);
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        // The face is the same shape moved up but clipped to the unmoved one, which leaves a strip
        // of shade along the lower side: with a thickness of 4, the lowest 4 units.
        canvas.Translate(0, -cut.Thickness);
        paint.Color = cut.Face;
        canvas.DrawPath(shape, paint);
        // Details are drawn in unmoved coordinates, yet still within the clip.
        canvas.Translate(0, cut.Thickness);
        details?.Invoke(canvas);
        canvas.Restore();
    }

    public void Fill(string outline, SKColor color)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(shape, paint);
    }

    public void Line(string path, SKColor color, float width)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A line of dots, like a seam.</summary>
    /// <param name="apart">From one dot's middle to the next.</param>
    public void Dots(string path, SKColor color, float width, float apart)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        // With round caps, a dash of .1 comes out as a dot about as wide as the line.
        using var dots = SKPathEffect.CreateDash([.1f, apart], 0);
        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, PathEffect = dots };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A soft dark copy of a shape, on what lies below.</summary>
    public void Blur(string outline, float radius, float opacity, float right, float down)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        using var soft = SKImageFilter.CreateBlur(radius, radius);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha((byte)(255 * opacity)), ImageFilter = soft };
        canvas.Save();
        canvas.Translate(right, down);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>The outline of a rectangle with round corners, in the middle unless moved.</summary>
    public static string Round(float width, float height, float radius, float x = 0, float y = 0)
    {
        // Corners can't take more than half the shorter side: 100 by 40 with a radius of 30 gets
        // 20, and the upright sides shrink to nothing.
        float r = Math.Min(radius, Math.Min(width, height) / 2), left = x - width / 2, top = y - height / 2;
        // Invariant, because a decimal comma would break the numbers of the path data.
        return FormattableString.Invariant($"M{left + r} {top}h{width - 2 * r}a{r} {r} 0 0 1 {r} {r}v{height - 2 * r}a{r} {r} 0 0 1 {-r} {r}h{2 * r - width}a{r} {r} 0 0 1 {-r} {-r}v{2 * r - height}a{r} {r} 0 0 1 {r} {-r}Z");
    }

    private void DrawShadow(SKPath shape, Cut cut)
    {
        using var soft = SKImageFilter.CreateBlur(cut.ShadowBlur, cut.ShadowBlur);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Palette.Ink.WithAlpha((byte)(255 * cut.ShadowOpacity)), ImageFilter = soft,
            Style = SKPaintStyle.StrokeAndFill, StrokeWidth = cut.Edge * 2, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        // A lift of 6 drops the shadow by 6, or by 2 on a flat sheet.
        canvas.Translate(0, cut.Lift * (isFlat ? FlatShadow : 1));
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }
}
