using SkiaSharp;

namespace Engine;

/// <summary>Draws what has no sharp edges small, and enlarges it: a quarter of the work, which counts where no graphics card helps.</summary>
internal sealed class SoftSheet : IDisposable
{
    private const float Share = .4f;

    private SKSurface? surface;

    public void Draw(SKCanvas target, Action<SKCanvas> draw)
    {
        var area = target.DeviceClipBounds;
        if (area.IsEmpty) return;
        var sheet = Fit(target.Context, (int)MathF.Ceiling(area.Width * Share), (int)MathF.Ceiling(area.Height * Share)).Canvas;
        sheet.Clear();
        sheet.SetMatrix(SKMatrix.CreateScale(Share, Share).PreConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)).PreConcat(target.TotalMatrix));
        draw(sheet);

        using var drawn = surface!.Snapshot();
        target.Save();
        target.ResetMatrix();
        target.DrawImage(drawn, SKRect.Create(area.Left, area.Top, drawn.Width / Share, drawn.Height / Share), new SKSamplingOptions(SKFilterMode.Linear));
        target.Restore();
    }

    /// <summary>The graphics card's own things are given back by the thread that draws, never by the garbage collector's.</summary>
    public void Dispose() => surface?.Dispose();

    private SKSurface Fit(GRRecordingContext? graphics, int width, int height)
    {
        if (surface is { } kept && kept.Canvas.DeviceClipBounds.Size == new SKSizeI(width, height)) return kept;
        surface?.Dispose();
        var info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        return surface = graphics is null ? SKSurface.Create(info) : SKSurface.Create(graphics, budgeted: false, info with { ColorType = SKColorType.Rgba8888 });
    }
}
