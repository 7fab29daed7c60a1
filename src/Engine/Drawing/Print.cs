using SkiaSharp;

namespace Engine;

/// <summary>A drawing as pixels. The area is what they cover, in the drawing's own units.</summary>
internal sealed record Print(SKImage Image, SKRect Area, float Scale)
{
    /// <summary>In milliseconds; what isn't used for long is given up.</summary>
    public long LastUse { get; set; }
}
