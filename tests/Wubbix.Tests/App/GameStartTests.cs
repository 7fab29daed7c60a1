/*
 * Starts the whole game on a temporary folder at a chosen time and checks that it gets ready even
 * when the configuration is silent, a stored date is damaged or services fail. Several games
 * started one after another on the same folder play a returning player; each is disposed before
 * the next one begins. StartedGame moves the frames on and collects events and errors, and its
 * WaitUntilReady returns the seconds the start has taken.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.App;

public sealed class GameStartTests : IDisposable
{
    private static readonly DateTimeOffset Monday = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// xUnit makes a new instance for each test case, so each begins with an empty folder, as a
    /// first start does.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("start").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_belongs_to_the_first_start_comes_once()
    {
        using (var first = new StartedGame(folder, Monday))
        {
            Assert.InRange(first.WaitUntilReady(), 0, .5);
            Assert.True(AppManager.IsFirstRun);
            // Events of the onboarding, the purchases and AdGDPR may fall in between and are left
            // out. The first nine of the others must come in just this order.
            Assert.Equal(["AppsflyerInit", "FirebaseInited", "FirebaseTestGroups", "FirebaseFirstConfig", "ABTestStart", "FirstUsage", "OtherAppsInstalled", "AppInit1", "AppInit"],
                first.Events.Where(e => !e.StartsWith("Onboarding", StringComparison.Ordinal) && !e.StartsWith("IAP", StringComparison.Ordinal) && e != "AdGDPR").Take(9));
            Assert.Equal(1, first.Count("FirstInit"));
            first.StepSeconds(1);
            Assert.Null(first.Stage.Scenes.Get<Loader>());
            Assert.Empty(first.Errors);
        }
        // Thirty hours after Monday 9:00 it is Tuesday 15:00, so the event for the first day of
        // return is due.
        using (var nextDay = new StartedGame(folder, Monday.AddHours(30)))
        {
            nextDay.WaitUntilReady();
            Assert.False(AppManager.IsFirstRun);
            Assert.Equal((1, 1), (nextDay.Count("RetentionD1"), nextDay.Count("AppInit")));
            Assert.DoesNotContain(nextDay.Events, e => e is "FirstUsage" or "OtherAppsInstalled" or "FirstInit" or "ABTestStart");
        }
        // Wednesday 1:00, ten hours after the last start: RetentionD1 isn't told a second time.
        using var later = new StartedGame(folder, Monday.AddHours(40));
        later.WaitUntilReady();
        Assert.Equal(0, later.Count("RetentionD1"));
    }

    [Fact]
    public void A_configuration_that_never_answers_only_delays_the_start()
    {
        using (var first = new StartedGame(folder, Monday, new() { IsSilent = true }))
        {
            // One second for the configuration, then ten for it and the ads.
            Assert.InRange(first.WaitUntilReady(), 11, 11.3);
            Assert.Equal(1, first.Count("InitTimeout"));
        }
        using var later = new StartedGame(folder, Monday.AddHours(1), new() { IsSilent = true });
        // A later start has less patience than the first: 7 s instead of 11.
        Assert.InRange(later.WaitUntilReady(), 7, 7.3);
        Assert.Equal(1, later.Count("InitTimeout"));
    }

    [Theory]
    [InlineData("FirstRunTime")]
    [InlineData("lastInitTime")]
    public void A_damaged_date_locks_nobody_out(string key)
    {
        // The store is closed again before the game opens it, which then finds a word where it
        // expects a date.
        using (var preferences = new Preferences(Path.Combine(folder, "preferences.db"))) preferences.SetText(key, "yesterday");
        using var game = new StartedGame(folder, Monday);
        game.WaitUntilReady();
        Assert.Equal(1, game.Count("AppInit"));
    }

    [Theory]
    [InlineData(Trouble.Fails)]
    [InlineData(Trouble.NeverAnswers)]
    public void No_outside_service_keeps_the_player_out(Trouble trouble)
    {
        using var game = new StartedGame(folder, Monday);
        // The game must exist first, since its stage gives the assets and the clock, but the
        // services are exchanged before WaitUntilReady lets it run.
        var analytics = new LocalAnalytics(folder) { Trouble = trouble };
        var reporter = new LocalCrashReporter(folder) { Trouble = trouble };
        var configuration = new LocalRemoteConfig(game.Stage.Assets, folder, game.Stage.Clock) { Trouble = trouble };
        (OutsideServices.Current.Analytics, OutsideServices.Current.CrashReporter, OutsideServices.Current.RemoteConfig) = (analytics, reporter, configuration);
        AdManager.Trouble = trouble;
        game.WaitUntilReady();
        // An empty list passes too, so a service may fail without an error. Only errors of another
        // kind are ruled out.
        Assert.All(game.Errors, static error => Assert.Contains("Unable to init Firebase", error));

        // Who comes back when all is well again finds everything at work.
        configuration.Trouble = Trouble.None;
        // Coming back from a pause makes the game try again. Analytics and crash reporter stay in
        // trouble, so the configuration alone is enough for FirebaseHelper to be initialized.
        game.Stage.Pause(true);
        game.Stage.Pause(false);
        game.StepSeconds(1);
        Assert.True(FirebaseHelper.IsInitialized);
        // They are written beside the frames, as soon as one of these has brought the answer.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Each question moves the game on by .1 s, while the limit of ten seconds is real
            // time.
            game.StepSeconds(.1f);
            return File.Exists(Path.Combine(folder, "remote-config.active.json"));
        }, TimeSpan.FromSeconds(10)), "The remote values aren't kept.");
    }
}
