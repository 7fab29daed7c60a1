using SkiaSharp;

namespace Engine;

/// <summary>How one paper shape is made: colours, white edge, and how high it floats.</summary>
public readonly record struct Cut(SKColor Face, SKColor Shade)
{
    public Cut(SKColor face) : this(face, face) { }

    /// <summary>How much of the shade shows below the face.</summary>
    public float Thickness { get; init; } = 6;

    public float Edge { get; init; } = 6;

    /// <summary>How far the shadow lies below.</summary>
    public float Lift { get; init; } = 5;

    public float ShadowBlur { get; init; } = 3.2f;
    public float ShadowOpacity { get; init; } = .32f;

    /// <summary>Floats higher: a wide soft shadow.</summary>
    public Cut Floating(float lift, float opacity = .32f) => this with { ShadowBlur = 7, Lift = lift, ShadowOpacity = opacity };
}
