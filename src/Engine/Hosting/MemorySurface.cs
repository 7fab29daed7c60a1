using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws without OpenGL, straight into the window's own pixels.</summary>
internal sealed unsafe class MemorySurface(SDL_Window* window) : IWindowSurface
{
    private SKSurface? surface;
    private (nint Place, int Width, int Height) pixels;

    public SKSurface Begin(int width, int height)
    {
        // Gives the same pixels until the window's size changes. The next ones may lie at the same address.
        var current = SDL_GetWindowSurface(window);
        if (current == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");
        if (surface != null && pixels == (current->pixels, current->w, current->h))
            return surface;
        surface?.Dispose();
        pixels = (current->pixels, current->w, current->h);
        var info = new SKImageInfo(current->w, current->h, SKColorType.Bgra8888, SKAlphaType.Premul);
        surface = SKSurface.Create(info, current->pixels, current->pitch);
        return surface;
    }

    public void Present() => SDL_UpdateWindowSurface(window);

    public OpenGlSheet? CreateAside(SKSizeI size) => null;

    public OpenGlSheet? Backdrop => null;

    public void Dispose() => surface?.Dispose();
}
