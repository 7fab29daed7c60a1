/*
 * Shows the daily reward on a chosen day. Open stores how many rewards were claimed, dates the
 * last one a day back, and loads the settings before the managers and the popup read them.
 */
using Wubbix.Collections;

namespace Screens;

/// <summary>The reward for coming back.</summary>
[Exhibits]
static class DailyReward
{
    /// <summary>
    /// Claims are those already made, so 0 is the first day and 3 the fourth.
    /// </summary>
    public static void FirstDay(Stand stand) => Open(stand, 0);
    public static void FourthDay(Stand stand) => Open(stand, 3);
    public static void ChestDay(Stand stand) => Open(stand, 6);

    public static void Taken(Stand stand)
    {
        Open(stand, 3);
        stand.Later(1.5f, () => stand.Tap(300, 1034));
    }

    private static void Open(Stand stand, int claims)
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        stand.Stage.Preferences.SetInt("DailyRewardTimes", claims);
        // Counted from the stand's clock, not the computer's.
        GameUtils.SetPrefsDate("LAST_DAILY_REWARD_KEY", stand.Stage.Clock.Now.AddDays(-1));
        var popup = DailyRewardPanel.Build().Hidden();
        stand.Canvas.Add(popup);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyRewardDelayD1"] = "0", ["LuckyWheelMode"] = "1", ["DailyRewardAmountsV2"] = "100,-4,200,-3,200,-1,300" });
        LuckyWheelManager.Instance.Init();
        StickersCreateData.InitStickersRCParams();
        popup.Get<DailyRewardPanel>()!.ShowIfNeeded();
    }
}
