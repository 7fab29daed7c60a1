using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// A picture whose pixels lie as the window's do. Copying it behind everything else costs next to nothing even where the processor does
/// the card's work, while drawing a picture of that size takes longer than all that lies on it. And whatever the card has once learned
/// to draw in the window it can draw here.
/// </summary>
internal sealed unsafe class OpenGlSheet : IDisposable
{
    private const uint Texture2D = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058, Bgra = 0x80E1, WholePixels = 0x8367;
    private const uint Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, FirstColor = 0x8CE0, Complete = 0x8CD5;
    private const uint ScissorTest = 0x0C11, ColorBuffer = 0x4000, Nearest = 0x2600;

    private readonly GRContext context;
    private readonly int width, height;
    private readonly uint texture, frame;
    private readonly GRBackendRenderTarget? target;
    private readonly SKSurface? surface;

    private OpenGlSheet(GRContext context, int width, int height)
    {
        (this.context, this.width, this.height) = (context, width, height);
        uint name;
        ((delegate* unmanaged<int, uint*, void>)Find("glGenTextures"))(1, &name);
        texture = name;
        ((delegate* unmanaged<uint, uint, void>)Find("glBindTexture"))(Texture2D, texture);
        // Pixels that lie as the window's do are copied as they are, others one by one.
        ((delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Find("glTexImage2D"))(Texture2D, 0, Rgba, width, height, 0, Bgra, WholePixels, null);
        ((delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers"))(1, &name);
        frame = name;
        Bind(Framebuffer, frame);
        ((delegate* unmanaged<uint, uint, uint, uint, int, void>)Find("glFramebufferTexture2D"))(Framebuffer, FirstColor, Texture2D, texture, 0);
        bool isComplete = ((delegate* unmanaged<uint, uint>)Find("glCheckFramebufferStatus"))(Framebuffer) == Complete;
        context.ResetContext(GRGlBackendState.RenderTarget | GRGlBackendState.TextureBinding);
        if (!isComplete) return;
        target = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(frame, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888);
    }

    public SKSurface Surface => surface!;

    /// <summary>None where the card can't do it.</summary>
    public static OpenGlSheet? TryCreate(GRContext context, int width, int height)
    {
        string[] needed = ["glGenTextures", "glBindTexture", "glTexImage2D", "glGenFramebuffers", "glBindFramebuffer", "glFramebufferTexture2D",
            "glCheckFramebufferStatus", "glBlitFramebuffer", "glDisable", "glDeleteFramebuffers", "glDeleteTextures"];
        if (Array.Exists(needed, static name => Find(name) == 0)) return null;
        var made = new OpenGlSheet(context, width, height);
        if (made.surface is not null) return made;
        made.Dispose();
        return null;
    }

    /// <summary>What is drawn on it by now, as long as the sheet lives. Skia would have to copy it first.</summary>
    public SKImage ToImage()
    {
        context.Flush();
        using var pixels = new GRBackendTexture(width, height, false, new GRGlTextureInfo(Texture2D, texture, Rgba8));
        return SKImage.FromTexture(context, pixels, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    /// <summary>Covers all that was drawn in the window.</summary>
    public void Show()
    {
        context.Flush();
        Bind(ReadFramebuffer, frame);
        Bind(DrawFramebuffer, 0);
        ((delegate* unmanaged<uint, void>)Find("glDisable"))(ScissorTest);
        // The window's rows count from below.
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find("glBlitFramebuffer"))(0, height, width, 0, 0, 0, width, height, ColorBuffer, Nearest);
        context.ResetContext(GRGlBackendState.RenderTarget | GRGlBackendState.View);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        uint name = frame;
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers"))(1, &name);
        name = texture;
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures"))(1, &name);
        context.ResetContext(GRGlBackendState.RenderTarget | GRGlBackendState.TextureBinding);
    }

    private static void Bind(uint use, uint frame) => ((delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer"))(use, frame);

    private static nint Find(string function) => SDL_GL_GetProcAddress(function);
}
