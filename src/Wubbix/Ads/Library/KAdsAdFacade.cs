/*
 * Speaks to the plugin's Java side in both directions. Outgoing calls pass through Call, with
 * formats and positions sent as their enum numbers, and a result of the wrong type counts as a
 * refusal or an unknown value. Incoming events arrive at Invoke as a method name with positional
 * arguments, from which it builds the ad's info and calls the handler of that format.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Loads and shows the plugin's ads, and passes their events on to whoever handles their format.</summary>
public sealed class KAdsAdFacade : IJavaProxy
{
    private readonly IJavaBridge bridge;
    private readonly EventReport report;
    /// <summary>
    /// Asked again for each event, so handlers made or removed after construction are respected.
    /// </summary>
    private readonly Func<AdFormat, KAdsAdHandler?> findHandler;

    public KAdsAdFacade(IJavaBridge bridge, EventReport report, Func<AdFormat, KAdsAdHandler?> findHandler)
    {
        (this.bridge, this.report, this.findHandler) = (bridge, report, findHandler);
        // Comes after the fields are set, because the plugin may call Invoke as soon as it knows
        // the listener, and Invoke needs them.
        Call("setAdEventListener", this);
    }

    /// <summary>Every event of the plugin is written into the log.</summary>
    public bool IsLoggingEnabled { get; set; }

    public string JavaInterface => KAdsAndroidUtils.AdEventCallback;

    public bool IsReady(AdFormat format) => Ask("isReady", format);
    public bool IsLoading(AdFormat format) => Ask("isLoading", format);
    public bool IsShowing(AdFormat format) => Ask("isShowing", format);
    public bool IsHidden(AdFormat format) => Ask("isHidden", format);
    public bool LoadAd(AdFormat format) => Ask("loadAd", format);
    public bool HideBanner(AdFormat format) => Ask("hideBanner", format);
    public bool RemoveBanner(AdFormat format) => Ask("removeBanner", format);
    public void Release(AdFormat format) => Call("release", (int)format);

    /// <summary>In US dollars; 0 or less when unknown.</summary>
    public double GetBestAdValue(AdFormat format) => Call("getBestAdValue", (int)format) as double? ?? 0;

    public bool ShowAd(AdFormat format, ShowParams how) =>
        Call("showAd", (int)format, how.EntryPoint, KAdsAndroidUtils.ConvertDictionaryToHashMap(how.RewardToken)) is true;

    public bool ShowBanner(AdFormat format, ShowParams how)
    {
        // Without a layout the banner goes to BottomCenter, sent as 5, with 0 for both maximum
        // sizes.
        var layout = how.Layout ?? new();
        return Call("showBanner", (int)format, how.EntryPoint, (int)layout.Position, layout.MaxWidth, layout.MaxHeight) is true;
    }

    public void Invoke(string method, params object?[] arguments)
    {
        // The first argument must be a boxed int, such as 2 for Interstitials; null or another
        // type throws here.
        var format = (AdFormat)(int)arguments[0]!;
        if (IsLoggingEnabled) Log.Message($"The ads plugin tells {method}: {format}, {string.Join(", ", arguments.Skip(1))}");
        if (findHandler(format) is not { } handler)
        {
            Log.Error($"The plugin's {method} finds no handler for {format}.");
            return;
        }
        // An index past the end, a null or a value that isn't a string gives "", so short argument
        // lists don't throw here.
        string Text(int index) => arguments.ElementAtOrDefault(index) as string ?? "";
        // Handled apart because its arguments are laid out differently: the request id is at 1 and
        // the error at 2, where the other events have the ad unit and the request id.
        if (method == "onAdFailedToLoad")
        {
            handler.OnAdLoaded(new("", Text(1), report.Mediator, "", "", ""), false, Text(2));
            return;
        }
        // The plugin doesn't send the mediation's name; it is taken from the report, which
        // StartKAds fills.
        var info = new KAdsAdInfo(Text(1), Text(2), report.Mediator, Text(3), Text(4), Text(5));
        switch (method)
        {
            case "onAdLoaded": handler.OnAdLoaded(info, true, ""); break;
            case "onAdShown": handler.OnAdShown(info, true, ""); break;
            case "onAdShowFailed": handler.OnAdShown(info, false, Text(6)); break;
            case "onAdClicked": handler.OnAdClicked(info); break;
            case "onAdDismissed": handler.OnAdDismissed(info); break;
            case "onAdRewarded": handler.OnAdRewarded(info); break;
            case "onAdExpanded": handler.OnAdExpanded(info); break;
            case "onAdCollapsed": handler.OnAdCollapsed(info); break;
            // Index 6 holds the currency here, but the error for onAdShowFailed. The amount at 7
            // must be a boxed double, or the cast throws.
            case "onAdImpressionRegistered": handler.OnAdImpressionRegistered(info, new((double)arguments[7]!, Text(6), info.AdUnitId, info.MediationName)); break;
        }
    }

    /// <summary>
    /// Only a boxed true counts, so the null fallback of Call reads as false.
    /// </summary>
    private bool Ask(string method, AdFormat format) => Call(method, (int)format) is true;

    private object? Call(string method, params object?[] arguments) =>
        OutsideCall.Try<object?>("The ads plugin", fallback: null, () => bridge.Call(KAdsAndroidUtils.AdsManagementWrapper, method, arguments));
}
