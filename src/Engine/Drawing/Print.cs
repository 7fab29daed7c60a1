using SkiaSharp;

namespace Engine;

/// <summary>A drawing as pixels. The area is what they cover, in the drawing's own units.</summary>
internal sealed record Print(SKImage Image, SKRect Area, float Scale) : IDisposable
{
    /// <summary>Shows nothing.</summary>
    public static readonly Print Blank = new(SKImage.Create(new SKImageInfo(1, 1)), SKRect.Create(1, 1), 1);

    private SKShader? shader;
    private SKImage? shrinkable;

    /// <summary>For places where it is much smaller. The card gets this one with its smaller versions, which it would take long to make itself.</summary>
    public SKImage Shrinkable => shrinkable ??= Image.PeekPixels() is { } pixels ? SKImage.FromPixelCopy(pixels) : Image;

    /// <summary>Fills shapes with the print, in the drawing's own units.</summary>
    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear),
        SKMatrix.CreateScaleTranslation(1 / Scale, 1 / Scale, Area.Left, Area.Top));

    /// <summary>Only as much of the drawing as this screen shows.</summary>
    public bool IsPart { get; init; }

    /// <summary>On the stock's clock.</summary>
    public double LastUse { get; set; }

    /// <summary>False for one made ahead: it is still waiting for its moment.</summary>
    public bool WasShown { get; set; }

    public long Bytes => Image.Info.BytesSize64 + (shrinkable is null || shrinkable == Image ? 0 : shrinkable.Info.BytesSize64);

    /// <summary>Gives back the pixels at once: the garbage collector thinks that they are small.</summary>
    public void Dispose()
    {
        shader?.Dispose();
        shrinkable?.Dispose();
        Image.Dispose();
    }
}
