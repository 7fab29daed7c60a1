/*
 * Shows the daily missions over the running game. Open stores which missions are active and starts
 * the game, Report raises their counts, and Row finds the line of a mission in the popup so that
 * it can be claimed. Rows are looked up only after ShowPopup. ShowList merely shows a chosen set,
 * to see the picture and text of each kind.
 */
using Wubbix.Collections;
using Wubbix.Pet;

namespace Screens;

/// <summary>The daily missions in the pet's room.</summary>
[Exhibits]
static class Missions
{
    /// <summary>
    /// The missions used when Open is given none. EatFood has to stay first, because AllDone skips
    /// the first entry and claims it last.
    /// </summary>
    private static readonly MissionType[] Today = [MissionType.EatFood, MissionType.Play5, MissionType.Record, MissionType.UseBlender, MissionType.Login];

    public static void Running(Stand stand)
    {
        Open(stand);
        Report(MissionType.EatFood, 3);
        Report(MissionType.Play5, 2);
        Report(MissionType.UseBlender, 1);
        Manager.ShowPopup();
        stand.Wait(1.5f);
        // The row is looked up when the delay is over, not now. Login is claimed without a report
        // from here.
        stand.Later(.2f, static () => Row(MissionType.Login).ClaimMission());
        stand.Later(1.5f, static () => Row(MissionType.EatFood).ClaimMission());
    }

    /// <summary>The last reward is taken, and the chest waits.</summary>
    public static void AllDone(Stand stand)
    {
        Open(stand);
        foreach (var type in Today) Report(type, 5);
        Manager.ShowPopup();
        // Claims Play5, UseBlender and Login at once. EatFood is cut off by the slice and left for
        // the scheduled claim, and Record is passed over.
        foreach (var type in Today[1..]) if (type != MissionType.Record) Row(type).ClaimMission();
        stand.Wait(1.5f);
        stand.Later(.2f, static () => Row(MissionType.EatFood).ClaimMission());
    }

    public static void Toast(Stand stand)
    {
        Open(stand);
        stand.Wait(4);
        // Two reports now and one later make three, the count after which Running claims the same
        // mission; the last one brings up the toast.
        Report(MissionType.EatFood, 2);
        stand.Later(.1f, static () => Report(MissionType.EatFood, 1));
    }

    public static void Games(Stand stand) => ShowList(stand, MissionType.Jump, MissionType.Merge, MissionType.MunchTime, MissionType.FunnyFaces, MissionType.Zazere);
    public static void MoreGames(Stand stand) => ShowList(stand, MissionType.LinkNPop, MissionType.RuzorArizo, MissionType.Dance, MissionType.Play, MissionType.GetSticker);
    public static void Dressing(Stand stand) => ShowList(stand, MissionType.ChangeDeco, MissionType.ChangeAccessory, MissionType.ChangeColor, MissionType.ChangeProto, MissionType.Customize);

    private static void ShowList(Stand stand, params MissionType[] types)
    {
        Open(stand, types);
        Manager.ShowPopup();
        stand.Wait(1.5f);
    }

    private static DailyMissionsManager Manager => DailyMissionsManager.Instance!;

    /// <summary>
    /// A row is recognised by the text it shows, so the texts of the active missions must differ.
    /// Without a match the result is null and the caller's claim fails.
    /// </summary>
    private static DailyMission Row(MissionType type) =>
        Manager.Node.GetAllBelow<DailyMission>().Find(row => row.Node.Find("Message")!.Get<Label>()!.Text == Manager.MissionsDict[type].Text)!;

    private static void Report(MissionType type, int times)
    {
        for (int i = 0; i < times; i++) DailyMissionsManager.MissionProgress(type);
    }

    /// <summary>
    /// Everything stored here has to be in place before OpenGame, which starts the game from it.
    /// </summary>
    private static void Open(Stand stand, params MissionType[] types)
    {
        var stored = stand.Stage.Preferences;
        if (types.Length == 0) types = Today;
        UserData.OnboardingState = PetOnboardingState.Done;
        foreach (string counter in (string[])["CustomizePressCount", "GamesPressCount", "UserOpenedMP"]) stored.SetInt(counter, 1);
        UserData.Coins = 1250;
        // Marks the missions as refreshed just now, so that the game keeps the ones stored below
        // instead of choosing new ones.
        GameUtils.SetPrefsDate("LatestMissionRefresh", stand.Stage.Clock.Now);
        // The keys run from ActiveDailyMission0 to ActiveDailyMission4 for a set of five.
        for (int i = 0; i < types.Length; i++) stored.SetInt($"ActiveDailyMission{i}", (int)types[i]);
        stand.OpenGame();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DailyMissionsMinLevel"] = "1" });
        // The setting has changed after the game was opened, so the top has to be refreshed to
        // take it up.
        WubbixManager.Instance!.RefreshTop();
    }
}
