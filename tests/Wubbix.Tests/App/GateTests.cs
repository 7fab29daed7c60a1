/*
 * Checks the question about the birth year and what hangs on the answer: who counts as grown up,
 * who is asked about personalised ads and who gets links. Start runs a game with given remote
 * values until it is ready. The tests then tap buttons found by name and read preferences, events
 * and GateManager. Stage.Current stands for the running game, so a second game on the same folder
 * starts only after the first is disposed.
 */
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.Tests.App;

public sealed class GateTests : IDisposable
{
    private static readonly DateTimeOffset Now = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("gate").FullName;

    private static bool IsAsked => Stage.Current.Scenes.Get<GateManager>()!.Node.Active;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_new_player_tells_the_year_once_and_is_let_in()
    {
        using (var game = Start())
        {
            var agree = Stage.Current.Scenes.Find("GatePanel")!.Find("AgreeButton")!;
            // Nobody can agree before choosing a year: the button appears only after the taps
            // below.
            Assert.False(agree.ActiveInScene);
            for (int i = 0; i < 4; i++) game.Tap(Stage.Current.Scenes.Find("EarlierButton")!);
            game.StepSeconds(.5f);
            // The second tap comes while the panel is on its way out and must not count, hence the
            // single GatePanelApprove below.
            for (int i = 0; i < 2; i++) game.Tap(agree);
            game.StepSeconds(1);
            // The year is kept in the preferences only; in the approved parameters nothing follows
            // the colon.
            Assert.Equal((2004, 1, "AgeYear:"), (Stage.Current.Preferences.GetInt("BirthYear"), game.Count("GatePanelApprove"), Stage.Current.Preferences.GetText("GateApprovedParams")));
            Assert.False(IsAsked);
            Assert.Empty(game.Errors);
        }
        using var again = Start();
        Assert.False(IsAsked);
    }

    /// <summary>
    /// The same stroke of 300 units takes 60 frames or 4. The slow one ends near 2004, while the
    /// quick one rolls on after the finger is lifted, back to somewhere from 1986 to 1995.
    /// </summary>
    [Theory]
    [InlineData(60, 2003, 2005)]
    [InlineData(4, 1986, 1995)]
    public void The_years_follow_a_finger_and_go_on_after_a_flick(int frames, int earliest, int latest)
    {
        using var game = Start();
        game.Stroke(258, 1000, 258, 700, frames);
        game.StepSeconds(1);
        game.Tap(Stage.Current.Scenes.Find("GatePanel")!.Find("AgreeButton")!);
        Assert.InRange(Stage.Current.Preferences.GetInt("BirthYear"), earliest, latest);
    }

    /// <summary>
    /// In May 2026 somebody born in 2007 is at least 18, but somebody born in 2008 may still be 17
    /// and doesn't count. With the ages 999 and -1 not even the year 1926 makes a grown-up.
    /// </summary>
    [Theory]
    [InlineData("18", 2007, true)]
    [InlineData("18", 2008, false)]
    [InlineData("999", 1926, false)]
    [InlineData("-1", 1926, false)]
    public void Grown_up_is_who_has_had_the_birthday_for_certain(string seniorAge, int year, bool isSenior)
    {
        using var game = Start(("SeniorAge", seniorAge));
        Assert.Equal(isSenior, GateManager.IsSenior(year));
        // Without a year the method goes by the player's own answer, and as long as there is none
        // it says true.
        Assert.True(GateManager.IsSenior());
    }

    [Fact]
    public void Grown_ups_are_asked_about_ads_and_children_are_not()
    {
        using var game = Start(("SeniorAge", "18"), ("ShowGatePanelSetting", "0"));
        game.Tap(Stage.Current.Scenes.Find("NoButton")!);
        game.StepSeconds(1);
        // A refusal is an answer too: nothing is approved, yet the gate isn't required any more.
        Assert.Equal((false, false), (GateManager.IsGDPRPersonalizationApproved(), GateManager.IsGateRequired()));
        Assert.Equal(1, game.Count("GDPRGateRejected"));
    }

    [Theory]
    [InlineData("LaterButton", false)]
    [InlineData("EarlierButton", true)]
    public void Children_get_no_links_to_our_pages_from_the_first_answer_on(string button, bool hasLinks)
    {
        // Written and closed before the game opens the same store, so that it starts with the
        // onboarding already done.
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetInt("GamesPressCount", 3);
        }
        using var game = Start(("SeniorAge", "18"), ("YoutubeLink", "https://wubbix.example/films"), ("YoutubeLinkMode", "2"));
        var gate = game.Find("GatePanel");
        for (int i = 0; i < 4; i++) game.Tap(gate.Find(button)!);
        game.StepSeconds(.5f);
        game.Tap(gate.Find("AgreeButton")!);
        game.StepSeconds(1);
        // Only a grown-up is asked about ads after the year, so a child has no such button to tap.
        if (hasLinks) game.Tap(gate.Find("YesButton")!);
        game.StepSeconds(1);
        GamesMenu.Instance!.Show();
        Assert.Equal((hasLinks, hasLinks), (GateManager.IsSenior(), SocialLinksBar.Instance!.IsActive));
    }

    [Fact]
    public void Where_a_consent_service_asks_the_start_waits_for_the_answer_once()
    {
        Dictionary<string, string> remote = new() { ["AdmobUMPEnabled"] = "true", ["SeniorAge"] = "18" };
        // Start can't be used here, because it waits until the game is ready, and that comes only
        // after the tap on the consent form.
        using (var game = new StartedGame(folder, Now, new() { Published = remote, Values = remote }))
        {
            game.StepSeconds(3);
            Assert.False(AppManager.Ready);
            game.Tap(game.Find("ConsentFormCamera").Find("YesButton")!);
            game.WaitUntilReady();
            Assert.Equal((true, 1), (GateManager.IsGDPRPersonalizationApproved(), game.Count("GDPRGateApproved")));
        }
        using var again = new StartedGame(folder, Now, new() { Published = remote, Values = remote });
        again.WaitUntilReady();
        Assert.Equal(0, again.Count("GDPRGateApproved"));
    }

    [Fact]
    public void No_consent_is_taken_from_a_service_that_fails()
    {
        using var game = Start(("AdmobUMPEnabled", "true"), ("SeniorAge", "18"), ("ShowGatePanelSetting", "0"), ("Trouble.LocalConsentClient", "1"));
        // The failure counts as no approval, but it doesn't hold the player up either.
        Assert.Equal((false, false), (GateManager.IsGDPRPersonalizationApproved(), GateManager.IsGateRequired()));
    }

    private StartedGame Start(params (string Key, string Value)[] remote)
    {
        // Values is filled as well as Published, so the settings can be read before anything is
        // fetched or activated. A key given twice makes ToDictionary throw.
        var game = new StartedGame(folder, Now, new() { Published = remote.ToDictionary(), Values = remote.ToDictionary() }, hasAnswered: false);
        game.WaitUntilReady();
        game.StepSeconds(1);
        return game;
    }
}
