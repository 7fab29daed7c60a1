using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>What a dab leaves on the slime.</summary>
public interface IBrush
{
    /// <summary>In pixels of the painting.</summary>
    int Radius { get; }

    /// <summary>How much it covers, 0..1.</summary>
    /// <param name="closeness">1 in the middle of the dab, 0 at its rim; it falls with the square of the distance.</param>
    float CoverAt(float closeness);

    SKColorF ColorAt(int pixel);
}
