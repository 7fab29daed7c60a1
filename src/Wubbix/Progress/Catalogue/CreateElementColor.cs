using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A colour of slime.</summary>
public sealed class CreateElementColor() : CreateElement(ElemType.color)
{
    /// <summary>What the slime is dyed with.</summary>
    public SKColor Color { get; init; }

    /// <summary>What the dyed slime looks like, for its bottle.</summary>
    public SKColor ButtonColor { get; init; }

    public ProtoColorType ColorType { get; init; }
}
