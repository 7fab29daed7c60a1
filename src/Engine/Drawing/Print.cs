using SkiaSharp;

namespace Engine;

/// <summary>A drawing as pixels. The area is what they cover, in the drawing's own units.</summary>
internal sealed record Print(SKImage Image, SKRect Area, float Scale)
{
    /// <summary>Counts draws of its drawing; the one that stands still longest is given up first.</summary>
    public int LastUse { get; set; }
}
