using SkiaSharp;

namespace Engine;

/// <summary>Where a picture is drawn that isn't shown yet: where the window is drawn, which is fastest, or else in memory.</summary>
internal sealed class Aside : IDisposable
{
    private readonly OpenGlSheet? sheet;
    private readonly SKSurface surface;

    public Aside(IWindowSurface? window, SKSizeI size)
    {
        sheet = window?.CreateAside(size);
        surface = sheet?.Surface ?? SKSurface.Create(new SKImageInfo(size.Width, size.Height));
    }

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>What is drawn by now, as long as this lives.</summary>
    public SKImage ToImage() => sheet?.ToImage() ?? surface.Snapshot();

    public void Read(SKBitmap photo)
    {
        surface.ReadPixels(photo.Info, photo.GetPixels(), photo.RowBytes, 0, 0);
        photo.NotifyPixelsChanged();
    }

    public void Dispose()
    {
        surface.Dispose();
        sheet?.Dispose();
    }
}
