using SkiaSharp;

namespace Engine;

/// <summary>The picture behind everything on the device's own screen.</summary>
public interface IWallpaper
{
    bool IsSupported { get; }

    /// <summary>False when the device doesn't take it.</summary>
    bool Set(SKBitmap picture);
}
