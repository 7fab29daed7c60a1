using Wubbix.App;

namespace Wubbix.Ads;

/// <summary>How often ads may come: read anew at the start, on every return and whenever remote values have arrived.</summary>
public sealed partial class AdManager
{
    /// <summary>Hours after the first start for which a player counts as new.</summary>
    private const int NewUserHoursThreshold = 8;

    /// <summary>Minutes for which a new player sees no ad between two screens after the start.</summary>
    private const float InitialDelayOfNewUser = 20 / 60f;

    private int adRewardedPerPeriod = 20, adBannerMinHours;
    private float adRewardedPeriodMinutes = 20;
    private float adDelayMinutes, adDelayFromEndMinutes, adDelayAppOpenFromEndMinutes;

    private double HoursSinceFirstRun => (Clock.UtcNow - helper.FirstRunTime).TotalHours;
    private bool IsNewUser => HoursSinceFirstRun <= NewUserHoursThreshold;

    private void RemoteSettingsUpdated()
    {
        InitAds();
        helper.SendAnalyticsEvent("AdSettings", new()
        {
            ["AD_BANNER_MIN_HOURS"] = $"{adBannerMinHours}",
            ["AD_REWARDED_PER_PERIOD"] = $"{adRewardedPerPeriod}",
            ["AD_REWARDED_PERIOD_MINUTES"] = FormattableString.Invariant($"{adRewardedPeriodMinutes}"),
        });
    }

    private void InitAds()
    {
        adBannerMinHours = FirebaseHelper.GetInt("AdBannerMinHours", adBannerMinHours);
        adRewardedPerPeriod = FirebaseHelper.GetInt("AdRewardedPerPeriod", adRewardedPerPeriod);
        adRewardedPeriodMinutes = FirebaseHelper.GetFloat("AdRewardedPeriodMinutes", adRewardedPeriodMinutes);
        if (adRewardedPerPeriod == 0)
        {
            Log.Warning("AdRewardedPerPeriod can't be 0; changing to 1.");
            adRewardedPerPeriod = 1;
        }
        adDelayMinutes = ReadDelay("AdDelaySeconds", 50);
        adDelayFromEndMinutes = ReadDelay("AdDelayFromEndSeconds", 25);
        adDelayAppOpenFromEndMinutes = FirebaseHelper.GetFloat("AdDelayAppOpenFromEndSeconds", 0) / 60;
        helper.InitializeAds(IsNewUser);
    }

    /// <summary>In minutes. A list has a value for each day since the first start; its last one holds from then on.</summary>
    private float ReadDelay(string key, float defaultSeconds)
    {
        var days = GameUtils.SplitToFloats(FirebaseHelper.GetString(key + "_days", ""));
        return (days.Count > 0 ? GameUtils.GetClamped(days, (int)Math.Floor(HoursSinceFirstRun / 24)) : FirebaseHelper.GetFloat(key, defaultSeconds)) / 60;
    }
}
