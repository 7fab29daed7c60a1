using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A colour of the eyes.</summary>
public sealed class CreateElementIrisColor() : CreateElement(ElemType.iriscolor)
{
    public SKColor Color { get; init; }
}
