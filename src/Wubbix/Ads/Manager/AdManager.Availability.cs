namespace Wubbix.Ads;

/// <summary>Which network may show an ad for an occasion now.</summary>
public sealed partial class AdManager
{
    /// <summary>Seconds of real time; more would keep the player waiting.</summary>
    private const float LongestLoadWait = 12;

    /// <summary>Asks without spending anything: for buttons that offer a film.</summary>
    public static bool IsAvailable(AdFlow flow, bool sendFailureAnalytics = false) =>
        Instance is { isInitialized: true } ads && ads.GetNetworkIfAvailable(flow, performChanges: false, sendFailureAnalytics) is not null;

    /// <param name="performChanges">The ad will be shown: countdowns and the supply of films are spent.</param>
    private IAdNetwork? GetNetworkIfAvailable(AdFlow flow, bool performChanges, bool sendFailureEvents)
    {
        string reason = GetAdNotAllowedReason(flow);
        return ValidateReadyNet(flow, reason == "" ? GetReadyNetwork(flow) : null, reason, performChanges, sendFailureEvents);
    }

    private IAdNetwork? GetReadyNetwork(AdFlow flow)
    {
        var type = helper.GetAdType(flow);
        if (type == AdType.Banner) return GetBannerNet(isAdReadyRequired: true);
        if (isPlayingAd) return null;
        if (helper.IsFlowRequestCrossPromo(flow)) return networkRequestCross;
        var network = helper.IsFlowSecondary(flow) ? networkSecondary : helper.IsFlowCrossPromo(flow) ? networkCross : networkStandard;
        return network?.IsReady(type) == true ? network : null;
    }

    /// <summary>The last word: the occasion's own countdown, and who may stand in.</summary>
    /// <param name="reason">Why there may be no ad; empty for none.</param>
    private IAdNetwork? ValidateReadyNet(AdFlow flow, IAdNetwork? readyNet, string reason, bool performChanges, bool sendFailureEvents)
    {
        if (readyNet is null && reason == "" && sendFailureEvents) SendAdNotReady(flow);
        string countdownReason = RequestAdByFlowAndType(flow, performChanges, readyNet);
        if (readyNet is null && countdownReason == "" && GetCrossPromotionStandIn(flow, reason) is { } standIn)
        {
            return helper.GetAdType(flow) == AdType.Interstitial
                ? GetNetworkIfAvailable(standIn, performChanges, sendFailureEvents)
                : networkCross?.IsReady(AdType.Banner) == true ? networkCross : null;
        }

        string refusal = reason != "" ? reason : countdownReason;
        if (refusal == "") return readyNet;
        var backup = helper.GetBackupFlow(flow, refusal);
        if (backup != flow) return GetNetworkIfAvailable(backup, performChanges, sendFailureEvents);
        if (sendFailureEvents) SendAdNotAllowed(flow, refusal);
        return null;
    }

    /// <summary>Our other games may fill the gap when there is no net, or, if the remote value says so, just no ad.</summary>
    private AdFlow? GetCrossPromotionStandIn(AdFlow flow, string reason)
    {
        var type = helper.GetAdType(flow);
        if (helper.GetCrossPromoAlternativeFlow(type) is not { } standIn || helper.IsFlowCrossPromo(flow)) return null;
        if (type == AdType.Interstitial && helper.IsFlowSecondary(flow)) return null;
        int mode = FirebaseHelper.GetInt(type == AdType.Banner ? "CrossPromoBannerBackupMode" : "CrossPromoBackupMode", 1);
        return (mode >= 1 && reason == "no_internet") || (mode >= 2 && reason == "") ? standIn : null;
    }

    /// <summary>Waits a moment for an ad that is still loading.</summary>
    private IEnumerator<Wait> GetNetworkIfAvailableAsync(AdFlow flow, bool wait, Action<IAdNetwork?> found)
    {
        string reason = GetAdNotAllowedReason(flow);
        var network = reason == "" ? GetReadyNetwork(flow) : null;
        if (reason == "" && network is null && wait && MayWaitFor(flow))
        {
            double start = Clock.RealTime;
            float limit = ReadLoadWait(helper.GetAdType(flow));
            while (network is null && Clock.RealTime - start < limit)
            {
                yield return Wait.Frame;
                network = GetReadyNetwork(flow);
            }
            if (network is not null) SendAdLoadedAfterWait(flow, Clock.RealTime - start);
        }
        found(ValidateReadyNet(flow, network, reason, performChanges: true, sendFailureEvents: true));
    }

    private bool MayWaitFor(AdFlow flow) =>
        !helper.IsFlowSecondary(flow) && !helper.IsFlowCrossPromo(flow) && RequestAdByFlowAndType(flow, performChanges: false, readyNet: null) == "";

    private static float ReadLoadWait(AdType type)
    {
        float seconds = FirebaseHelper.GetFloat($"AdLoadWait{type}", 0);
        if (seconds <= LongestLoadWait) return seconds;
        Log.Error($"Invalid remote config delay value: {seconds}. Setting to 0.");
        return 0;
    }
}
