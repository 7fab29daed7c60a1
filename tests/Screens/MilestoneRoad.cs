using Engine;
using Wubbix.App;
using Wubbix.Pet;
using Wubbix.Progress;

namespace Screens;

/// <summary>The road of milestones: each theme, and what happens on the way.</summary>
[Exhibits]
static class MilestoneRoad
{
    public static void Beach(Stand stand) => Open(stand, 0, .8f);
    public static void Sweets(Stand stand) => Open(stand, 1, .62f);
    public static void Night(Stand stand) => Open(stand, 2, .37f);
    public static void Garden(Stand stand) => Open(stand, 3, .1f);
    public static void Winter(Stand stand) => Open(stand, 4, .55f);
    public static void Last(Stand stand) => Open(stand, MPService.GetMaxLevel, 1);

    public static void FirstVisit(Stand stand) => Open(stand, 0, 0, opened: 0);
    public static void CardReached(Stand stand) => Earn(stand, 1, .6f, .3f);
    public static void NextMilestone(Stand stand) => Earn(stand, 1, .8f, .3f);

    private static void Earn(Stand stand, int milestone, float progress, float gain)
    {
        Begin(stand, () => milestone, progress, 1);
        MPService.Instance.AddProgress(gain);
    }

    private static void Open(Stand stand, int milestone, float progress, int opened = 1) => Open(stand, () => milestone, progress, opened);

    private static void Open(Stand stand, Func<int> milestone, float progress, int opened = 1)
    {
        Begin(stand, milestone, progress, opened);
        MilestoneProgressionController.Instance!.TryShowPanel(null);
    }

    private static void Begin(Stand stand, Func<int> milestone, float progress, int opened)
    {
        var stored = stand.Stage.Preferences;
        stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
        stored.SetInt("UserOpenedMP", opened);
        MPService.Instance.PreInitialize();
        UserData.CurrentLevel = milestone();
        UserData.ProgressInLevel = progress;
        MPService.Instance.Initialize();
    }
}
