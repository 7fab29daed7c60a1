using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A slime in its jar as it stands on the shelf.</summary>
/// <param name="Area">What the picture covers, in the jar's own units round its middle.</param>
/// <param name="Scale">Pixels for one of these units.</param>
public sealed record JarPicture(SKImage Image, SKRect Area, float Scale)
{
    /// <summary>Number of the frame.</summary>
    public int LastUse { get; set; }
}
