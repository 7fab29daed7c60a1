using SkiaSharp;

namespace Engine;

/// <summary>Draws what has no sharp edges small, and enlarges it: a quarter of the work, which counts where no graphics card helps.</summary>
internal sealed class SoftSheet : IDisposable
{
    private const float Share = .4f;

    // Mixing with what lies below takes longer.
    private readonly SKPaint covering = new() { BlendMode = SKBlendMode.Src };
    private SKSurface? surface;
    private Action<SKCanvas>? drawn;
    private SKMatrix drawnAt;

    /// <returns>Whether the sheet had to be drawn anew.</returns>
    public bool Draw(SKCanvas target, Action<SKCanvas> draw, bool isUnchanged)
    {
        var area = target.DeviceClipBounds;
        if (area.IsEmpty) return false;
        var sheet = Fit(target.Context, (int)MathF.Ceiling(area.Width * Share), (int)MathF.Ceiling(area.Height * Share)).Canvas;
        var place = SKMatrix.CreateScale(Share, Share).PreConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)).PreConcat(target.TotalMatrix);
        bool isNew = !isUnchanged || draw != drawn || place != drawnAt;
        if (isNew) DrawSheet(sheet, draw, place);

        using var picture = surface!.Snapshot();
        target.Save();
        target.ResetMatrix();
        target.DrawImage(picture, SKRect.Create(area.Left, area.Top, picture.Width / Share, picture.Height / Share),
            new SKSamplingOptions(SKFilterMode.Linear), target.IsClipRect ? covering : null);
        target.Restore();
        return isNew;
    }

    private void DrawSheet(SKCanvas sheet, Action<SKCanvas> draw, SKMatrix place)
    {
        sheet.Clear();
        sheet.SetMatrix(place);
        draw(sheet);
        (drawn, drawnAt) = (draw, place);
    }

    /// <summary>The graphics card's own things are given back by the thread that draws, never by the garbage collector's.</summary>
    public void Dispose() => surface?.Dispose();

    private SKSurface Fit(GRRecordingContext? graphics, int width, int height)
    {
        if (surface is { } kept && kept.Canvas.DeviceClipBounds.Size == new SKSizeI(width, height)) return kept;
        surface?.Dispose();
        drawn = null;
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        return surface = graphics is null ? SKSurface.Create(info) : SKSurface.Create(graphics, budgeted: false, info with { ColorType = SKColorType.Rgba8888 });
    }
}
