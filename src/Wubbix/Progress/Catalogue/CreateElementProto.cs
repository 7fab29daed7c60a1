using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A body of slime, and how it is mixed.</summary>
public sealed class CreateElementProto() : CreateElement(ElemType.proto)
{
    public SKColor Color { get; init; }
    public List<IngredientAction> IngredientActions { get; init; } = [];
}
