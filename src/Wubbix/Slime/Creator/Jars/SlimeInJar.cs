using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A slime's picture as it fills a jar, not quite to the brim. It is painted beside the frames; whoever needs it earlier waits for it.</summary>
internal sealed class SlimeInJar(string jar) : Component, IPrinted
{
    // Pixels for a unit of the jar's drawing: enough for the largest jar on the screen.
    private const float Sharpness = 2;

    // On the jar's drawing: about where the slime begins.
    private const float Surface = -26;
    private static readonly SKColor Air = new(0xFFFDF3F8), Glint = Palette.Paper.WithAlpha(150);

    private static readonly SKPath Slime = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26V130H-120Z");
    private static readonly SKPath Wave = SKPath.ParseSvgPathData("M-120 -20C-80 -36 -46 -10 -8 -22C30 -34 70 -14 120 -26");

    private SKImage? picture;
    private Task<SKImage>? content;

    /// <summary>None leaves the jar empty.</summary>
    public SKImage? Picture
    {
        set
        {
            if (content is not null && value == picture) return;
            picture = value;
            LetGo();
            // A shader keeps the pixels, even if the picture goes meanwhile.
            var slime = value?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), PlaceOf(value));
            var inside = Stage.Pictures[jar + "-inside"];
            content = Task.Run(() => Fill(inside, slime));
        }
    }

    public void Draw(Painter painter)
    {
        if (content is not null) painter.Draw(content.Result, painter.Area);
    }

    protected override void OnDestroy() => LetGo();

    private void LetGo() => content?.ContinueWith(static painted => painted.Result.Dispose(), TaskScheduler.Default);

    /// <summary>As wide as the jar, from a little above the surface.</summary>
    private static SKMatrix PlaceOf(SKImage slime) => SKMatrix.CreateScaleTranslation(Canister.Width / slime.Width, Canister.Width / slime.Height, -Canister.Width / 2, Surface - 12);

    private static SKImage Fill(Picture inside, SKShader? slime)
    {
        var area = SKRect.Create(-Canister.Width / 2, -Canister.Height / 2, Canister.Width, Canister.Height);
        using var surface = SKSurface.Create(new SKImageInfo((int)(Canister.Width * Sharpness), (int)(Canister.Height * Sharpness)));
        var canvas = surface.Canvas;
        // The drawing of the inside cuts off whatever is put on it.
        inside.Paint(canvas, SKRect.Create(Canister.Width * Sharpness, Canister.Height * Sharpness), PictureStyle.Plain);
        canvas.Scale(Sharpness);
        canvas.Translate(-area.Left, -area.Top);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.SrcATop, Color = Air };
        canvas.DrawRect(area, paint);
        if (slime is not null)
            using (slime) PourIn(canvas, slime, paint);
        return surface.Snapshot();
    }

    private static void PourIn(SKCanvas canvas, SKShader slime, SKPaint paint)
    {
        (paint.Color, paint.Shader) = (SKColors.White, slime);
        canvas.DrawPath(Slime, paint);
        (paint.Color, paint.Shader, paint.IsStroke, paint.StrokeWidth) = (Glint, null, true, 7);
        canvas.DrawPath(Wave, paint);
    }
}
