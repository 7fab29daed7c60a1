/*
 * Checks a game that is already running: pause and return, the busy veil, ads, and scenes opened
 * on request. The constructor starts the game on a temporary folder, waits until it is ready and
 * sets the onboarding to Done. The tests then act through the static managers and move the time on
 * with StepSeconds. Dispose ends the game before deleting the folder, because the game keeps its
 * store open there.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.App;

public sealed class LifeCycleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("life").FullName;
    private readonly StartedGame game;

    public LifeCycleTests()
    {
        game = new StartedGame(folder, new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero));
        game.WaitUntilReady();
        UserData.OnboardingState = PetOnboardingState.Done;
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_pause_tells_how_long_the_player_looked_and_saves_all()
    {
        AppManager.RegisterScreen("Shop");
        game.StepSeconds(3);
        game.Stage.Preferences.SetInt("unsaved", 7);
        // Screens may have been told before, so only the one event added by the pause counts.
        int told = game.Count("RegisterScreen");
        game.Stage.Pause(true);
        Assert.Equal(told + 1, game.Count("RegisterScreen"));
        Assert.Equal(1, game.Count("Pause"));
        Assert.InRange(UserEngagement.Total, 3, 4);
        // Reading a copy proves that the value has reached the disk and isn't just known to the
        // running game.
        using (var saved = new Preferences(CopyOfStore())) Assert.Equal(7, saved.GetInt("unsaved"));

        int fetches = game.Config.Fetches;
        game.Stage.Pause(false);
        // No frame is stepped after the return, so the new fetch must begin within the call
        // itself.
        Assert.Equal(fetches + 1, game.Config.Fetches);
    }

    [Fact]
    public void Every_request_for_the_busy_veil_needs_its_own_end()
    {
        AppManager.BusyPanelShow(true);
        AppManager.BusyPanelShow(false);
        // Two requests need two ends, whatever their argument, so the veil is still there after
        // this one. The third call below is one too many and must do no harm.
        AppManager.BusyPanelHide();
        Assert.True(AppManager.IsBusy && AppManager.IsBusyPanelOn);
        AppManager.BusyPanelHide();
        AppManager.BusyPanelHide();
        Assert.False(AppManager.IsBusy || AppManager.IsBusyPanelOn);
    }

    [Theory]
    [InlineData("SkipButton", false)]
    [InlineData("FailButton", false)]
    [InlineData("CloseButton", true)]
    public void Only_an_ad_watched_to_its_end_rewards(string button, bool isRewarded)
    {
        TestAds.Begin();
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        string outcome = "";
        FlowManager.SimpleRVShow(AdFlow.EnergyDrink, () => outcome = "reward", () => outcome = "nothing");
        Assert.True(AdManager.IsPlayingAd);
        // Each button is pressed after the same 5.1 s, so the button alone decides about the
        // reward.
        game.StepSeconds(5.1f);
        TestAds.Press(button);
        Assert.Equal(isRewarded ? "reward" : "nothing", outcome);
        Assert.False(AdManager.IsPlayingAd || AppManager.IsBusyPanelOn);
    }

    [Fact]
    public void A_failing_answer_to_an_ad_locks_nobody_out()
    {
        TestAds.Begin();
        AdManager.Trouble = Trouble.Fails;
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        // Two things go wrong together: the ad fails, and the callback that should carry on
        // throws. The veil and the mark of a playing ad must go all the same.
        FlowManager.SimpleAdShow(AdFlow.Play, () => throw new InvalidOperationException());
        game.StepSeconds(1);
        Assert.False(AppManager.IsBusyPanelOn || AdManager.IsPlayingAd);
    }

    [Fact]
    public void Scenes_asked_for_together_each_call_back()
    {
        var opened = new List<string>();
        foreach (string name in new[] { "One", "Two" })
        {
            game.Stage.Scenes.Register(name, _ => { });
            // Both scenes are asked for before a frame passes, so the second request meets the
            // first still open. Neither callback may get lost, and they come in the order of
            // asking.
            AppManager.AddScene(name, () => opened.Add(name));
        }
        game.StepSeconds(.1f);
        Assert.Equal(["One", "Two"], opened);
        Assert.Empty(game.Errors);
    }

    /// <summary>The game still holds the store itself.</summary>
    private string CopyOfStore()
    {
        string copies = Directory.CreateDirectory(Path.Combine(folder, "copies")).FullName;
        // The pattern also takes files whose names go on after that of the store, in case part of
        // its data lies beside it. File.Copy refuses to overwrite, so this works once per folder.
        foreach (string file in Directory.GetFiles(folder, "preferences.db*")) File.Copy(file, Path.Combine(copies, Path.GetFileName(file)));
        return Path.Combine(copies, "preferences.db");
    }
}
