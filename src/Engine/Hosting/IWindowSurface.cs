using SkiaSharp;

namespace Engine;

/// <summary>What the window shows. Both kinds draw the same picture.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>The surface for the next frame, in the window's size at this moment.</summary>
    SKSurface Begin(int width, int height);

    void Present();

    /// <summary>Draws a picture that isn't shown yet. The surface is gone afterwards.</summary>
    /// <returns>False where no card helps, or it has no room for the picture.</returns>
    bool TryDrawAside(SKSizeI size, Action<SKSurface> draw);

    /// <summary>What is kept to lie behind everything in the window; another one when the window's size has changed, none without OpenGL.</summary>
    OpenGlSheet? Backdrop { get; }
}
