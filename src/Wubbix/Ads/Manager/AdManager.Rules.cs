using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Why an ad may not be shown now. The reasons are short texts, empty for none; they end up in the analytics.</summary>
public sealed partial class AdManager
{
    private const string LastRewardedKey = "AdRewardedLastTime";

    /// <summary>UTC. When the last ad began and when it ended, moved on or back by the pacing of its kind.</summary>
    private DateTime lastAdTime, lastAdEndTime, lastAdAppOpenEndTime;

    /// <summary>Seconds of game time.</summary>
    private double nextAllowedRewardedTime;

    /// <summary>The log knows of it already.</summary>
    private DateTime? timeTravel;

    private void StartPacing()
    {
        var now = Clock.UtcNow;
        lastAdTime = now.AddMinutes((IsNewUser ? AdInitialDelayMinutes : 0) - adDelayMinutes);
        lastAdEndTime = lastAdAppOpenEndTime = now.AddMinutes(-100);
    }

    private string GetAdNotAllowedReason(AdFlow flow)
    {
        if (DEBUG_ADS_FORCE_SHOW) return "";
        if (helper.GetAdNotAllowedReason(flow) is { Length: > 0 } reason) return reason;
        var type = helper.GetAdType(flow);
        string connectivity = helper.GetCrossPromoAlternativeFlow(type) == flow || IsInternetReachable() ? "" : "no_internet";
        if (type is AdType.Rewarded or AdType.Banner) return connectivity;
        if (type == AdType.AppOpen && isPlayingAd) return "playing_ad";
        if (helper.IsFlowCrossPromo(flow)) return GetCrossPromoReason(type) is { Length: > 0 } refusal ? refusal : connectivity;
        return GetPacingReason(type) is { Length: > 0 } pacing ? pacing : connectivity;
    }

    private string GetPacingReason(AdType type)
    {
        var now = Clock.UtcNow;
        if (type != AdType.AppOpen && (now - lastAdTime).TotalMinutes < adDelayMinutes) return "limit_interstitial";
        if ((now - lastAdEndTime).TotalMinutes < adDelayFromEndMinutes) return "limit_interstitial_end";
        return (now - lastAdAppOpenEndTime).TotalMinutes < adDelayAppOpenFromEndMinutes ? "limit_appopen_end" : "";
    }

    private string GetCrossPromoReason(AdType type)
    {
        const float tolerance = .02f;
        var now = Clock.UtcNow;
        float delay = FirebaseHelper.GetFloat($"CrossPromo{type}MinutesDelay", 0) - tolerance;
        if (now <= helper.GetCrossPromoReleventStartTime().AddMinutes(delay)) return $"{type}_CrossPromo_delay";

        int limit = FirebaseHelper.GetInt($"CrossPromo{type}DailyLimit", -1);
        if (limit < 0) return "";
        string dayKey = $"last{type}CrossPromoDate", countKey = $"D{type}CrossPromoCounter";
        if (GameUtils.GetPastDate(dayKey, DateTime.MinValue).Date < now.Date)
        {
            GameUtils.SetPrefsDate(dayKey, now.Date);
            Stage.Preferences.SetInt(countKey, 0);
        }
        return Stage.Preferences.GetInt(countKey) >= limit ? $"{type}_CrossPromo_daily_limit" : "";
    }

    private string RequestAdByFlowAndType(AdFlow flow, bool performChanges, IAdNetwork? readyNet)
    {
        string reason = helper.RequestAdByFlow(flow, performChanges, readyNet);
        return reason == "" && helper.GetAdType(flow) == AdType.Rewarded ? RequestAdRewarded(performChanges, readyNet) : reason;
    }

    /// <summary>A period's worth of films in a row, then one for each part of the period that passes.</summary>
    private string RequestAdRewarded(bool modifyCounters, IAdNetwork? readyNet)
    {
        if (readyNet is null || DEBUG_ADS_FORCE_SHOW) return "";
        if (Clock.Time < nextAllowedRewardedTime) return "limit_rewarded";
        var now = Clock.UtcNow;
        var earliest = now.AddMinutes(-AdRewardedPeriodMinutes);
        var last = GameUtils.GetPrefsDate(LastRewardedKey, earliest);
        if (last > now) TellOfTimeTravel(last, now);
        if (last > now || last < earliest) last = earliest;
        var slot = TimeSpan.FromMinutes(AdRewardedPeriodMinutes / AdRewardedPerPeriod);
        if (now - last <= slot) return "limit_rewarded";
        if (modifyCounters) GameUtils.SetPrefsDate(LastRewardedKey, last + slot);
        return "";
    }

    /// <summary>Buttons ask every second whether there are films; it is told once.</summary>
    private void TellOfTimeTravel(DateTime last, DateTime now)
    {
        if (last == timeTravel) return;
        timeTravel = last;
        Log.Warning($"Time travel detected: lastRewarded = {last:O} > now = {now:O}");
    }

    /// <summary>For ads that are on this machine, only a test can take the net away.</summary>
    public static bool IsInternetReachable()
    {
        var outside = OutsideServices.Current;
        bool asksDevice = Instance.networkStandard is { NeedsInternet: true };
        return !DEBUG_ADS_NO_INTERNET && (asksDevice ? outside.InternetReachability : outside.ForcedReachability) != NetworkReachability.NotReachable;
    }
}
