/*
 * Shows the daily chest, closed, opening or taken. PutUp prepares settings, stored values, ads and
 * the panels it needs, then asks the chest to show itself; Open queues the opening for .6 seconds
 * later, so the closed chest is seen first.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Screens;

/// <summary>The daily chest with gems.</summary>
[Exhibits]
static class DailyGems
{
    public static void Welcome(Stand stand) => PutUp(stand, times: 0);
    public static void Opens(Stand stand) => Open(stand, PutUp(stand, times: 3));

    public static void WaitsForAVideo(Stand stand)
    {
        // Set before PutUp adds the ads.
        AdManager.Trouble = Trouble.NeverAnswers;
        Open(stand, PutUp(stand, times: 3));
    }

    public static void Doubled(Stand stand)
    {
        var panel = PutUp(stand, times: 3, isDouble: true);
        Open(stand, panel);
    }

    public static void Taken(Stand stand)
    {
        Opens(stand);
        // One second after the chest starts to open.
        stand.Later(1.6f, () => stand.Tap(300, 1068));
    }

    private static void Open(Stand stand, CoinsRewardPanel panel) => stand.Later(.6f, panel.Open);

    private static CoinsRewardPanel PutUp(Stand stand, int times, bool isDouble = false)
    {
        // Settings and stored values must be in place before ShowIfNeeded decides.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyCoinsCountFirst"] = "500", ["DailyCoinsAllowDouble"] = "true", ["FirstDailyCoinsMinuteDelay"] = "0" });
        var stored = stand.Stage.Preferences;
        stored.SetInt("CoinsRewardTimes", times);
        // A last reward in 1970, stored as the text of a binary date, puts any delay far in the
        // past.
        stored.SetText("LastCoinsReward", DateTime.UnixEpoch.ToBinary().ToString());
        stand.AddAds();
        foreach (var node in new[] { CoinsRewardPanel.Build().Hidden(), CreditsPanel.Build().Node, CoinCollector.Build() }) stand.Canvas.Add(node);
        CoinCollector.Instance!.Init();
        Economics.Instance.Credits = 740;
        Economics.Instance.InfoPanelShow(true, false, false, false, false);
        CoinsRewardPanel.Instance!.ShowIfNeeded(isDouble, null);
        return CoinsRewardPanel.Instance;
    }
}
