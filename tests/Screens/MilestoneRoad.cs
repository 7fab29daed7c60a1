/*
 * Shows the road of milestones at a given milestone and progress. Begin stores the state and
 * starts the controller and MPService; Open then shows the panel, while Earn adds progress and
 * leaves the rest to the service. FirstVisitFromRoom does without Begin and shows the panel from
 * the running room.
 */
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

    /// <summary>The pet has little room between the box and the first card.</summary>
    public static void BesideACard(Stand stand) => Open(stand, 2, .133f);

    /// <summary>Rewards that were added behind the player, and one card that lies hidden elsewhere.</summary>
    public static void VideosWanted(Stand stand)
    {
        // Activated before Open, so that the road is already this one when MPService starts. The
        // rewards belong to the second entry, which is why the exhibit opens at milestone 1.
        FirebaseHelper.Activate(new Dictionary<string, string>
        {
            ["MilestoneProgressionV2"] = """
                [{"ThemeId": 1}, {"ThemeId": 4,
                "MilestoneRewards": [{"Type": "deco", "Name": "__deco_fish", "isByRV": true}, {"Type": "iriscolor", "Name": "irisgold"}, {"Type": "accessory", "Name": "crown"}],
                "PathRewards": [{"Type": "color", "Name": "RubyRed", "isByRV": true}, {"Type": "deco", "Name": "__deco_beads"}, {"Type": "features", "Name": "Pacifier"}]}]
                """,
        });
        // One behind the milestone that is opened, so that rewards count as added in the meantime.
        stand.Stage.Preferences.SetInt("mp.snapshotLevel", 0);
        Open(stand, 1, .6f);
    }

    public static void FirstVisit(Stand stand) => Open(stand, 0, 0, opened: 0);

    /// <summary>In the whole game, with the hand that explains.</summary>
    public static void FirstVisitFromRoom(Stand stand)
    {
        Rooms.Play(stand);
        // Written after the room has started, so that it overrides what the start has left there,
        // and before the panel is asked for.
        stand.Stage.Preferences.SetInt("UserOpenedMP", 0);
        stand.Wait(1);
        MilestoneProgressionController.Instance!.TryShowPanel(null);
    }

    /// <summary>
    /// Reaches .9 and stays within the milestone.
    /// </summary>
    public static void CardReached(Stand stand) => Earn(stand, 1, .6f, .3f);
    /// <summary>
    /// Comes to 1.1, past the full 1, and so leads into the next milestone.
    /// </summary>
    public static void NextMilestone(Stand stand) => Earn(stand, 1, .8f, .3f);

    public static void Closing(Stand stand)
    {
        Open(stand, 1, .62f);
        stand.Wait(1.5f);
        // Switched on only once the road is open, since it is meant for the closing that follows.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DelayAdsUntilGames"] = "true" });
        stand.Later(.1f, MilestoneProgressionController.Instance!.HidePanel);
    }

    private static void Earn(Stand stand, int milestone, float progress, float gain)
    {
        Begin(stand, () => milestone, progress, 1);
        MPService.Instance.AddProgress(gain);
    }

    private static void Open(Stand stand, int milestone, float progress, int opened = 1) => Open(stand, () => milestone, progress, opened);

    /// <summary>
    /// The milestone comes as a function because Begin calls it only after PreInitialize; a level
    /// that depends on what is loaded there can then be used.
    /// </summary>
    private static void Open(Stand stand, Func<int> milestone, float progress, int opened = 1)
    {
        Begin(stand, milestone, progress, opened);
        MilestoneProgressionController.Instance!.TryShowPanel(null);
    }

    /// <summary>
    /// The steps depend on their order: preferences before the controller, PreInitialize before the
    /// milestone is asked for, and level and progress before Initialize. The controller must be in
    /// the scene before callers use its Instance.
    /// </summary>
    private static void Begin(Stand stand, Func<int> milestone, float progress, int opened)
    {
        var stored = stand.Stage.Preferences;
        stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
        stored.SetInt("UserOpenedMP", opened);
        stand.Scene.Add(new Node("MilestoneProgression") { new MilestoneProgressionController() });
        MPService.Instance.PreInitialize();
        UserData.CurrentLevel = milestone();
        UserData.ProgressInLevel = progress;
        MPService.Instance.Initialize();
    }
}
