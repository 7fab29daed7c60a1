/*
 * Checks what is told to the attribution service, with which consent, and how the question about
 * tracking is handled. LocalAttribution writes what it is told as lines to a file, so most tests
 * run a game in a block, let it end and then compare the lines. Others look at a returned link, a
 * stored answer or the statuses heard through TrackingStatusDetermined.
 */
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class TrackingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tracking").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_chosen_events_are_told_and_revenue_with_five_decimals()
    {
        using (var game = StartedGame.WithOldFriend(folder))
        {
            AppManager.AnalyticsEvent("LevelUp5");
            AppManager.AnalyticsEvent("LevelUp6");
            TrackingManager.TrackEvent("ad_revenue", .1234567, "USD", new Dictionary<string, string> { ["ad_format"] = "Banner" });
            Assert.Equal(1, game.Count("AppsflyerInit"));
        }
        // The first 20 characters of a line are cut off, so that just the message is compared.
        string[] told = [.. File.ReadLines(Path.Combine(folder, LocalAttribution.FileName)).Select(static line => line[20..])];
        // LevelUp6 is not among the chosen events and leaves no line. The revenue .1234567 is
        // rounded to 0.12346, a quantity of 1 is added, and the caller's own values follow.
        Assert.Equal(["Shared with all partners", "Started for local", "LevelUp5", "ad_revenue af_currency: USD, af_revenue: 0.12346, af_quantity: 1, ad_format: Banner"], told);
    }

    [Fact]
    public void Who_hasn_t_told_an_age_is_treated_like_a_child_until_then()
    {
        using (var game = new StartedGame(folder, DateTimeOffset.UnixEpoch.AddYears(56), hasAnswered: false))
        {
            game.WaitUntilReady();
            // Year 1 makes the player far older than any age limit. It is stored before the
            // approval, so that the approval is already judged as a grown-up's.
            game.Stage.Preferences.SetInt("BirthYear", 1);
            GateManager.SetGDPRPersonalizationApproved(true, updateConsentManager: true, wasPanelShown: true);
            // The service was started before, so this call must not count a second AppsflyerInit.
            TrackingManager.StartMMP();
            Assert.Equal(1, game.Count("AppsflyerInit"));
        }
        string[] sharing = [.. File.ReadLines(Path.Combine(folder, LocalAttribution.FileName)).Select(static line => line[20..]).Where(static line => line.StartsWith("Shared", StringComparison.Ordinal))];
        Assert.Equal(["Shared with all partners without an advertising id", "Shared with all partners"], sharing);
    }

    [Fact]
    public void Values_in_a_link_are_escaped_and_missing_ones_left_out()
    {
        using var game = StartedGame.WithOldFriend(folder, ("TrackerLink", "https://clicks.example/"));
        // The ampersand in the value becomes %26, as it would otherwise begin a new parameter. The
        // empty third argument leaves no parameter behind.
        Assert.Equal("https://clicks.example/abc?campaign=summer%26fun&creative=7", TrackingManager.GetTrackerClickLink("abc", "summer&fun", "", "7"));
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(7, -1)]
    public void An_unknown_answer_about_tracking_is_an_error(int answer, int stored)
    {
        using var game = StartedGame.WithOldFriend(folder);
        // A known answer such as 3 is stored as it is; 7 is unknown and is stored as -1.
        TrackingManager.ConfirmAuthenticationStatus(answer);
        Assert.Equal(stored, game.Stage.Preferences.GetInt("TrackingAuth"));
    }

    [Fact]
    public void Where_the_platform_asks_about_tracking_the_first_answer_is_heard_once()
    {
        using var game = StartedGame.WithOldFriend(folder, ("TestTracking", "true"));
        List<TrackingAuthStatus> heard = [];
        TrackingManager.TrackingStatusDetermined += heard.Add;
        game.Tap(game.Find("DebugTrackingRequestPanel").Find("BtnDecline")!);
        // One tap must bring one call of the listener. After that answer the player isn't asked
        // again at a later stage.
        Assert.Equal([TrackingAuthStatus.Denied], heard);
        Assert.False(TrackingManager.RequestTrackingForStage(RequestStage.TabChange));
    }

    [Fact]
    public void A_service_that_fails_at_first_gets_another_chance()
    {
        // The setting makes the service fail during the start. Once the trouble is taken away,
        // StartMMP has to try again, and events sent after it reach the file.
        using (var game = StartedGame.WithOldFriend(folder, ("Trouble.LocalAttribution", "1")))
        {
            ((LocalAttribution)OutsideServices.Current.Attribution).Trouble = Trouble.None;
            TrackingManager.StartMMP();
            AppManager.AnalyticsEvent("LevelUp5");
            Assert.Equal(1, game.Count("AppsflyerInit"));
        }
        Assert.Contains("LevelUp5", File.ReadAllText(Path.Combine(folder, LocalAttribution.FileName)));
    }
}
