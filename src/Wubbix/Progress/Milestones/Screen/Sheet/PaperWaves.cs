using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>Paper cut in waves that run on evenly however wide the screen is.</summary>
internal static class PaperWaves
{
    /// <summary>The waves of an edge lie within this height.</summary>
    public const float EdgeHeight = 70;

    public const float BandHeight = 240;

    /// <summary>What lies behind a sheet sees its white edge and its shadow.</summary>
    public static readonly PaperStyle Edge = new(sheet =>
    {
        using var shape = EdgeShape(sheet);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(102), Style = SKPaintStyle.Stroke, StrokeWidth = 18, MaskFilter = soft };
        sheet.Canvas.Save();
        sheet.Canvas.ClipRect(SKRect.Create(-sheet.Width / 2, -sheet.Height, sheet.Width, sheet.Height * 1.5f));
        sheet.Canvas.Translate(0, -3);
        sheet.Canvas.DrawPath(shape, paint);
        sheet.Canvas.Translate(0, 3);
        (paint.MaskFilter, paint.Color, paint.StrokeWidth) = (null, Palette.Paper, 16);
        sheet.Canvas.DrawPath(shape, paint);
        sheet.Canvas.Restore();
    });

    /// <summary>The paper inside that edge, in white for a tint.</summary>
    public static readonly PaperStyle Crest = new(sheet =>
    {
        using var shape = EdgeShape(sheet);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        sheet.Canvas.DrawPath(shape, paint);
    });

    /// <summary>A broad wavy strip, in white for a tint.</summary>
    public static readonly PaperStyle Band = new(sheet =>
    {
        float top = -sheet.Height / 2 + 45, bottom = sheet.Height / 2 - 45;
        using var shape = Strip(sheet.Width, x => top + 32 * Wave(x, 600, .1f) + 12 * Wave(x, 300, .5f), x => bottom + 26 * Wave(x, 600, .6f) + 14 * Wave(x, 300, .2f));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        sheet.Canvas.DrawPath(shape, paint);
    });

    /// <summary>A liquid that fills the sheet up to its waves.</summary>
    public static SKPath Surface(Sheet sheet) =>
        Strip(sheet.Width, x => 24 - sheet.Height / 2 + 18 * Wave(x, 300, .25f) + 4 * Wave(x, 600, 0), _ => sheet.Height / 2 + 2);

    private static SKPath EdgeShape(Sheet sheet) =>
        Strip(sheet.Width, x => 24 * Wave(x, 300, .98f) + 4 * Wave(x, 600, .3f), _ => sheet.Height / 2);

    private static float Wave(float x, float length, float shift) => MathF.Sin((x / length + shift) * MathF.Tau);

    private static SKPath Strip(float width, Func<float, float> top, Func<float, float> bottom)
    {
        const float Step = 8;
        using var path = new SKPathBuilder();
        path.MoveTo(-width / 2, top(-width / 2));
        for (float x = -width / 2 + Step; x < width / 2; x += Step) path.LineTo(x, top(x));
        path.LineTo(width / 2, top(width / 2));
        for (float x = width / 2; x > -width / 2; x -= Step) path.LineTo(x, bottom(x));
        path.LineTo(-width / 2, bottom(-width / 2));
        path.Close();
        return path.Detach();
    }
}
