/*
 * Checks cross promotion from creative names and links, through the choice of a campaign, to the
 * carousel and film that show it. Tests first set remote values, preferences or the installed
 * package check, then ask CrossPromoCampaigns directly or call CrossPromoAds.Show, which answers
 * through an AdResult callback. Those that show something call OpenCanvas beforehand, so that
 * camera and canvas are in the scene.
 */
using Engine.Tests;
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.Promo;

public class CrossPromoTests : StageFixture
{
    private static CrossPromoCampaigns Campaigns => CrossPromoCampaigns.Instance;

    /// <summary>
    /// Not simply the first digit counts: 2b gives 2 when a hyphen follows, but 2b7 gives 7.
    /// </summary>
    [Theory]
    [InlineData("04-create-desc", 4)]
    [InlineData("summer_12", 12)]
    [InlineData("big-v2-blue", 2)]
    [InlineData("big-2b-7", 2)]
    [InlineData("2b7-blue", 7)]
    public void A_creative_has_the_first_number_of_its_name(string name, int id) => Assert.Equal(id, Creative.Read($"art/promotion/plonkit/images/{name}.svg").Id);

    [Fact]
    public void A_creative_without_a_number_is_refused() => Assert.Throws<FormatException>(static () => Creative.Read("art/promotion/plonkit/images/poster.svg"));

    [Theory]
    [InlineData("https://a.example/x", "https://a.example/x?campaign=fun%26games&image=i-00")]
    [InlineData("https://a.example/x?y=1", "https://a.example/x?y=1&campaign=fun%26games&image=i-00")]
    public void Links_tell_where_the_player_comes_from(string link, string expected) =>
        Assert.Equal(expected, CrossPromoCampaigns.AddValues(link, ("campaign", "fun&games"), ("adgroup", ""), ("image", "i-00")));

    [Fact]
    public void Remote_values_decide_who_is_offered()
    {
        // A blank link takes out Plonkit, the list of restricted campaigns Tessivo, and the stored
        // click Quibbet, because showing after a click is off. The unknown name in the list does
        // no harm.
        FirebaseHelper.Activate(new Dictionary<string, string>
        {
            ["CrossLinkPlonkit"] = " ", ["CrossPromoMtrOnlyCampaigns"] = "tessivo, nonsense", ["CrossPromoShowAfterClick"] = "false", ["CrossPromoSproingleRatio"] = "0",
        });
        Stage.Preferences.SetInt("BirthYear", Stage.Clock.UtcNow.Year - 7);
        Stage.Preferences.SetInt(CrossPromoCampaigns.ClickedKey(CrossCampaign.Quibbet), 1);
        Assert.Equal([CrossCampaign.Sproingle, CrossCampaign.Zandrel], Campaigns.GetAvailableCampaigns(isBanner: false));
        // A ratio of 0 leaves Sproingle available but keeps it from being drawn. The choice is
        // repeated because a single draw could miss it by chance.
        for (int i = 0; i < 50; i++) Assert.Equal(CrossCampaign.Zandrel, Campaigns.ChooseCampaign());
    }

    [Fact]
    public void What_the_player_has_already_is_offered_last()
    {
        // Tessivo is the one game not installed, so it must come first in each sorting.
        OutsideServices.Current.IsPackageInstalled = static package => package != "com.velmora.tessivo";
        for (int i = 0; i < 50; i++) Assert.Equal(CrossCampaign.Tessivo, Campaigns.ChooseMainCampaignAndSort()[0]);
        OutsideServices.Current.IsPackageInstalled = static _ => true;
        Assert.False(Campaigns.HasMainCampaign);
        Assert.Empty(Campaigns.ChooseMainCampaignAndSort());
    }

    [Fact]
    public void A_film_waits_for_the_player_and_then_leads_to_the_game()
    {
        OpenCanvas();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["CrossPromoVideoMode"] = "2" });
        Campaigns.ForceInterstitialCampaign(CrossCampaign.Sproingle, "");
        new CrossPromoAds().Show(AdType.Interstitial, static _ => { }, static () => { });
        var film = Stage.Scenes.Get<CrossVideoController>()!;
        var player = Stage.Scenes.Get<FilmPlayer>()!;
        // The pause frames come from the playable data itself, so the test follows them when they
        // change.
        var pauses = CrossPromoCampaigns.TryGetPlayableData("00-sproingle")!.PauseData;

        film.VideoClicked();
        foreach (var pause in pauses)
        {
            Step(240);
            // The film must stand exactly on the pause frame after ample time, with the finger
            // showing, and run on only after a click hides the finger.
            Assert.Equal(pause.Frame, player.Frame);
            Assert.True(FingerTweener.Instance!.Node.Active);
            film.VideoClicked();
            Assert.False(FingerTweener.Instance.Node.Active);
        }
        Step(30);
        Assert.True(player.Frame > pauses[^1].Frame);
        // With the last pause behind it, a click no longer resumes the film but closes it and
        // records the promotion click.
        film.VideoClicked();
        Assert.False(film.Node.Active);
        Assert.Contains("cross_promotion_click", File.ReadAllText(Path.Combine(Stage.DataFolder, LocalAttribution.FileName)));
    }

    [Theory]
    [InlineData(2, "film, none, film, none")]
    [InlineData(1, "film, film, film, film")]
    [InlineData(0, "none, none, none, none")]
    public void Films_come_every_so_often(int every, string expected)
    {
        OpenCanvas();
        // With 2, the first advert is a film and then every second one; 1 makes each advert a film
        // and 0 turns films off.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["CrossPromoVideoCounterMax"] = $"{every}" });
        var network = new CrossPromoAds();
        var seen = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            network.Show(AdType.Interstitial, static _ => { }, static () => { });
            seen.Add(CrossPromoCarousel.IsLastVideo ? "film" : "none");
            CrossPromoCarousel.Instance!.Close();
        }
        Assert.Equal(expected, string.Join(", ", seen));
    }

    [Fact]
    public void The_carousel_answers_once_and_only_when_it_is_closed()
    {
        OpenCanvas();
        var network = new CrossPromoAds();
        var results = new List<AdResult>();
        Campaigns.ForceInterstitialCampaign(CrossCampaign.Zandrel, "");
        Assert.True(network.IsReady(AdType.Interstitial));
        network.Show(AdType.Interstitial, results.Add, static () => { });
        Assert.Equal(CrossCampaign.Zandrel, Campaigns.CurrentCampaign);
        Step(120);
        // No result may arrive while the carousel is open, however long the player looks at it.
        Assert.Empty(results);

        // Single throws unless exactly one visible button has this name, so hidden close buttons
        // are filtered out first.
        CrossPromoCarousel.Instance!.Node.GetAllBelow<Button>().Single(static button => button.Node is { Name: "CloseButton", ActiveInScene: true }).Click();
        Assert.False(CrossPromoCarousel.Instance.Node.Active);
        Assert.Equal([AdResult.Finished], results);
    }

    [Fact]
    public void Nothing_to_offer_is_a_failed_ad()
    {
        OpenCanvas();
        // A blank link for each campaign leaves nothing to offer, and both kinds of advert then
        // fail at once, without a step.
        FirebaseHelper.Activate(Enum.GetNames<CrossCampaign>().ToDictionary(static name => "CrossLink" + name, static _ => " "));
        var results = new List<AdResult>();
        new CrossPromoAds().Show(AdType.Interstitial, results.Add, static () => { });
        new CrossPromoAds().Show(AdType.Banner, results.Add, static () => { });
        Assert.Equal([AdResult.Failed, AdResult.Failed], results);
    }

    private void OpenCanvas()
    {
        var camera = new Camera();
        Scene.Add(new Node("Camera", 0, 0, -10) { camera });
        Scene.Add(CrossProCanvas.Build(camera));
    }
}
