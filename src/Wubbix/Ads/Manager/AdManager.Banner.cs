namespace Wubbix.Ads;

/// <summary>
/// A banner is asked for once and then looked after: it gives way to popups, comes back, is replaced by a better one, and tells how much room
/// it takes.
/// </summary>
public sealed partial class AdManager
{
    private const int NoHeight = 0;

    private AdFlow bannerFlow;
    private bool isBannerRequested, isBannerBlockedByPopup;
    private IAdNetwork? activeBannerNet;
    private BannerPosition? bannerPosition;
    private int lastBannerHeight, maxBannerHeight, toldBannerHeight;

    /// <summary>In pixels of the screen, with some air; 0 while no banner is wanted.</summary>
    public static int BannerHeight => Exists ? Instance.MeasureBanner() : NoHeight;

    public static int BannerHeightTop => MeasureAt(BannerPosition.Top);
    public static int BannerHeightBottom => MeasureAt(BannerPosition.Bottom);

    /// <summary>The same for the whole run, so that nothing jumps when new remote values arrive.</summary>
    public static BannerPosition GetBannerPosition() => Instance.bannerPosition ??=
        FirebaseHelper.GetString("BannerPosition", "bottom").Equals("top", StringComparison.OrdinalIgnoreCase) ? BannerPosition.Top : BannerPosition.Bottom;

    /// <summary>Pixels that a banner takes of a screen on which none has been measured yet.</summary>
    public static int GetDefaultBannerHeight() => (int)Math.Ceiling(Math.Min(Stage.Current.Screen.Height * .09, Stage.Current.Screen.Width / 6.4));

    /// <summary>The banner fills the whole width.</summary>
    public static bool IsBannerAdaptive() => FirebaseHelper.GetInt("SmartBannerMode", 1) == 1;

    /// <summary>The game wants no banner any more.</summary>
    public static void Hide()
    {
        if (Instance is not { isInitialized: true } ads) return;
        ads.isBannerRequested = false;
        ads.UpdateBannerView(sendFailureEvents: false);
    }

    /// <summary>A popup covers the screen, or all have gone.</summary>
    public static void OnModalPanelShowing(bool isPanelActive)
    {
        if (Instance is not { isInitialized: true } ads) return;
        ads.isBannerBlockedByPopup = isPanelActive;
        ads.UpdateBannerView(sendFailureEvents: false);
    }

    /// <summary>The next frame looks after the banner.</summary>
    public static void ForceUpdateBannerView() => Instance.lastBannerUpdateTime = -100;

    private static int MeasureAt(BannerPosition position) => BannerHeight is > NoHeight and var height && GetBannerPosition() == position ? height : NoHeight;

    private IAdNetwork? GetBannerNet(bool isAdReadyRequired) => helper.SelectBannerNetwork(networkStandard, networkSecondary, isAdReadyRequired);

    private bool TryShowBannerAd(AdFlow flow)
    {
        // Without a net the wish stays: our other games may have a banner.
        if ((!DEBUG_ADS_FORCE_SHOW && HoursSinceFirstRun < AdBannerMinHours) || GetAdNotAllowedReason(flow) is not ("" or "no_internet"))
        {
            Hide();
            return false;
        }
        isBannerRequested = true;
        bannerFlow = flow;
        UpdateBannerView(sendFailureEvents: true);
        return true;
    }

    private void UpdateBannerView(bool sendFailureEvents)
    {
        if (!isBannerRequested || isBannerBlockedByPopup)
        {
            HideBanner();
            foreach (var network in networks) network.Hide(false);
        }
        else if (activeBannerNet is null) TryActivateBannerNetwork(sendFailureEvents);
        else if (activeBannerNet == networkCross && GetNetworkIfAvailable(bannerFlow, performChanges: false, sendFailureEvents: false) is { } other && other != networkCross)
        {
            HideBanner();
            TryActivateBannerNetwork(sendFailureEvents);
        }
        else if (!activeBannerNet.IsReady(AdType.Banner)) HideBanner();
    }

    private void TryActivateBannerNetwork(bool sendFailureEvents)
    {
        if (GetNetworkIfAvailable(bannerFlow, performChanges: false, sendFailureEvents) is not { } network) return;
        helper.SendToCrashAnalyticsLog("about to show banner.");
        activeBannerNet = network;
        network.Show(AdType.Banner, ForgetFailed, () => SendAdClick(bannerFlow, network));
        TellBannerHeight();

        void ForgetFailed(AdResult result)
        {
            if (result == AdResult.Failed && activeBannerNet == network) activeBannerNet = null;
        }
    }

    private void HideBanner()
    {
        if (activeBannerNet is { } network)
        {
            helper.SendToCrashAnalyticsLog("about to hide banner.");
            SendAdDone(bannerFlow, network, AdResult.Finished);
            network.Hide(true);
            activeBannerNet = null;
        }
        TellBannerHeight();
    }

    /// <summary>Everything that leaves room for the banner is laid out anew, so only when there is something to tell.</summary>
    private void TellBannerHeight()
    {
        int height = MeasureBanner();
        if (height == toldBannerHeight) return;
        toldBannerHeight = height;
        helper.OnBannerViewUpdate();
    }

    private int MeasureBanner()
    {
        if (!isBannerRequested || helper.IsNoAdsEnabled) return NoHeight;
        if (GetBannerNet(isAdReadyRequired: true) is { } network) AcceptBannerHeight(network.BannerHeight(), "Banner network returned 0 height");
        else if (lastBannerHeight == NoHeight)
        {
            Log.Warning("Unable to retrieve banner height");
            AcceptBannerHeight(GetDefaultBannerHeight(), "");
        }
        return helper.GetBannerHeightMargin() + (activeBannerNet?.BannerHeight() < 0 ? maxBannerHeight : lastBannerHeight);
    }

    private void AcceptBannerHeight(int height, string complaint)
    {
        if (height == NoHeight) Log.Error(complaint);
        if (height <= NoHeight) return;
        lastBannerHeight = height;
        maxBannerHeight = Math.Max(height, maxBannerHeight);
    }
}
