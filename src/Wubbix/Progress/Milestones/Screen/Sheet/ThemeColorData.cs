using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The colours of a milestone. Any theme goes with any of these sets.</summary>
public sealed class ThemeColorData
{
    public SKColor BackgroundColor { get; init; } = Palette.CoinTint;

    /// <summary>The second tone of the ground.</summary>
    public SKColor BackgroundGradColor { get; init; } = Palette.CoinTint;

    public SKColor RewardsBorderColor { get; init; } = Palette.DeepApricot;
    public SKColor RewardsBackgroundColor { get; init; } = Palette.Cream;
}
