using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What the sheet is made of. Each slime has its own copy and may change it.</summary>
public sealed class SlimeMaterial
{
    public required string Name { get; init; }

    /// <summary>Square, and readable so that it can be tinted.</summary>
    public SKBitmap? MainTexture { get; set; }

    /// <summary>How often the texture is repeated across the sheet.</summary>
    public float TxScale { get; set; } = 1;

    public required SlimeRelief Relief { get; init; }
    public PieceRecipe[] Pieces { get; init; } = [];
}
