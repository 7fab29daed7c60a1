/*
 * Answers each question about ads with no and does nothing when told to release them. Since no
 * load or show is ever accepted, callers have no event to wait for. The best value of 0 means
 * unknown, not a free ad.
 */
namespace Wubbix.Ads.Platforms.Editor;

public sealed class KAdsAdFacade : IKAdsAdFacade
{
    public bool IsReady(AdFormat format) => false;
    public bool IsLoading(AdFormat format) => false;
    public bool IsShowing(AdFormat format) => false;
    public double GetBestAdValue(AdFormat format) => 0;
    public bool LoadAd(AdFormat format) => false;
    public bool ShowAd(AdFormat format, string entryPointId, IReadOnlyDictionary<string, string> rewardToken) => false;
    public bool ShowBanner(AdFormat format, string entryPointId, BannerLayout layout) => false;
    public bool HideBanner(AdFormat format) => false;
    public bool IsHidden(AdFormat format) => false;
    public bool RemoveBanner(AdFormat format) => false;
    public void Release(AdFormat format) { }
}
