/*
 * Shows the season's reward in its different looks. Open makes the remote values name a look and a
 * span of days, then builds the panel hidden and lets it decide by ShowIfNeeded; Picked also taps
 * a card.
 */
using Wubbix.Collections;

namespace Screens;

/// <summary>The season's cards.</summary>
[Exhibits]
static class SeasonReward
{
    public static void School(Stand stand) => Open(stand, "school");
    public static void Winter(Stand stand) => Open(stand, "winter");
    public static void Spring(Stand stand) => Open(stand, "spring");
    public static void Halloween(Stand stand) => Open(stand, "halloween");

    public static void Picked(Stand stand)
    {
        Open(stand, "halloween");
        stand.Later(1.5f, () => stand.Tap(405, 396));
    }

    private static void Open(Stand stand, string look)
    {
        MPService.Instance.Initialize();
        UserData.OnboardingState = PetOnboardingState.Done;
        var today = stand.Stage.Clock.Now;
        // The span runs from today to five days on by the stand's clock, so today lies within it.
        // It must be active before ShowIfNeeded asks.
        FirebaseHelper.Activate(new Dictionary<string, string>
        {
            ["SeasonRewardType"] = look, ["SeasonRewardFrom"] = $"{today:yyyyMMdd}", ["SeasonRewardTo"] = $"{today.AddDays(5):yyyyMMdd}", ["SeasonRewardAnother"] = "true",
        });
        var popup = SeasonRewardPanel.Build().Hidden();
        stand.Canvas.Add(popup);
        popup.Get<SeasonRewardPanel>()!.ShowIfNeeded();
    }
}
