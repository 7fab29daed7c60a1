using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A body of slime, and how it is mixed.</summary>
public sealed class CreateElementProto() : CreateElement(ElemType.proto)
{
    /// <summary>The dye that leaves its texture as it is: only the hue counts, saturation and value are half.</summary>
    public SKColor Color { get; init; }
    public List<IngredientAction> IngredientActions { get; init; } = [];
}
