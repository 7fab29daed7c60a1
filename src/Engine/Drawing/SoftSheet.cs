using SkiaSharp;

namespace Engine;

/// <summary>Draws what has no sharp edges small, and enlarges it: a quarter of the work where no graphics card helps.</summary>
internal sealed class SoftSheet
{
    private const float Share = .4f;

    private SKSurface? surface;

    public void Draw(SKCanvas target, Action<SKCanvas> draw)
    {
        var area = target.DeviceClipBounds;
        if (area.IsEmpty) return;
        var sheet = Fit((int)MathF.Ceiling(area.Width * Share), (int)MathF.Ceiling(area.Height * Share)).Canvas;
        sheet.Clear();
        sheet.SetMatrix(SKMatrix.CreateScale(Share, Share).PreConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)).PreConcat(target.TotalMatrix));
        draw(sheet);

        using var drawn = surface!.Snapshot();
        target.Save();
        target.ResetMatrix();
        target.DrawImage(drawn, SKRect.Create(area.Left, area.Top, drawn.Width / Share, drawn.Height / Share), new SKSamplingOptions(SKFilterMode.Linear));
        target.Restore();
    }

    private SKSurface Fit(int width, int height)
    {
        if (surface is { } kept && kept.Canvas.DeviceClipBounds.Size == new SKSizeI(width, height)) return kept;
        surface?.Dispose();
        return surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
    }
}
