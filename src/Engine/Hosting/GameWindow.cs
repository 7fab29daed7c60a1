/*
 * Opens the desktop window, draws frames into it and reads them back as pictures. The constructor
 * tries OpenGL if wanted and falls back to a surface without it; either way opening sets Handle,
 * on which the rest relies. Show and TakePicture share Draw, but only Show presents the frame.
 * Other threads may only leave a wish through AskBack, which ComeBackIfAsked carries out when it
 * is next called.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window on the desktop: portrait, as large as fits, and always of the game's shape.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int Width = 600;
    private const int Height = 1300;
    private const int SmallestWidth = 240;

    /// <summary>Leaves room for the window's frame.</summary>
    private const float ShareOfDisplay = .9f;

    private readonly IWindowSurface surface;
    private volatile bool isAskedBack;

    public GameWindow(string title, bool useOpenGl)
    {
        Title = title;
        surface = (useOpenGl ? OpenWithOpenGl(title) : null) ?? OpenWithoutOpenGl(title);
        Shaking = new WindowShaking(this);
        // Multiplying before dividing keeps the height right in whole numbers: 240 * 1300 / 600 is
        // 520, while 1300 / 600 alone would be cut to 2.
        SDL_SetWindowMinimumSize(Handle, SmallestWidth, SmallestWidth * Height / Width);
        const float shape = (float)Width / Height;
        SDL_SetWindowAspectRatio(Handle, shape, shape);
    }

    public string Title { get; }
    public string GraphicsTier => surface is OpenGlSurface ? "OpenGL" : "Processor";
    public SDL_Window* Handle { get; private set; }
    public WindowShaking Shaking { get; }

    /// <summary>Pixels for one unit in which the desktop counts the window's size and the mouse.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(Handle);

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            // At least 1 each way, so that Begin isn't asked for an empty surface.
            return (Math.Max(width, 1), Math.Max(height, 1));
        }
    }

    public void Show(Renderer renderer)
    {
        Draw(renderer);
        surface.Present();
    }

    /// <summary>For the desktop's lists of windows.</summary>
    public void Wear(SKBitmap icon)
    {
        // This surface borrows the bitmap's pixels and reads them as RGBA bytes without
        // converting. SDL keeps its own copy of the icon, so the surface can go at once.
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(Handle, surface);
        SDL_DestroySurface(surface);
    }

    public void Hide() => SDL_HideWindow(Handle);

    /// <summary>Has a minimised window come back. For any thread.</summary>
    public void AskBack() => isAskedBack = true;

    public void ComeBackIfAsked()
    {
        if (!isAskedBack)
            return;
        // Lowered before the window is touched, so that a wish arriving meanwhile stays for the
        // next call.
        isAskedBack = false;
        // A maximised one would shrink.
        if ((SDL_GetWindowFlags(Handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(Handle);
        SDL_RaiseWindow(Handle);
    }

    public SKImage TakePicture(Renderer renderer)
    {
        // Draws a frame anew, in the window's present size, and copies its pixels out of the
        // surface. The caller owns the image.
        var drawn = Draw(renderer);
        using var pixels = new SKBitmap(new SKImageInfo(drawn.Canvas.DeviceClipBounds.Width, drawn.Canvas.DeviceClipBounds.Height));
        drawn.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        return SKImage.FromBitmap(pixels);
    }

    public void Dispose()
    {
        // The surface was made for this window, so it goes first.
        surface.Dispose();
        SDL_DestroyWindow(Handle);
    }

    private SKSurface Draw(Renderer renderer)
    {
        renderer.Darkroom = surface;
        var (width, height) = PixelSize;
        var drawn = surface.Begin(width, height);
        renderer.Draw(drawn.Canvas);
        return drawn;
    }

    private OpenGlSurface? OpenWithOpenGl(string title)
    {
        OpenGlSurface.AskFor();
        Handle = Open(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (Handle == null)
            return null;
        var opened = OpenGlSurface.TryCreate(Handle);
        // The constructor then opens another window without the OpenGL flag, and Handle points to
        // that one.
        if (opened == null)
            SDL_DestroyWindow(Handle);
        return opened;
    }

    private IWindowSurface OpenWithoutOpenGl(string title)
    {
        Log.Message("Drawing without OpenGL.");
        // Otherwise the window's pixels would travel through a renderer that wants OpenGL again.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        Handle = Open(title, 0);
        if (Handle == null)
            throw new NoScreenException($"No window can be opened: {SDL_GetError()}");
        return SDL_GetCurrentVideoDriver() == "wayland" ? new WaylandSurface(Handle) : new MemorySurface(Handle);
    }

    private static SDL_Window* Open(string title, SDL_WindowFlags surface)
    {
        var (width, height) = FitDisplay();
        return SDL_CreateWindow(title, width, height,
            surface | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
    }

    private static (int Width, int Height) FitDisplay()
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            return (Width, Height);
        // The tighter side decides, and the window never exceeds its full size. With 2560 by 1300
        // free, the height gives 1, times .9, so 540 by 1170; with 2000 free in height the scale
        // would be about 1.38 and is cut to 1.
        float scale = Math.Min((float)room.w / Width, (float)room.h / Height) * ShareOfDisplay;
        scale = Math.Min(scale, 1);
        return ((int)(Width * scale), (int)(Height * scale));
    }
}
