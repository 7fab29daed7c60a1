/*
 * Turns questions and orders about ads into static calls of the plugin's class for managing ads.
 * The constructor registers the listener for events, so a result that comes later arrives there
 * and not through this class. Formats travel as their numbers, and a failed call falls back to
 * null, which reads as no or as 0.
 */
using Wubbix.Services;

namespace Wubbix.Ads.Platforms.Android;

public sealed class KAdsAdFacade : IKAdsAdFacade
{
    private readonly IJavaBridge bridge;

    public KAdsAdFacade(IJavaBridge bridge, KAdsAdWrapperEventCallback listener)
    {
        // Must come before the call below, which already goes through this field.
        this.bridge = bridge;
        Call("setAdEventListener", listener);
    }

    public bool IsReady(AdFormat format) => Ask("isReady", format);
    public bool IsLoading(AdFormat format) => Ask("isLoading", format);
    public bool IsShowing(AdFormat format) => Ask("isShowing", format);
    public bool IsHidden(AdFormat format) => Ask("isHidden", format);
    public bool LoadAd(AdFormat format) => Ask("loadAd", format);
    public bool HideBanner(AdFormat format) => Ask("hideBanner", format);
    public bool RemoveBanner(AdFormat format) => Ask("removeBanner", format);
    public void Release(AdFormat format) => Call("release", (int)format);
    /// <summary>
    /// Only a boxed double is taken; null or a number of another type gives 0, which stands for an
    /// unknown value.
    /// </summary>
    public double GetBestAdValue(AdFormat format) => Call("getBestAdValue", (int)format) as double? ?? 0;

    /// <summary>
    /// An empty token goes as null, but still takes its place in the arguments.
    /// </summary>
    public bool ShowAd(AdFormat format, string entryPointId, IReadOnlyDictionary<string, string> rewardToken) =>
        Call("showAd", (int)format, entryPointId, KAdsAndroidUtils.ConvertDictionaryToHashMap(rewardToken)) is true;

    public bool ShowBanner(AdFormat format, string entryPointId, BannerLayout layout) =>
        Call("showBanner", (int)format, entryPointId, (int)layout.Position, layout.MaxWidth, layout.MaxHeight) is true;

    private bool Ask(string method, AdFormat format) => Call(method, (int)format) is true;

    private object? Call(string method, params object?[] arguments) =>
        OutsideCall.Try<object?>("The ads plugin", fallback: null, () => bridge.Call(KAdsAndroidUtils.AdsManagementWrapper, method, arguments));
}
