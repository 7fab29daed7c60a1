using SkiaSharp;

namespace Engine;

/// <summary>A drawing as pixels. The area is what they cover, in the drawing's own units.</summary>
internal sealed record Print(SKImage Image, SKRect Area, float Scale)
{
    /// <summary>Shows nothing.</summary>
    public static readonly Print Blank = new(SKImage.Create(new SKImageInfo(1, 1)), SKRect.Create(1, 1), 1);

    private const long IdleAfter = 2000;

    private SKShader? shader;
    private SKImage? shrinkable;

    /// <summary>For places where it is much smaller. The card gets this one with its smaller versions, which it would take long to make itself.</summary>
    public SKImage Shrinkable => shrinkable ??= Image.PeekPixels() is { } pixels ? SKImage.FromPixelCopy(pixels) : Image;

    /// <summary>Fills shapes with the print, in the drawing's own units.</summary>
    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear),
        SKMatrix.CreateScaleTranslation(1 / Scale, 1 / Scale, Area.Left, Area.Top));

    /// <summary>Only as much of the drawing as this screen shows.</summary>
    public bool IsPart { get; init; }

    /// <summary>In milliseconds.</summary>
    public long LastUse { get; set; }

    public bool IsIdle => Environment.TickCount64 - LastUse > IdleAfter;

    /// <summary>False for one made ahead: it is still waiting for its moment.</summary>
    public bool WasShown { get; set; }
}
