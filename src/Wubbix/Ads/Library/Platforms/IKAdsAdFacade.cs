namespace Wubbix.Ads.Platforms;

/// <summary>Loads and shows the plugin's ads. Whoever is told no hears of nothing else.</summary>
public interface IKAdsAdFacade
{
    bool IsReady(AdFormat format);
    bool IsLoading(AdFormat format);
    bool IsShowing(AdFormat format);

    /// <summary>In US dollars; 0 or less when unknown.</summary>
    double GetBestAdValue(AdFormat format);

    bool LoadAd(AdFormat format);

    /// <param name="entryPointId">What the ad is shown for.</param>
    bool ShowAd(AdFormat format, string entryPointId, IReadOnlyDictionary<string, string> rewardToken);

    bool ShowBanner(AdFormat format, string entryPointId, BannerLayout layout);
    bool HideBanner(AdFormat format);
    bool IsHidden(AdFormat format);
    bool RemoveBanner(AdFormat format);
    void Release(AdFormat format);
}
