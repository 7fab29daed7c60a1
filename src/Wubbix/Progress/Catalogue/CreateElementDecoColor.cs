using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>Three colours for the pieces of a decoration.</summary>
public sealed class CreateElementDecoColor() : CreateElement(ElemType.decocolor)
{
    public List<SKColor> Colors { get; set; } = [];

    /// <summary>The pieces keep their own colours.</summary>
    public bool DefaultColor { get; init; }

    /// <summary>"RRGGBBAA,RRGGBBAA,RRGGBBAA"</summary>
    public string Hex => string.Join(',', Colors.Select(colour => colour.ToHexString()));
}
