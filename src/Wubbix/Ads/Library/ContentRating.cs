namespace Wubbix.Ads;

/// <summary>The most that an ad may show; the plugin's numbers.</summary>
public enum ContentRating
{
    G = 0,
    PG = 1,
    T = 2,
    MA = 3,
}
