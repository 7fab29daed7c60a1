using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A slime's picture as it fills a jar, not quite to the brim.</summary>
internal sealed class SlimeInJar(string jar) : Component, IPrinted
{
    // Pixels for a unit of the jar's drawing: enough for the largest jar on the screen.
    private const float Sharpness = 2;

    // On the jar's drawing: about where the slime begins.
    private const float Surface = -26;
    private static readonly SKColor Air = new(0xFFFDF3F8), Glint = Palette.Paper.WithAlpha(150);

    private static readonly SKPath Slime = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26V130H-120Z");
    private static readonly SKPath Wave = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26");

    private SKImage? picture, content;

    /// <summary>None leaves the jar empty.</summary>
    public SKImage? Picture
    {
        set
        {
            if (content is not null && value == picture) return;
            picture = value;
            content?.Dispose();
            content = Fill(value);
        }
    }

    public void Draw(Painter painter)
    {
        if (content is not null) painter.Draw(content, painter.Area);
    }

    protected override void OnDestroy() => content?.Dispose();

    private SKImage Fill(SKImage? slime)
    {
        var area = SKRect.Create(-Canister.Width / 2, -Canister.Height / 2, Canister.Width, Canister.Height);
        using var surface = SKSurface.Create(new SKImageInfo((int)(Canister.Width * Sharpness), (int)(Canister.Height * Sharpness)));
        var canvas = surface.Canvas;
        // The drawing of the inside cuts off whatever is put on it.
        Stage.Pictures[jar + "-inside"].Paint(canvas, SKRect.Create(Canister.Width * Sharpness, Canister.Height * Sharpness), PictureStyle.Plain);
        canvas.Scale(Sharpness);
        canvas.Translate(-area.Left, -area.Top);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.SrcATop, Color = Air };
        canvas.DrawRect(area, paint);
        if (slime is not null) PourIn(canvas, slime, area, paint);
        return surface.Snapshot();
    }

    private static void PourIn(SKCanvas canvas, SKImage slime, SKRect area, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipPath(Slime, SKClipOperation.Intersect, antialias: true);
        paint.Color = SKColors.White;
        canvas.DrawImage(slime, SKRect.Create(area.Left, Surface - 12, area.Width, area.Width), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
        (paint.Color, paint.IsStroke, paint.StrokeWidth) = (Glint, true, 7);
        canvas.DrawPath(Wave, paint);
    }
}
