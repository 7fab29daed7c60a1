/*
 * Frames are drawn into a surface in ordinary memory, then copied into one of two buffers shared
 * with the desktop. Begin must come before Present, since it makes the surface and both buffers
 * and replaces them when the size changes. A buffer is taken when handed over and free again once
 * the desktop's release event clears its IsShown.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws without OpenGL on a Wayland desktop, where SDL has no pixels to draw on.</summary>
internal sealed unsafe class WaylandSurface : IWindowSurface
{
    private const uint Attach = 1, Damage = 2, Commit = 6;

    private readonly nint display, shown, memory;

    /// <summary>One is drawn on while the desktop reads the other.</summary>
    private readonly WaylandBuffer?[] buffers = new WaylandBuffer?[2];
    private SKSurface? surface;
    private SKImageInfo info;

    public WaylandSurface(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
        shown = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_WAYLAND_SURFACE_POINTER, 0);
        memory = Wayland.FindMemory(display);
    }

    public SKSurface Begin(int width, int height)
    {
        if (surface != null && (info.Width, info.Height) == (width, height))
            return surface;
        // Does nothing on the first call, when all fields are still null; later it frees what had
        // the old size.
        Dispose();
        info = new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        for (int i = 0; i < buffers.Length; i++) buffers[i] = new WaylandBuffer(memory, info);
        return surface = SKSurface.Create(info);
    }

    public void Present()
    {
        // While the desktop is behind, it misses a frame.
        if (Array.Find(buffers, static buffer => !buffer!.IsShown) is not { } free)
            return;
        free.Fill(surface!);
        // Marked before the commit, so the next frame takes the other buffer until this one is
        // released.
        free.IsShown = true;
        // Attach and damage only prepare the change; commit makes it take effect, and Send flushes
        // the queued requests to the desktop.
        Wayland.Ask(shown, Attach, free.Handle, 0, 0);
        Wayland.Ask(shown, Damage, 0, 0, info.Width, info.Height);
        Wayland.Ask(shown, Commit);
        Wayland.Send(display);
    }

    public OpenGlSheet? CreateAside(SKSizeI size) => null;

    public OpenGlSheet? Backdrop => null;

    public void Dispose()
    {
        surface?.Dispose();
        foreach (var buffer in buffers) buffer?.Dispose();
    }
}
