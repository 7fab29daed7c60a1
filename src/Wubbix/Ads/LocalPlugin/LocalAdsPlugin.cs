/*
 * Plays the ads plugin inside the game, behind the same calls by name. Call sorts them out:
 * starting and registering first, then the orders for one format, which read and change that
 * format's Ad. The return value says only whether an order was accepted; what comes of it is
 * posted through Answer and told to the listener by Tell. Loading must come before showing, and
 * the phase enforces that.
 */
using Wubbix.Ads.Platforms.Android;
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>
/// Stands in for the ads plugin as long as no ad network is connected. It has the plugin's methods, and answers as it does: never before the call
/// has returned. Its ads say what they are, earn nothing and need no net.
/// </summary>
public sealed class LocalAdsPlugin : LocalService, IJavaBridge
{
    /// <summary>
    /// An ad goes from Empty through Loading and Ready to Showing, and back to Empty when it ends
    /// or fails. A banner can also go between Showing and Hidden without a new load.
    /// </summary>
    private enum Phase
    {
        /// <summary>
        /// Comes first, so a new Ad starts here.
        /// </summary>
        Empty,
        Loading,
        Ready,
        Showing,
        Hidden,
    }

    private sealed class Ad
    {
        public Phase Phase;
        public string RequestId = "", EntryPoint = "";
    }

    /// <summary>How long a film lasts.</summary>
    private const float RewardSeconds = 5;

    private readonly Dictionary<AdFormat, Ad> ads = Enum.GetValues<AdFormat>().ToDictionary(static format => format, static _ => new Ad());
    private IJavaProxy? listener;
    /// <summary>
    /// Counted across all formats, so two formats never share a request's name: the first load is
    /// local-1, the next local-2.
    /// </summary>
    private int requests;
    private bool isInitialized;

    public object? Call(string javaClass, string method, params object?[] arguments)
    {
        // These go by the method's name alone. They must come before the format is read, because
        // their first argument, if any, is a proxy and not a number.
        switch (method)
        {
            case "isInitialized": return isInitialized;
            case "showMediationDebugger":
                DebugUI.SetTestSuiteMode(true);
                return null;
            case "startMediation": return Start((IJavaProxy)arguments[0]!);
            case "setAdEventListener":
                listener = (IJavaProxy)arguments[0]!;
                return null;
        }
        // Settings such as setUserId end here with null; their first argument is no format, and
        // the cast below would throw.
        if (javaClass != KAdsAndroidUtils.AdsManagementWrapper) return null;
        var format = (AdFormat)(int)arguments[0]!;
        var ad = ads[format];
        // When told never to answer, isReady stays false even after the ad has reached Ready.
        return method switch
        {
            "isReady" => ad.Phase == Phase.Ready && Trouble != Trouble.NeverAnswers,
            "isLoading" => ad.Phase == Phase.Loading,
            "isShowing" => ad.Phase == Phase.Showing,
            "isHidden" => ad.Phase == Phase.Hidden,
            "getBestAdValue" => 0.0,
            "loadAd" => Load(format, ad),
            "showAd" => ShowAd(format, ad, (string)arguments[1]!),
            "showBanner" => ShowBanner(ad, (string)arguments[1]!),
            "hideBanner" => HideBanner(ad),
            "removeBanner" or "release" => Release(ad),
            _ => null,
        };
    }

    private bool Start(IJavaProxy callback)
    {
        Answer(() =>
        {
            // Set before the callback, so that whoever asks from within it already gets a yes.
            isInitialized = true;
            callback.Invoke("onInitialisationCompleted");
        });
        return true;
    }

    private bool Load(AdFormat format, Ad ad)
    {
        // A banner that is there stays until it is hidden.
        if (ad.Phase == Phase.Showing) return false;
        // A loaded or hidden ad is given up for the new one, and the entry point is cleared until
        // the next show.
        ad.Phase = Phase.Loading;
        (ad.RequestId, ad.EntryPoint) = ($"local-{++requests}", "");
        Answer(() =>
        {
            // Ready before the listener hears of it, so that it can show the ad straight from the
            // event.
            ad.Phase = Phase.Ready;
            Tell("onAdLoaded", format, ad);
        });
        return true;
    }

    private bool ShowAd(AdFormat format, Ad ad, string entryPoint)
    {
        if (ad.Phase != Phase.Ready) return false;
        ad.EntryPoint = entryPoint;
        // Still returns true: the order was accepted, and the failure follows as an event.
        if (Trouble == Trouble.Fails)
        {
            Fail(format, ad);
            return true;
        }
        // Changed at once and not in the answer, so a second show or a load in the meantime is
        // refused.
        ad.Phase = Phase.Showing;
        Answer(() => Tell("onAdShown", format, ad));
        if (format == AdFormat.RewardedVideos) DebugUI.ShowDummyAd(Info(AdType.Rewarded), () => EndFilm(isWatched: true), () => EndFilm(isWatched: false), () => Fail(format, ad), RewardSeconds);
        else DebugUI.ShowDummyAd(Info(AdType.Interstitial), () => End(format, ad), onFail: () => Fail(format, ad));
        return true;

        void EndFilm(bool isWatched)
        {
            // The reward is posted ahead of the dismissal that End posts; a film broken off brings
            // only the dismissal.
            if (isWatched) Answer(() => Tell("onAdRewarded", format, ad));
            End(format, ad);
        }
    }

    private bool ShowBanner(Ad ad, string entryPoint)
    {
        if (ad.Phase is not (Phase.Ready or Phase.Hidden)) return false;
        ad.EntryPoint = entryPoint;
        ad.Phase = Phase.Showing;
        DebugUI.SetDummyBannerVisibility(true, static () => CorvaneAds.MeasureBanner(Stage.Current.Screen));
        Answer(() => Tell("onAdShown", AdFormat.Banners, ad));
        return true;
    }

    private bool HideBanner(Ad ad)
    {
        if (ad.Phase != Phase.Showing) return false;
        ad.Phase = Phase.Hidden;
        DebugUI.SetDummyBannerVisibility(false);
        return true;
    }

    private bool Release(Ad ad)
    {
        // Hiding must come before Empty, since HideBanner acts only on a banner that is showing
        // and would otherwise leave the strip on the screen.
        if (ad == ads[AdFormat.Banners]) HideBanner(ad);
        ad.Phase = Phase.Empty;
        return true;
    }

    private static AdManagerDebugUI DebugUI => AdManager.Instance.DebugUI;

    /// <summary>Only for those who test the ads.</summary>
    private static string? Info(AdType type) => AdManager.DEBUG_ADS_FORCE_SHOW ? $"{type}: {AdManager.PlayingFlow}" : null;

    /// <summary>
    /// The ad is emptied before the listener is told, because Load refuses while an ad is showing:
    /// a listener may thus load the next one from within the dismissal.
    /// </summary>
    private void End(AdFormat format, Ad ad) => Answer(() =>
    {
        ad.Phase = Phase.Empty;
        Tell("onAdDismissed", format, ad);
    });

    private void Fail(AdFormat format, Ad ad) => Answer(() =>
    {
        ad.Phase = Phase.Empty;
        Tell("onAdShowFailed", format, ad, "The test ad was told to fail.");
    });

    /// <summary>
    /// The order has to match what KAdsAdWrapperEventCallback reads: format at 0, request at 2,
    /// entry point at 5, and extras from 6, where a failed show has its message. Before a listener
    /// is set, events are lost.
    /// </summary>
    private void Tell(string method, AdFormat format, Ad ad, params object?[] more) =>
        listener?.Invoke(method, [(int)format, "local", ad.RequestId, "Local", "local", ad.EntryPoint, .. more]);

    private static void Answer(Action answer) => MainThreadDispatcher.RunOnMainThread(answer);
}
