namespace Wubbix.Ads;

/// <summary>
/// Each occasion counts its requests down and shows an ad at 1. Then it starts again at its remote cap; without one it stays silent until the
/// player has been away for a while.
/// </summary>
public partial class ApplicationHelper
{
    private const string CounterReason = "counter_";

    /// <summary>The caps of the occasions that are made ready by themselves.</summary>
    public static readonly IReadOnlyDictionary<AdFlow, int> FlowToMaxDef = new Dictionary<AdFlow, int>
    {
        [AdFlow.GameDone] = 3, [AdFlow.GameDoneBackup] = 0, [AdFlow.GameRound] = 2, [AdFlow.GameRoundBackup] = 0,
        [AdFlow.TabChange] = 6, [AdFlow.TabChangeBackup] = 0, [AdFlow.CloseRoom] = 3, [AdFlow.CloseRoomBackup] = 0,
        [AdFlow.DailyReward] = 0, [AdFlow.DailyRewardBackup] = 0, [AdFlow.Rhythm] = 1, [AdFlow.RhythmBackup] = 0,
        [AdFlow.VoiceRepeat] = 1, [AdFlow.VoiceRepeatBackup] = 0, [AdFlow.ClosePhoto] = 1, [AdFlow.ClosePhotoBackup] = 0,
        [AdFlow.CrossPromoAltInterstitial] = 2, [AdFlow.AppOpen] = 1, [AdFlow.DailyEmotions] = 1,
    };

    /// <summary>No ad comes between two screens yet.</summary>
    public static bool IsNewPlayer => UserEngagement.Total < 60 * FirebaseHelper.GetFloat("AdFreeMinutes", 0);

    public override string GetAdNotAllowedReason(AdFlow flow)
    {
        // The first reason that holds is returned. This one is asked before the kind of ad is
        // known, so it refuses films and banners too.
        if (IsNoAdsEnabled) return "no_ads";
        if (FilmsOfTheDay.AreOver(flow)) return "limit_day";
        return GetAdType(flow) switch
        {
            AdType.Banner when !UserData.OnBoardingDone => "banner_onboard",
            AdType.Interstitial or AdType.AppOpen when IsNewPlayer => "new_player",
            _ => "",
        };
    }

    public override string RequestAdByFlow(AdFlow flow, bool performChanges, IAdNetwork? readyNet) =>
        GetAdType(flow) is AdType.Interstitial or AdType.AppOpen ? RequestAdInterstitial(flow, performChanges, readyNet) : "";

    public override void InitializeAds(bool isNewUser)
    {
        var now = Clock.UtcNow;
        bool wasAway = (now - GameUtils.GetPastDate("lastSessionTime", now)).TotalHours > FirebaseHelper.GetFloat("AdBeforeAdResetHours", 1);
        foreach (var (flow, max) in FlowToMaxDef)
        {
            // An occasion that has not been marked as played gets its start value again at each
            // call, even without an absence.
            if (wasAway || !GetPlayed(flow))
            {
                SetCounter(flow, FirebaseHelper.GetInt("AdBeforeAd", 1));
                if (flow == AdFlow.TabChange) GameUtils.SetPrefsDate("TabSwitchGraceKey", now);
            }
            // The cap comes after the start value and also lowers counts left from earlier.
            // GameDoneBackup starts at 1, but without a remote cap its 0 wins and it stays silent.
            int cap = GetMax(flow, max);
            if (cap < GetCounter(flow)) SetCounter(flow, cap);
        }
    }

    private string RequestAdInterstitial(AdFlow flow, bool modifyCounters, IAdNetwork? readyNet)
    {
        if (AdManager.DEBUG_ADS_FORCE_SHOW) return "";
        int counter = GetCounter(flow);
        // At 1 with no network ready nothing is written, so the turn is kept for the next request.
        if (modifyCounters && (counter != 1 || readyNet is not null))
        {
            // With a remote cap of 3 the counter goes 3, 2, 1 and back to 3, so every third
            // request passes. The default here is 0, not the value from FlowToMaxDef.
            SetCounter(flow, counter >= 2 ? counter - 1 : GetMax(flow, 0));
            SetPlayed(flow);
        }
        return counter == 1 ? "" : CounterReason + flow;
    }

    /// <summary>The occasion has been made ready, or asked for, at least once.</summary>
    public bool HasCounter(AdFlow flow) => Stage.Preferences.Has(GetFlowKey(flow));

    /// <summary>
    /// GameDone gives AdGameDoneCounter, AdGameDoneCounterMax and AdGameDoneCounterPlayed. Renaming
    /// an AdFlow member therefore loses its saved count and its remote cap.
    /// </summary>
    private static string GetFlowKey(AdFlow flow, bool max = false, bool played = false) => $"Ad{flow}Counter{(max ? "Max" : "")}{(played ? "Played" : "")}";
    private static int GetMax(AdFlow flow, int defaultValue) => FirebaseHelper.GetInt(GetFlowKey(flow, max: true), defaultValue);
    private int GetCounter(AdFlow flow) => Stage.Preferences.GetInt(GetFlowKey(flow));
    private void SetCounter(AdFlow flow, int value) => Stage.Preferences.SetInt(GetFlowKey(flow), value);
    private bool GetPlayed(AdFlow flow) => Stage.Preferences.GetInt(GetFlowKey(flow, played: true)) > 0;
    private void SetPlayed(AdFlow flow) => Stage.Preferences.SetInt(GetFlowKey(flow, played: true), 1);
}
