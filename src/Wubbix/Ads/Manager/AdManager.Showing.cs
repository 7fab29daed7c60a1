namespace Wubbix.Ads;

/// <summary>From a feature's request to its answer. Whatever happens on the way, exactly one of its actions runs.</summary>
public sealed partial class AdManager
{
    /// <summary>Seconds of game time without films after one that failed.</summary>
    private const double BlockAfterFailure = 10;

    private const string RewardedCountKey = "UserRVCount";

    private AdFlow playingFlow;

    /// <summary>What the ad on the screen, or the last one, was shown for.</summary>
    public static AdFlow PlayingFlow => Instance.playingFlow;

    /// <summary>How many films the player has begun to watch.</summary>
    public static int UserRVCount
    {
        get => Stage.Current.Preferences.GetInt(RewardedCountKey);
        set => Stage.Current.Preferences.SetInt(RewardedCountKey, value);
    }

    /// <summary>Shows the ad now, or returns false and calls nobody.</summary>
    public static bool ShowIfAvailable(AdFlow flow, Action? onComplete = null, Action? onError = null, Action? onSkip = null)
    {
        if (Instance is not { isInitialized: true } ads) return false;
        if (ads.helper.GetAdType(flow) == AdType.Banner) return ads.TryShowBannerAd(flow);
        if (ads.GetNetworkIfAvailable(flow, performChanges: true, sendFailureEvents: true) is not { } network) return false;
        ads.FinalizeAdShow(flow, network, onComplete, onError, onSkip);
        return true;
    }

    /// <summary>
    /// Exactly one of the actions runs. Those left out fall back to <paramref name="onComplete"/>: whoever rewards the player passes all four.
    /// </summary>
    /// <param name="wait">For an ad that is still loading, as long as the remote values allow.</param>
    public static void TryShowAd(AdFlow flow, Action? onComplete = null, Action? onError = null, Action? onSkip = null, Action? onUnavailable = null, bool wait = true)
    {
        onUnavailable ??= onComplete;
        var ads = Instance;
        var type = ads.helper.GetAdType(flow);
        if (!ads.isInitialized) onUnavailable?.Invoke();
        else if (type == AdType.Banner) (ads.TryShowBannerAd(flow) ? onComplete : onUnavailable)?.Invoke();
        else if (onComplete is null) throw new ArgumentException($"onComplete must be defined for non-banner ad flows ({flow})");
        else
        {
            ads.networkStandard?.TryLoadByDemand(type);
            ads.Run(ads.GetNetworkIfAvailableAsync(flow, wait, network =>
            {
                if (network is null) onUnavailable?.Invoke();
                else ads.FinalizeAdShow(flow, network, onComplete, onError, onSkip);
            }));
        }
    }

    private void FinalizeAdShow(AdFlow flow, IAdNetwork network, Action? onComplete, Action? onError, Action? onSkip)
    {
        var type = helper.GetAdType(flow);
        if (type == AdType.Rewarded) UserRVCount++;
        isPlayingAd = true;
        playingFlow = flow;
        helper.SendToCrashAnalyticsLog($"About to show ad ~ {flow}");
        AppManager.Try(helper.DisableHeavyGraphics);
        double start = Clock.RealTime;
        // Whoever asked may have left the game open to fingers.
        helper.SetBusyPanel(true);
        helper.SetBusyPanelButtonAction(() => HandleBusyTapEvent(flow, network, start));
        string track = helper.CurrentMusicTrackId;
        AppManager.Try(() => helper.FadeMusicTrack(MusicManager.Silence));
        RememberStart(flow, type);

        bool isTold = false, hasEnded = false;
        try
        {
            network.Show(type, End, () => SendAdClick(flow, network));
            TellStart();
        }
        catch (Exception e)
        {
            helper.LogException($"{network.GetName()} can't show its ad; the game goes on.", e);
            End(AdResult.Failed);
        }

        // What is shown may be chosen only now, and may be over already.
        void TellStart()
        {
            if (!isTold) SendAdShow(flow, network);
            isTold = true;
        }

        void End(AdResult result)
        {
            if (hasEnded) return;
            var chosen = result switch
            {
                AdResult.Finished => onComplete,
                AdResult.Skipped => onSkip ?? onComplete,
                AdResult.Failed => onError ?? onComplete,
                _ => throw new ArgumentException($"ad result not mapped to any event: result={result}"),
            };
            hasEnded = true;
            TellStart();
            HandleAdResult(flow, network, track, result, chosen);
        }
    }

    private void HandleAdResult(AdFlow flow, IAdNetwork network, string track, AdResult result, Action? chosen)
    {
        var type = helper.GetAdType(flow);
        isPlayingAd = false;
        AppManager.Try(() => helper.FadeMusicTrack(track));
        helper.SetBusyPanelButtonAction(null);
        helper.SetBusyPanel(false);
        AppManager.Try(helper.EnableHeavyGraphics);
        RememberEnd(flow, type);
        SendAdDone(flow, network, result);
        if (result == AdResult.Finished) FilmsOfTheDay.Count(flow);
        if (chosen is not null) AppManager.Try(chosen, $"What follows the ad {flow}");
        if (result == AdResult.Failed) nextAllowedRewardedTime = Clock.Time + BlockAfterFailure;
        helper.PostAdHandler(type, network == networkSecondary, helper.IsFlowCrossPromo(flow), result);
    }

    /// <summary>A tap on the busy panel reaches it only when the ad is stuck: it is the player's way out.</summary>
    private void HandleBusyTapEvent(AdFlow flow, IAdNetwork network, double adPlayTime)
    {
        if (!isPlayingAd) return;
        helper.SetBusyPanelButtonAction(null);
        SendAdBusyTap(flow, network, adPlayTime);
        if (!FirebaseHelper.GetBool("AdBusyRelease", true)) return;
        network.ForceAdFinish(helper.GetAdType(flow));
        Clock.Scale = 1;
    }

    private void RememberStart(AdFlow flow, AdType type)
    {
        if (type == AdType.AppOpen || helper.IsFlowCrossPromo(flow)) return;
        var start = Clock.UtcNow.AddMinutes(CalculateDelayDelta(type, flow));
        if (lastAdTime < start) lastAdTime = start;
    }

    /// <summary>After a film the next ad between two screens may come sooner. In minutes.</summary>
    private float CalculateDelayDelta(AdType type, AdFlow flow)
    {
        if (type == AdType.Rewarded || helper.IsActingAsRewarded(flow)) return FirebaseHelper.GetFloat("AdDelayByRewarded", AdDelayByRewarded) / 60 - adDelayMinutes;
        return helper.IsFlowSecondary(flow) ? FirebaseHelper.GetFloat("AdDelayBySecondary", AdDelayBySecondary) / 60 - adDelayMinutes : 0;
    }

    private void RememberEnd(AdFlow flow, AdType type)
    {
        if (helper.IsFlowCrossPromo(flow)) return;
        var now = Clock.UtcNow;
        if (type == AdType.AppOpen)
        {
            lastAdAppOpenEndTime = now;
            return;
        }
        bool isSooner = type == AdType.Rewarded || helper.IsFlowSecondary(flow);
        var end = now.AddMinutes(isSooner ? FirebaseHelper.GetFloat("AdDelayFromEndByRewarded", AdDelayFromEndByRewarded) / 60 - adDelayFromEndMinutes : 0);
        if (lastAdEndTime < end) lastAdEndTime = end;
    }
}
