/*
 * Opens the whole game in a chosen room and at a chosen step of the onboarding. Nearly all
 * exhibits go through Open, which writes the player's stored state, starts the game and only then
 * switches the room. What an exhibit changes afterwards, such as remote values, gauges or
 * counters, therefore meets a running game and comes before the menu or popup that it should
 * affect. Other exhibits, such as those of the bed, start from these rooms too.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The pet's home, as the game itself builds it.</summary>
[Exhibits]
static class Rooms
{
    public static void Play(Stand stand) => Open(stand, PetOnboardingState.Done);
    public static void Lesson1(Stand stand) => Open(stand, PetOnboardingState.FirstPlay);

    /// <summary>The gauge fills and pays, and the next tab comes.</summary>
    public static void Lesson1Learned(Stand stand)
    {
        Lesson1(stand);
        // Comes after Lesson1, because Open stores .86 as happiness. Two seconds pass at this low
        // value before the queued rise, so the pictures begin with a gauge that has come to rest.
        PetStatus.Happiness = .25f;
        stand.Wait(2);
        stand.Later(.1f, () => PetStatus.AddHappiness(1));
    }

    public static void Lesson2(Stand stand) => Open(stand, PetOnboardingState.FirstFeed);
    /// <summary>
    /// The lesson starts in the room before its own: FirstWash begins in Eat, and FirstSleep below
    /// begins in Wash.
    /// </summary>
    public static void Lesson3(Stand stand) => Open(stand, PetOnboardingState.FirstWash, WubbixManager.State.Eat);
    public static void Lesson4(Stand stand) => Open(stand, PetOnboardingState.FirstSleep, WubbixManager.State.Wash);
    public static void Eat(Stand stand) => Open(stand, PetOnboardingState.Done, WubbixManager.State.Eat);
    public static void Wash(Stand stand) => Open(stand, PetOnboardingState.Done, WubbixManager.State.Wash);
    public static void Sleep(Stand stand) => Open(stand, PetOnboardingState.Done, WubbixManager.State.Sleep);
    public static void Dress(Stand stand) => Open(stand, PetOnboardingState.Done, WubbixManager.State.Dress);

    /// <summary>With every way that a player may have in the end.</summary>
    public static void PlayWithAll(Stand stand)
    {
        Play(stand);
        var room = PlayRoomMenu.Instance!;
        // Switches the holders on directly, whatever the level or the remote values say about
        // them. The room must be open, or the instances are null.
        foreach (var button in (Node[])[
            room.GamesButtonHolder, room.StickersButtonHolder, room.LuckyWheelHolder, room.RhythmButtonHolder, room.VoiceRepeatHolder, room.HTMHolder,
            TopMenu.Instance!.IdHolder, TopMenu.Instance.MissionsHolder, .. ServiceButtons.Instance!.Node.Children])
            button.Active = true;
    }

    /// <summary>The dress room hangs on the bed, and four tabs are left.</summary>
    public static void WithFourTabs(Stand stand)
    {
        Play(stand);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["BottomMenuMode"] = "0" });
        // Follows Activate, so that the menu is set up with the mode just given, and comes before
        // the change of room.
        BottomMenu.Instance!.InitMode();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Sleep);
    }

    public static void Games(Stand stand)
    {
        // The scenes are registered before the game opens and before the menu is shown.
        RegisterGames(stand);
        Play(stand);
        GamesMenu.Instance!.Show();
    }

    /// <summary>Ways to the game's own pages lie under the games.</summary>
    public static void GamesWithLinks(Stand stand)
    {
        RegisterGames(stand);
        Play(stand);
        // Replaces the 1 that Open stored, so it has to come after Play.
        UserData.GamesPressCount = 9;
        FirebaseHelper.Activate(new Dictionary<string, string>
        {
            ["InstagramLinkMode"] = "2", ["InstagramLink"] = "https://wubbix.example/pictures",
            ["TikTokLinkMode"] = "2", ["TikTokLink"] = "https://wubbix.example/clips",
            ["YoutubeLinkMode"] = "2", ["YoutubeLink"] = "https://wubbix.example/films",
        });
        GamesMenu.Instance!.Show();
    }

    public static void FirstGame(Stand stand)
    {
        Open(stand, PetOnboardingState.Done);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["HideGames"] = "Memory, Muncher, Zazere, Puffers, Tiles, Fruit, HitTheMole" });
        GamesMenu.Instance!.Show();
    }

    /// <summary>One is new, two come later.</summary>
    public static void GamesOfABeginner(Stand stand)
    {
        RegisterGames(stand);
        Open(stand, PetOnboardingState.Done);
        // Open stores 11 as the level index of a player who is done: that is past 3 for Muncher,
        // but short of 14 for Tiles and 18 for Fruit.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["MuncherMinLevel"] = "3", ["TilesMinLevel"] = "14", ["FruitMinLevel"] = "18" });
        stand.Stage.Preferences.SetInt("UserPlayedFirstGame", 0);
        GamesMenu.Instance!.Show();
    }

    public static void PlayWithBanner(Stand stand) => WithBanner(stand, WubbixManager.State.Play);
    public static void EatWithBanner(Stand stand) => WithBanner(stand, WubbixManager.State.Eat);
    public static void WashWithBanner(Stand stand) => WithBanner(stand, WubbixManager.State.Wash);
    public static void SleepWithBanner(Stand stand) => WithBanner(stand, WubbixManager.State.Sleep);
    public static void DressWithBanner(Stand stand) => WithBanner(stand, WubbixManager.State.Dress);

    private static void WithBanner(Stand stand, WubbixManager.State room)
    {
        Open(stand, PetOnboardingState.Done, room);
        // The ads are forced before the banner is asked for; the second that follows gives it time
        // to come up.
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        AdManager.TryShowAd(AdFlow.AppBanner);
        stand.Wait(1);
    }

    public static void Snail(Stand stand)
    {
        Play(stand);
        stand.Wait(7);
        FlyManager.Instance!.Appear();
    }

    private static void RegisterGames(Stand stand)
    {
        // Gives each game that has a tile a scene that builds nothing. A name already registered
        // is passed over and keeps its own builder.
        foreach (var game in MinigameTable.All)
            if (game.Tile is not null && !stand.Stage.Scenes.IsRegistered(game.SceneName)) stand.Stage.Scenes.Register(game.SceneName, _ => { });
    }

    /// <summary>
    /// Brings the game up in a known state. A new step or room needs no more than other arguments
    /// here; a new stored value belongs above OpenGame, so that the game starts with it.
    /// </summary>
    internal static void Open(Stand stand, PetOnboardingState step, WubbixManager.State room = WubbixManager.State.Play)
    {
        var stored = stand.Stage.Preferences;
        stored.SetInt("onboarding.state", (int)step);
        // The first run was an hour ago by the stand's own clock, which starts at noon, so the
        // result doesn't depend on the day of the run.
        GameUtils.SetPrefsDate("FirstRunTime", stand.Stage.Clock.UtcNow.AddHours(-1));
        // Today's present would lie over the room, if that hour began yesterday.
        GameUtils.SetPrefsDate("LAST_DAILY_REWARD_KEY", stand.Stage.Clock.Now);
        stored.SetFloat("status.happiness", .86f);
        stored.SetFloat("status.fullness", .62f);
        stored.SetFloat("status.cleanliness", .95f);
        stored.SetFloat("status.wakefullness", .2f);
        // A player who is done gets level index 11; in any lesson it is 0, as for a beginner.
        stored.SetInt("user.level.index", step == PetOnboardingState.Done ? 11 : 0);
        stored.SetInt("UserOpenedMP", 1);
        stored.SetInt("CustomizePressCount", 1);
        stored.SetInt("GamesPressCount", 1);
        stand.OpenGame();
        // OpenGame returns only when the app is ready and the loader is gone, so the manager can
        // take the new state here.
        WubbixManager.Instance!.SetAppState(room);
    }
}
