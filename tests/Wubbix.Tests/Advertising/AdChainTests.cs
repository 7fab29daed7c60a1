/*
 * Runs requests for ads through AdManager and CorvaneAds down to a scripted plugin, and checks
 * which answer comes back. Connect sets up the nodes, and ConnectReady also loads a film and an ad
 * between screens. Ask then writes the answer it gets into the shared list heard, while the test
 * plays the plugin's part with Tell, Load and FailLoad. Step lets time pass, which delivers the
 * plugin's messages and runs the time limits. AssertHeard closes most tests by demanding a single
 * answer and no ad left playing.
 */
using Engine.Tests;
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.Advertising;

/// <summary>From a feature's wish to its answer, with a plugin that fails in each way at each step.</summary>
public sealed class AdChainTests : StageFixture
{
    private const AdFormat Film = AdFormat.RewardedVideos, Between = AdFormat.Interstitials;

    private readonly List<string> heard = [];
    private bool isOnline = true;

    private ScriptedPlugin Connect(ScriptedPlugin plugin)
    {
        // Reads the field at each call, so a test can go offline later by changing isOnline.
        OutsideServices.Current.IsDeviceOnline = () => isOnline;
        // The helper has to be in the scene before Init, since it makes the network that talks to
        // the scripted plugin.
        Stage.Scenes.Lasting.Add(new Node("AdManager") { new Helper(plugin), new AdManager() });
        AdManager.Init(isMature: true);
        Step(5);
        return plugin;
    }

    private ScriptedPlugin ConnectReady()
    {
        var plugin = Connect(new());
        plugin.Load(Film);
        plugin.Load(Between);
        Step();
        return plugin;
    }

    private void GrowOld()
    {
        // With a life of zero minutes, Refresh finds the loaded ads expired. The empty values
        // afterwards take the setting back, so that ads loaded later don't expire at once as well.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["AdExpirationMinutes"] = "0" });
        Stage.Scenes.Get<CorvaneAds>()!.Refresh();
        FirebaseHelper.Activate(new Dictionary<string, string>());
    }

    /// <summary>
    /// Each of the four callbacks leaves its own word, so a wrong answer and a second one both show
    /// up in the list.
    /// </summary>
    private void Ask(AdFlow flow) =>
        AdManager.TryShowAd(flow, () => heard.Add("reward"), () => heard.Add("error"), () => heard.Add("skip"), () => heard.Add("none"));

    private void AssertPaysAtItsEnd(ScriptedPlugin plugin)
    {
        plugin.Tell("onAdRewarded", Film);
        plugin.Tell("onAdDismissed", Film);
        Step(5);
        AssertHeard("reward");
    }

    private void AssertHeard(string expected)
    {
        // Compares the whole list, so an answer given twice fails just like a missing one.
        Assert.Equal([expected], heard);
        Assert.False(AdManager.IsPlayingAd);
    }

    public static TheoryData<string> BeforeTheShow => ["silent start", "failed start", "broken start", "refused load", "broken load", "failed load", "broken question"];

    [Theory]
    [MemberData(nameof(BeforeTheShow))]
    public void What_never_loads_is_told_at_once(string failure)
    {
        // Failures of the start and of loading are set before Connect, because both happen during
        // its steps.
        var plugin = new ScriptedPlugin { IsSilentOnStart = failure == "silent start", StartError = failure == "failed start" ? "no net" : null };
        if (failure == "broken start") plugin.Answers["startMediation"] = static () => throw new InvalidOperationException();
        if (failure == "refused load") plugin.Answers["loadAd"] = static () => false;
        if (failure == "broken load") plugin.Answers["loadAd"] = static () => throw new InvalidOperationException();
        if (failure == "broken question") plugin.Answers["isReady"] = static () => throw new InvalidOperationException();
        Connect(plugin);
        // Comes after Connect, as there must be a load under way that can fail.
        if (failure == "failed load") plugin.FailLoad(Film);
        // No step lies between the request and the check: the answer has to come within the call
        // itself.
        Ask(AdFlow.EnergyDrink);
        AssertHeard("none");
    }

    [Theory]
    [InlineData("refused", "error")]
    [InlineData("broken", "error")]
    [InlineData("failed", "error")]
    [InlineData("never seen", "error")]
    [InlineData("closed early", "skip")]
    [InlineData("watched", "reward")]
    [InlineData("watched, everything told twice", "reward")]
    [InlineData("stuck, then tapped", "reward")]
    public void A_film_ends_in_exactly_one_answer(string fate, string expected)
    {
        var plugin = ConnectReady();
        // From here on the fate decides what the plugin says. "refused" and "broken" end inside
        // showAd, and "never seen" gets no message at all, so that only the time limit can answer
        // it.
        if (fate == "refused") plugin.Answers["showAd"] = static () => false;
        if (fate == "broken") plugin.Answers["showAd"] = static () => throw new InvalidOperationException();
        Ask(AdFlow.EnergyDrink);
        if (fate == "failed") plugin.Tell("onAdShowFailed", Film, "r", "broken film");
        if (fate.StartsWith("closed") || fate.StartsWith("watched") || fate.StartsWith("stuck")) plugin.Tell("onAdShown", Film);
        // For "twice" the reward and the closing are both told again, and still just one answer
        // may come.
        for (int i = 0; i < (fate.EndsWith("twice") ? 2 : 1); i++)
        {
            if (fate.StartsWith("watched")) plugin.Tell("onAdRewarded", Film);
            if (fate.StartsWith("closed") || fate.StartsWith("watched")) plugin.Tell("onAdDismissed", Film);
        }
        // The film was shown but never reports its end. The tap runs the action that was given to
        // the busy panel, and that has to pay.
        if (fate.StartsWith("stuck")) ((Helper)AdManager.Helper).Tap!();
        // Long enough for the time limit of a film that was never seen to run out.
        Step(110);
        AssertHeard(expected);

        // A late word about the old film, or one that has grown old, pays nobody.
        plugin.Load(Film, "next");
        // These messages belong to the first film, while "next" is loaded by now. The long wait
        // then lets the new one grow old; neither may add to the list.
        plugin.Tell("onAdRewarded", Film);
        plugin.Tell("onAdDismissed", Film);
        Step(6 * 600);
        AssertHeard(expected);
    }

    /// <summary>After some idle minutes the next film loads, while the plugin still shows the old one.</summary>
    [Theory]
    [InlineData("loads on")]
    [InlineData("is there before the end")]
    [InlineData("fails before the end")]
    public void An_old_film_pays_whatever_becomes_of_the_next_one(string next)
    {
        var plugin = ConnectReady();
        GrowOld();
        Step(5);
        // Makes sure that the next film is really loading before the old one is asked for;
        // otherwise the three cases would test nothing.
        Assert.Contains((int)Film, plugin.Loading);
        Ask(AdFlow.EnergyDrink);
        plugin.Tell("onAdShown", Film);
        if (next.StartsWith("is")) plugin.Load(Film, "next");
        if (next.StartsWith("fails")) plugin.FailLoad(Film);
        // Far longer than the 110 steps that end an unseen film. Once a film has been shown,
        // neither time nor the fate of the next one may answer for it.
        Step(700);
        Assert.Empty(heard);
        AssertPaysAtItsEnd(plugin);

        // What the next one earns is paid, too.
        heard.Clear();
        plugin.Load(Film, "next");
        Step(100);
        Ask(AdFlow.EnergyDrink);
        // The messages carry the name "next", so they count for the new film and not for the one
        // already paid.
        foreach (string step in (string[])["onAdShown", "onAdRewarded", "onAdDismissed"]) plugin.Tell(step, Film, "next");
        Step(5);
        AssertHeard("reward");
    }

    [Fact]
    public void Without_a_network_a_film_is_refused_at_once()
    {
        ConnectReady();
        isOnline = false;
        // Gives the change of isOnline time to be noticed before the request.
        Step(20);
        Ask(AdFlow.EnergyDrink);
        AssertHeard("none");
    }

    [Fact]
    public void A_film_that_is_wanted_just_when_it_grows_old_plays_to_its_end()
    {
        var plugin = ConnectReady();
        GrowOld();
        // Asked without a step after GrowOld, so the request meets the film in the very moment of
        // its expiry.
        Ask(AdFlow.EnergyDrink);
        plugin.Tell("onAdShown", Film);
        Step(50);
        Assert.Empty(heard);
        AssertPaysAtItsEnd(plugin);
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("failed")]
    [InlineData("never seen")]
    [InlineData("closed")]
    public void Play_goes_on_after_every_ad_between_two_screens(string fate)
    {
        var plugin = ConnectReady();
        if (fate == "refused") plugin.Answers["showAd"] = static () => false;
        // Forces the ad to be shown, so that pacing can't turn the request down before the plugin
        // is reached.
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        // There is one callback for every outcome, because the game has to go on whether the ad
        // was seen or not.
        AdManager.TryShowAd(AdFlow.GameDone, () => heard.Add("on"));
        if (fate == "failed") plugin.Tell("onAdShowFailed", Between, "r", "broken ad");
        if (fate == "closed")
        {
            plugin.Tell("onAdShown", Between);
            plugin.Tell("onAdDismissed", Between);
        }
        Step(110);
        AssertHeard("on");
    }

    [Fact]
    public void The_plugin_is_started_in_its_own_words()
    {
        var plugin = Connect(new());
        var (javaClass, _, arguments) = plugin.Calls.Single(static call => call.Method == "startMediation");
        Assert.Equal("com.corvane.kadsgameplugin.KAdsSDKWrapper", javaClass);
        Assert.Equal("com.corvane.kadsgameplugin.KAdsSDKInitialisationCallback", ((IJavaProxy)arguments[0]!).JavaInterface);
        // The first argument, the callback, is checked above and left out here. The unit names
        // come out as b, i, r, though Helper passes them as i, r, b, so a mix-up would be noticed.
        Assert.Equal([0, 0, null, -1, (string[])["b"], (string[])["i"], (string[])["r"], null, null, false, null, null], arguments[1..]);
        Assert.Contains(plugin.Calls, static call => call.Method == "setGDPRDataProtection" && call.Arguments is [false]);

        plugin.Load(Film);
        Ask(AdFlow.EnergyDrink);
        Assert.Equal([4, "rewards", null], plugin.Calls.Single(static call => call.Method == "showAd").Arguments);
    }

    [Fact]
    public void The_plugin_hears_when_the_player_changes_their_mind()
    {
        var plugin = Connect(new());
        GateManager.SetGDPRPersonalizationApproved(true, updateConsentManager: true, wasPanelShown: false);
        // The list holds the false from the start and then the true from the change, in this
        // order.
        Assert.Equal([false, true], plugin.Calls.Where(static call => call.Method == "setGDPRDataProtection").Select(static call => call.Arguments[0]));
    }

    [Fact]
    public void The_second_mediation_hears_the_players_answers_before_it_starts()
    {
        var privacy = new HeardPrivacy();
        OutsideServices.Current.MediationPrivacy = privacy;
        // A leftover value that has to be gone after the start, as the check below demands.
        Stage.Preferences.SetText("IABTCF_PurposeConsents", "0");
        var plugin = new ScriptedPlugin();
        // Made directly, without AdManager, to choose the mediation and a player who isn't mature;
        // the latter is told on as "child True".
        Stage.Scenes.Lasting.Add(new Node("Ads") { new CorvaneAds(isMature: false, 0, CorvaneAds.Mediation.Max, new("i", "r", "b", AppKey: "key"), plugin) });
        Step(5);
        Assert.Equal(["consent False", "do not sell False", "child True"], privacy.Answers);
        Assert.False(Stage.Preferences.Has("IABTCF_PurposeConsents"));
        Assert.Equal([1, -1, "key"], plugin.Calls.Single(static call => call.Method == "startMediation").Arguments[1..4]);
    }

    [Fact]
    public void What_another_thread_tells_arrives_on_the_main_one()
    {
        var plugin = ConnectReady();
        Ask(AdFlow.EnergyDrink);
        var teller = new Thread(() =>
        {
            plugin.Tell("onAdShown", Film);
            plugin.Tell("onAdRewarded", Film);
            plugin.Tell("onAdDismissed", Film);
        });
        teller.Start();
        // All three messages have been sent before the check, so an empty list proves that they
        // wait for the next step of the main thread.
        teller.Join();
        Assert.Empty(heard);
        Step(5);
        AssertHeard("reward");
    }

    private sealed class HeardPrivacy : IMediationPrivacy
    {
        public List<string> Answers { get; } = [];

        public void SetHasUserConsent(bool hasConsent) => Answers.Add($"consent {hasConsent}");
        public void SetDoNotSell(bool doNotSell) => Answers.Add($"do not sell {doNotSell}");
        public void SetAgeRestrictedUser(bool isChild) => Answers.Add($"child {isChild}");
    }

    /// <summary>
    /// Stands in for the game's helper: it supplies a network that speaks to the scripted plugin
    /// and keeps the busy panel's action for the test to run.
    /// </summary>
    private sealed class Helper(IJavaBridge plugin) : ApplicationHelper
    {
        /// <summary>What a tap on the busy panel does.</summary>
        public Action? Tap { get; private set; }

        public override IAdNetwork GetStandardAdNetwork(bool isMature)
        {
            var ads = new CorvaneAds(isMature, 0, CorvaneAds.Mediation.Admob, new("i", "r", "b"), plugin);
            // Added to the node so that it takes part in the steps and GrowOld can find it in the
            // scene.
            Node.Add(ads);
            return ads;
        }

        public override void SetBusyPanelButtonAction(Action? action) => Tap = action;
    }
}
