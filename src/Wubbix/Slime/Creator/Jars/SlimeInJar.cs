using Engine;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A slime's picture as it fills a jar, not quite to the brim.</summary>
internal sealed class SlimeInJar(string jar) : Component, IDrawn
{
    // On the jar's drawing: where the slime begins, and what lies above it.
    private const float Surface = -26;
    private static readonly SKColor Air = new(0xFFFDF3F8), Glint = Palette.Paper.WithAlpha(150);

    private static readonly SKPath Slime = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26V130H-120Z");
    private static readonly SKPath Wave = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26");

    private readonly SKPaint paint = new() { IsAntialias = true, BlendMode = SKBlendMode.SrcATop };

    public SKImage? Picture { get; set; }

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.SaveLayer();
        painter.Draw(Stage.Pictures[jar + "-inside"], painter.Area, new PictureLook(PictureStyle.Plain));
        paint.Color = Air;
        canvas.DrawRect(painter.Area, paint);
        if (Picture is not null) DrawSlime(canvas, painter.Area);
        canvas.Restore();
    }

    protected override void OnDestroy() => paint.Dispose();

    private void DrawSlime(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.ClipPath(Slime, SKClipOperation.Intersect, antialias: true);
        float side = area.Bottom - Surface + 20;
        var place = SKRect.Create(-Math.Max(side, area.Width) / 2, Surface - 12, Math.Max(side, area.Width), Math.Max(side, area.Width));
        paint.Color = SKColors.White;
        canvas.DrawImage(Picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
        (paint.Color, paint.IsStroke, paint.StrokeWidth) = (Glint, true, 7);
        canvas.DrawPath(Wave, paint);
        paint.IsStroke = false;
    }
}
