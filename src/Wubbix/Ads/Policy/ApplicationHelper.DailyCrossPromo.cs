using System.Globalization;
using Wubbix.Slime;

namespace Wubbix.Ads;

/// <summary>An older rule for how often our other games may be offered: by the day instead of by the occasion.</summary>
public partial class ApplicationHelper
{
    private const string LastDayKey = "LastCrossPromoDate", DailyCounterKey = "DailyCrossPromoCounter";

    /// <summary>Slimes that a player has made before other games may interest them.</summary>
    private const int FewestSlimes = 2;

    /// <summary>Hours after the first start; negative for never.</summary>
    public float CrossPromoHoursDelay { get; init; } = -1;
    public int CrossPromoDailyLimit { get; init; }

    /// <returns>Empty when they may be offered now.</returns>
    public string GetNotAllowedCrossPromoReason()
    {
        ResetDailyCrossPromoCounter();
        if (CrossPromoHoursDelay < 0) return "cross_promo_not_enabled";
        if (SlimeCreator.GetCompletedCreationCount() < FewestSlimes) return "min_2_DIY_for_cross";
        if (Stage.Preferences.GetInt(DailyCounterKey) >= CrossPromoDailyLimit) return "cross_promo_daily_limit_reached";
        return (Clock.UtcNow - FirstRunTime).TotalHours < CrossPromoHoursDelay ? "cross_promo_delay" : "";
    }

    private void ResetDailyCrossPromoCounter()
    {
        string today = Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (Stage.Preferences.GetText(LastDayKey) == today) return;
        Stage.Preferences.SetText(LastDayKey, today);
        Stage.Preferences.SetInt(DailyCounterKey, 0);
    }
}
