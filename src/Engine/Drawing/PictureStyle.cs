using SkiaSharp;

namespace Engine;

/// <summary>How a picture is cut out: the white edge as a part of the item's size, and whether it throws a shadow.</summary>
public readonly record struct PictureStyle(float Edge, bool Shadow)
{
    public static readonly PictureStyle Plain;
    public static readonly PictureStyle Sticker = new(.045f, true);

    /// <summary>Only the outline, filled with white for a tint: a thing that isn't known yet.</summary>
    public static readonly PictureStyle Silhouette = new(0, false) { IsSilhouette = true };

    /// <summary>The soft outline of a sticker, filled with white for a tint: its shadow on something far below.</summary>
    public static readonly PictureStyle FarShadow = new(.045f, false) { IsSilhouette = true, Softness = .05f };

    public bool IsSilhouette { get; private init; }

    /// <summary>Printed like newspaper, from the darkest tone to the lightest; none keeps the colours.</summary>
    public (SKColor Dark, SKColor Light)? Tones { get; private init; }

    /// <summary>Of the edge and of a silhouette; none is white paper.</summary>
    public SKColor? EdgeColor { get; init; }

    /// <summary>Blur of a silhouette, as a part of the item's size.</summary>
    public float Softness { get; private init; }

    /// <summary>A faint print in two tones of one colour: the place of a thing that is missing.</summary>
    public static PictureStyle TwoTones(SKColor dark, SKColor light) => new(0, false) { Tones = (dark, light) };

    /// <summary>A sticker whose edge has the same width at any size, such as a worn hat.</summary>
    public static PictureStyle WithEdge(float width, float size) => new(width / size, true);
}
