using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Photos of what a camera sees, and pictures whose pixels can be read and changed.</summary>
public static partial class GameUtils
{
    /// <summary>Takes a photo, by default with everything that the camera shows.</summary>
    /// <param name="resTx">Gets the photo, when given.</param>
    /// <param name="transparent">Leaves out the camera's background.</param>
    public static SKBitmap RenderToTexture(Camera camera, int width, int height, string[]? layerNames = null, SKBitmap? resTx = null, bool transparent = false)
    {
        resTx ??= new SKBitmap(width, height, SKColorType.Rgba8888, transparent ? SKAlphaType.Premul : SKAlphaType.Opaque);
        if (resTx.Width != width || resTx.Height != height)
            throw new InvalidOperationException("resTx dimensions differ from specified width / height");
        RenderToRT(camera, resTx, layerNames, transparent);
        return resTx;
    }

    public static void RenderToRT(Camera camera, SKBitmap target, string[]? layerNames = null, bool transparent = false)
    {
        Layer? layers = layerNames is null ? null : GetCullingMask(layerNames);
        Stage.Current.Renderer.Photograph(camera, target, layers, transparent ? null : camera.Background);
    }

    public static Layer GetCullingMask(params string[] layerNames) => layerNames.Aggregate(new Layer(0), (mask, name) => mask | Layer.Named(name));

    /// <summary>What a camera, by default the main one, sees over black, as large as the screen.</summary>
    public static SKImage CaptureFrame(Camera? camera = null)
    {
        var screen = Stage.Current.Screen;
        camera ??= Camera.Main ?? throw new InvalidOperationException("There is no main camera to capture.");
        return Stage.Current.Renderer.Photograph(camera, screen.Width, screen.Height, background: SKColors.Black);
    }
}
