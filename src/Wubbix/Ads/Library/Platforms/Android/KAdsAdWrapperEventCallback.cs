/*
 * Unpacks the plugin's events by the position of their arguments and hands them to the library's
 * events. The format is always at 0; what follows depends on the method, so a failed load is dealt
 * with apart from the rest. A name that isn't known is logged and then dropped.
 */
namespace Wubbix.Ads.Platforms.Android;

/// <summary>Hears what the plugin tells of its ads, on any thread, and puts it into the library's words.</summary>
public sealed class KAdsAdWrapperEventCallback(Configurator library) : IJavaProxy
{
    public string JavaInterface => KAdsAndroidUtils.AdEventCallback;

    public void Invoke(string method, params object?[] arguments)
    {
        library.Debug.Log($"The ads plugin tells {method}: {string.Join(", ", arguments)}");
        // Needs a boxed int: null or a number of another type throws.
        var format = (AdFormat)(int)arguments[0]!;
        // A missing, null or non-text argument gives an empty text, so a shorter list of arguments
        // does no harm here.
        string Text(int index) => arguments.ElementAtOrDefault(index) as string ?? "";
        var events = library.Events;
        if (method == "onAdFailedToLoad")
        {
            // This event is shorter than the others, with its message at 2 instead of 6, so it has
            // to leave before the common reading below.
            events.OnAdFailedToLoad(format, new("", Text(1), library.MediatorName, "", "", ""), Text(2));
            return;
        }
        var info = new KAdsAdInfo(Text(1), Text(2), library.MediatorName, Text(3), Text(4), Text(5));
        switch (method)
        {
            case "onAdLoaded": events.OnAdLoaded(format, info); break;
            case "onAdShown": events.OnAdShown(format, info); break;
            case "onAdShowFailed": events.OnAdFailedToShow(format, info, Text(6)); break;
            case "onAdClicked": events.OnAdClicked(format, info); break;
            case "onAdDismissed": events.OnAdDismissed(format, info); break;
            case "onAdRewarded": events.OnAdRewarded(format, info); break;
            case "onAdExpanded": events.OnAdExpanded(format, info); break;
            case "onAdCollapsed": events.OnAdCollapsed(format, info); break;
            case "onAdImpressionRegistered":
                // The value at 7 must be a boxed double, while the text at 6 may be missing.
                events.OnAdImpressionRegistered(format, info, new((double)arguments[7]!, Text(6), info.AdUnitId, info.MediationName));
                break;
        }
    }
}
