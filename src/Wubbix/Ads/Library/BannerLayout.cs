namespace Wubbix.Ads;

/// <param name="Position">The plugin's number; 5 is in the middle of the lower edge, 1 of the upper one.</param>
/// <param name="MaxWidth">0 for as much as there is.</param>
public sealed record BannerLayout(int Position = BannerLayout.BottomCenter, float MaxWidth = 0, float MaxHeight = 0)
{
    public const int TopCenter = 1, BottomCenter = 5;
}
