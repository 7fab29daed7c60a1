namespace Wubbix.Ads;

/// <param name="MaxWidth">0 for as much as there is.</param>
public sealed record BannerLayout(BannerLayout.Place Position = BannerLayout.Place.BottomCenter, float MaxWidth = 0, float MaxHeight = 0)
{
    /// <summary>The plugin's numbers.</summary>
    public enum Place
    {
        TopLeft = 0,
        TopCenter = 1,
        TopRight = 2,
        Centered = 3,
        BottomLeft = 4,
        BottomCenter = 5,
        BottomRight = 6,
    }
}
