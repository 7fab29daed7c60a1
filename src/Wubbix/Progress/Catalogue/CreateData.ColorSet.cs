using SkiaSharp;

namespace Wubbix.Progress;

public sealed partial class CreateData
{
    /// <summary>The colours of an album stage.</summary>
    public readonly record struct ColorSet(SKColor HeaderColor, SKColor LockColor);
}
