using SkiaSharp;

namespace Engine;

/// <summary>What the window shows. Both kinds draw the same picture.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>The surface for the next frame, in the window's size at this moment.</summary>
    SKSurface Begin(int width, int height);

    void Present();

    /// <summary>For a picture that isn't shown yet; none without OpenGL, or where the card has no room for it.</summary>
    OpenGlSheet? CreateAside(SKSizeI size);

    /// <summary>What is kept to lie behind everything in the window; another one when the window's size has changed, none without OpenGL.</summary>
    OpenGlSheet? Backdrop { get; }
}
