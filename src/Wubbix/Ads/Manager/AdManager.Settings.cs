namespace Wubbix.Ads;

/// <summary>How often ads may come: read anew at the start, on every return and whenever remote values have arrived.</summary>
public sealed partial class AdManager
{
    private float adDelayMinutes, adDelayFromEndMinutes, adDelayAppOpenFromEndMinutes;

    /// <summary>Hours after the first start for which a player counts as new.</summary>
    public int NewUserHoursThreshold { get; init; } = 8;

    /// <summary>Minutes for which a new player sees no ad between two screens after the start.</summary>
    public float AdInitialDelayMinutes { get; init; } = 20 / 60f;

    /// <summary>Seconds from the start of an ad between two screens to that of the next one, and from its end.</summary>
    public float AdDelaySeconds { get; init; } = 50;
    public float AdDelayFromEndSeconds { get; init; } = 25;

    /// <summary>The same after a film that the player has chosen, in seconds.</summary>
    public float AdDelayByRewarded { get; init; } = 20;
    public float AdDelayFromEndByRewarded { get; init; }

    /// <summary>Seconds from an ad of the secondary network to the next one.</summary>
    public float AdDelayBySecondary { get; init; } = 5;

    /// <summary>How many films there are in a period of so many minutes.</summary>
    public int AdRewardedPerPeriod { get; private set; } = 20;
    public float AdRewardedPeriodMinutes { get; private set; } = 20;

    /// <summary>No banner for so long after the first start.</summary>
    public int AdBannerMinHours { get; private set; }

    private double HoursSinceFirstRun => (Clock.UtcNow - helper.FirstRunTime).TotalHours;
    private bool IsNewUser => HoursSinceFirstRun <= NewUserHoursThreshold;

    private void RemoteSettingsUpdated()
    {
        InitAds();
        helper.SendAnalyticsEvent("AdSettings", new()
        {
            ["AD_BANNER_MIN_HOURS"] = $"{AdBannerMinHours}",
            ["AD_REWARDED_PER_PERIOD"] = $"{AdRewardedPerPeriod}",
            ["AD_REWARDED_PERIOD_MINUTES"] = FormattableString.Invariant($"{AdRewardedPeriodMinutes}"),
        });
    }

    private void InitAds()
    {
        AdBannerMinHours = FirebaseHelper.GetInt("AdBannerMinHours", AdBannerMinHours);
        AdRewardedPerPeriod = FirebaseHelper.GetInt("AdRewardedPerPeriod", AdRewardedPerPeriod);
        AdRewardedPeriodMinutes = FirebaseHelper.GetFloat("AdRewardedPeriodMinutes", AdRewardedPeriodMinutes);
        if (AdRewardedPerPeriod == 0)
        {
            Log.Warning("AdRewardedPerPeriod can't be 0; changing to 1.");
            AdRewardedPerPeriod = 1;
        }
        adDelayMinutes = ReadDelay("AdDelaySeconds", AdDelaySeconds);
        adDelayFromEndMinutes = ReadDelay("AdDelayFromEndSeconds", AdDelayFromEndSeconds);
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
