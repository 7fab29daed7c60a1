using SkiaSharp;

namespace Wubbix.Look;

/// <summary>The colours that the pet has now, in place of the drawing's own: <c>Stage.Current.One&lt;PetDyes&gt;()</c>.</summary>
public sealed class PetDyes
{
    public IReadOnlyDictionary<SKColor, SKColor> Tones { get; set; } = new Dictionary<SKColor, SKColor>();
}
