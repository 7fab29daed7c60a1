/*
 * Refuses every picture and reports wallpapers as unsupported; Platform's default.
 */
using SkiaSharp;

namespace Engine;

public sealed class NoWallpaper : IWallpaper
{
    public bool IsSupported => false;

    public bool Set(SKBitmap picture) => false;
}
