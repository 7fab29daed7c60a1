/*
 * Checks how daily missions are drawn, counted, announced and paid. Choose writes a known set of
 * missions into the preferences and reopens the game, so that the manager starts from them;
 * MissionProgress then reports what the player did. Results are read back from the same
 * preferences through StatusOf and ProgressOf, or from the rows of the popup, which must be shown
 * first.
 */
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Tests.Collections;

public sealed class DailyMissionsTests
{
    /// <summary>
    /// The half in the factor shows where rounding happens: one, two and four times 150.5 are paid
    /// as 150, 301 and 602, whereas rounding the factor first would give 300 and 600.
    /// </summary>
    private static readonly (string, string)[] FromTheStart = [("DailyMissionsMinLevel", "1"), ("DailyMissionsMode", "1"), ("CreditsFactorDailyMission", "150.5")];

    private static DailyMissionsManager Manager => DailyMissionsManager.Instance!;

    [Fact]
    public void TheyChangeAfterTheHourAndNotBefore()
    {
        // The game opens at noon.
        using var game = new PrizeGame([.. FromTheStart, ("DailyMissionsHour", "6")]);
        Choose(game, MissionType.EatFood, MissionType.Login);
        DailyMissionsManager.MissionProgress(MissionType.EatFood);
        // Noon plus 17.9 hours is 05:54, six minutes before the change, so the progress must have
        // survived the restart.
        game.Reopen(hoursLater: 17.9f);
        Assert.Equal((MissionStatus.Active, 1), (StatusOf(MissionType.EatFood), ProgressOf(MissionType.EatFood)));
        // It runs past the hour with the list closed.
        game.Now.StepSeconds(400);
        DailyMissionsManager.MissionProgress(MissionType.EatFood);
        // Choose stored two missions, so five can only come from a new draw.
        Assert.Equal(5, DailyMissionsManager.MissionsAmount);
        // The new draw may hold EatFood again, so this report may count as 1 or not at all. The
        // old progress carried over would make 2.
        Assert.InRange(ProgressOf(MissionType.EatFood), 0, 1);
    }

    [Fact]
    public void TheNewsGoesEvenIfAScreenHasCoveredIt()
    {
        using var game = new PrizeGame(FromTheStart);
        var news = NewsOfFinished(game);
        Assert.True(news.Active);
        game.Now.StepSeconds(1);
        news.Parent!.Active = false;
        game.Now.StepSeconds(1);
        news.Parent.Active = true;
        // Four seconds have now passed, one of them covered, and the news still stands; two more
        // and it must be gone. Active is the node's own switch, so the parent's state does not
        // blur the check.
        game.Now.StepSeconds(2);
        Assert.True(news.Active);
        game.Now.StepSeconds(2);
        Assert.False(news.Active);
    }

    [Fact]
    public void TheNewsWaitsUntilTheStickerBookHasClosed()
    {
        using var game = new PrizeGame(FromTheStart);
        var news = NewsOfFinished(game);
        Assert.True(news.ActiveInScene);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.StickersShow);
        // Five seconds in the sticker book must not use up the news, which has to be visible again
        // on return.
        game.Now.StepSeconds(5);
        Assert.False(news.ActiveInScene);
        WubbixManager.Instance.ReturnFromGameToPrevState();
        Assert.True(news.ActiveInScene);
    }

    [Fact]
    public void AllOfThemPayOnceAndThenTheChest()
    {
        using var game = new PrizeGame(FromTheStart);
        Choose(game, MissionType.EatFood, MissionType.Customize, MissionType.Play5);
        int coins = UserData.Coins;
        // Play is reported although Play5 was chosen: a game played has to advance the mission
        // that asks for several. Six rounds are enough to finish all three.
        for (int i = 0; i < 6; i++)
            foreach (var type in (MissionType[])[MissionType.EatFood, MissionType.Customize, MissionType.Play])
                DailyMissionsManager.MissionProgress(type);
        Manager.ShowPopup();
        // ToArray fixes the rows before the first claim. Claiming the last one completes
        // CompleteAllMissions, and a lazy filter could then pick up that row as well.
        foreach (var row in Rows().Where(static row => row.Status == MissionStatus.Completed).ToArray())
        {
            row.ClaimMission();
            row.ClaimMission();
        }
        Assert.Equal(coins + 150 + 301 + 602, UserData.Coins);
        Assert.Equal(MissionStatus.Completed, StatusOf(MissionType.CompleteAllMissions));
        game.Reopen(hoursLater: 0);
        Assert.Equal((coins + 1053, MissionStatus.Completed), (UserData.Coins, StatusOf(MissionType.CompleteAllMissions)));
        Manager.ShowPopup();
        // Single also checks that the three claimed rows did not come back as completed after the
        // restart.
        Rows().Single(static row => row.Status == MissionStatus.Completed).ClaimMission();
        Assert.True(CommonUIManager.ChestPanel!.IsLive);
        Assert.Equal(MissionStatus.Claimed, StatusOf(MissionType.CompleteAllMissions));
    }

    [Fact]
    public void OnlyWhatThePlayerHasIsAskedFor()
    {
        using var game = new PrizeGame([.. FromTheStart, ("DailyMissionAmount", "99"), ("StickersActive", "false")]);
        Manager.RefreshNotification();
        // The 99 asked for must be cut to a number that the remaining kinds can fill.
        Assert.InRange(DailyMissionsManager.MissionsAmount, 3, 20);
        for (int i = 0; i < DailyMissionsManager.MissionsAmount; i++)
            Assert.DoesNotContain((MissionType)game.Now.Stage.Preferences.GetInt($"ActiveDailyMission{i}"), (MissionType[])[MissionType.GetSticker, MissionType.UseBlender, MissionType.Record, MissionType.CompleteAllMissions]);
    }

    [Fact]
    public void EveryKindIsWritten()
    {
        using var host = new QuietHost();
        // A kind added to the enum without data fails here. Sorting the keys makes the order in
        // which they were loaded irrelevant.
        Assert.Equal(Enum.GetValues<MissionType>(), MissionData.Load().Keys.Order());
    }

    private static MissionStatus StatusOf(MissionType type) => (MissionStatus)Stage.Current.Preferences.GetInt($"{type}MissionStatus");
    private static int ProgressOf(MissionType type) => Stage.Current.Preferences.GetInt($"{type}MissionProgress");
    private static List<DailyMission> Rows() => Manager.Node.GetAllBelow<DailyMission>();

    private static Node NewsOfFinished(PrizeGame game)
    {
        Choose(game, MissionType.Customize);
        for (int i = 0; i < 6; i++) DailyMissionsManager.MissionProgress(MissionType.Customize);
        return DailyMissionNotification.Instance!.Node;
    }

    /// <summary>As if these had been drawn today.</summary>
    private static void Choose(PrizeGame game, params MissionType[] types)
    {
        var stored = game.Now.Stage.Preferences;
        // With today's date the restart below keeps the chosen missions instead of drawing others.
        GameUtils.SetPrefsDate("LatestMissionRefresh", game.Now.Stage.Clock.Now);
        // Runs one place past the end to write -1 as the end mark: two types fill places 0 and 1,
        // and place 2 gets -1, which cuts off whatever an earlier, longer draw left there.
        for (int i = 0; i <= types.Length; i++) stored.SetInt($"ActiveDailyMission{i}", i < types.Length ? (int)types[i] : -1);
        foreach (var type in types)
        {
            stored.SetInt($"{type}MissionStatus", 0);
            stored.SetInt($"{type}MissionProgress", 0);
        }
        game.Reopen(hoursLater: 0);
    }
}
