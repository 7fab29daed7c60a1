using SkiaSharp;

namespace Engine;

/// <summary>What changes a picture when it is drawn.</summary>
public readonly record struct PictureLook(PictureStyle Style)
{
    /// <summary>Multiplies the colours; white changes nothing. Its opacity counts too.</summary>
    public SKColor Tint { get; init; } = SKColors.White;

    /// <summary>0 keeps the colours, 1 takes them all.</summary>
    public float Grey { get; init; }
}
