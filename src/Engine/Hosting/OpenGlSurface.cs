using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe class OpenGlSurface : IWindowSurface
{
    private const uint GlRgba8 = 0x8058;
    private const int StencilBits = 8;

    /// <summary>What the card keeps of pictures, counted in full screens: the room that is seen, and those that are drawn ahead.</summary>
    private const int ScreensKept = 80;

    /// <summary>Outlines that bend in every frame would else be drawn aside with four samples a pixel first.</summary>
    private static readonly GRContextOptions Options = new() { AvoidStencilBuffers = true };

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* glContext;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private bool hasTriedBackdrop;

    private OpenGlSurface(SDL_Window* window, SDL_GLContextState* glContext, GRContext context)
    {
        this.window = window;
        this.glContext = glContext;
        this.context = context;
    }

    /// <summary>To be called before the window is made.</summary>
    public static void AskFor()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_RED_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_GREEN_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_BLUE_SIZE, 8);
    }

    /// <summary>None where OpenGL doesn't work.</summary>
    public static OpenGlSurface? TryCreate(SDL_Window* window)
    {
        var glContext = SDL_GL_CreateContext(window);
        if (glContext == null)
            return null;
        // The frame cap sets the pace; waiting for the display as well would make it stutter.
        SDL_GL_SetSwapInterval(0);
        using var glInterface = FindFunctions();
        var context = glInterface == null ? null : GRContext.CreateGl(glInterface, Options);
        if (context != null)
            return new OpenGlSurface(window, glContext, context);
        SDL_GL_DestroyContext(glContext);
        return null;
    }

    public SKSurface Begin(int width, int height)
    {
        if (surface != null && target!.Width == width && target.Height == height)
            return surface;
        DropSurface();
        context.SetResourceCacheLimit((long)ScreensKept * width * height * SKColorType.Rgba8888.GetBytesPerPixel());
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, GlRgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface ?? throw new InvalidOperationException("OpenGL gives no surface to draw on.");
    }

    public void Present()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public OpenGlSheet? Backdrop
    {
        get
        {
            if (hasTriedBackdrop || target is null) return field;
            hasTriedBackdrop = true;
            return field = OpenGlSheet.TryCreate(context, target.Width, target.Height);
        }
        private set;
    }

    public OpenGlSheet? CreateAside(SKSizeI size) => OpenGlSheet.TryCreate(context, size.Width, size.Height);

    public void Dispose()
    {
        DropSurface();
        context.Dispose();
        SDL_GL_DestroyContext(glContext);
    }

    /// <summary>By itself Skia finds OpenGL only where the window belongs to an X11 desktop.</summary>
    private static GRGlInterface? FindFunctions() => GRGlInterface.Create() ?? GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));

    private void DropSurface()
    {
        Backdrop?.Dispose();
        Backdrop = null;
        hasTriedBackdrop = false;
        surface?.Dispose();
        target?.Dispose();
    }
}
