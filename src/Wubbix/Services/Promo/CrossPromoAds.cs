/*
 * Fills the ad slots of IAdNetwork with the house's own games. Show leads to ShowBanner or
 * ShowCarousel, and both report Failed if there is no campaign or no place in the scene. A banner
 * then changes its picture whenever Refresh finds the interval over, while a carousel works
 * through callbacks for pages seen, clicked and closed. The time of the last banner load outlives
 * a single showing; the set of seen campaigns is emptied for each carousel.
 */
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Serves our other games in place of ads: the carousel between two screens, and a banner.</summary>
public sealed class CrossPromoAds : IAdNetwork
{
    /// <summary>
    /// Campaigns already reported as seen in the present carousel.
    /// </summary>
    private readonly HashSet<CrossCampaign> carouselViewedCampaigns = [];
    /// <summary>
    /// Negative infinity lets the first Refresh of an active banner load at once.
    /// </summary>
    private double bannerLastLoadTime = double.NegativeInfinity;
    /// <summary>
    /// Seconds; read anew from the remote values each time a banner is shown.
    /// </summary>
    private float bannerRefreshIntervalSeconds;

    public CrossPromoAds()
    {
        Log.Message("GeneratingCrossPromoAdsInstance: panelName=CrossPromoCarousel");
        if (Banner is null) Log.Error("Unable to locate CrossPromoBanner object in scene. Please add it to the canvas of the carousel.");
    }

    private static CrossPromoCampaigns Campaigns => CrossPromoCampaigns.Instance;
    private static CrossPromoBanner? Banner => CrossPromoBanner.Instance;

    public string GetName() => "Cross promotion";
    public AdSegment GetSegment(AdType type) => AdSegment.General;
    public string? GetMediatedNetwork(AdType type) => "none";

    /// <summary>Only looks; which game comes first is chosen when it is shown.</summary>
    public bool IsReady(AdType type) => type switch
    {
        AdType.Banner => Banner is not null,
        AdType.Interstitial => CrossPromoCarousel.Instance is not null && Campaigns.HasMainCampaign,
        _ => false,
    };

    public void Show(AdType type, Action<AdResult> onComplete, Action onClick)
    {
        Log.Message($"ShowingCrossPromoAds: type={type}");
        if (type == AdType.Banner) ShowBanner(onComplete);
        else ShowCarousel(type, onComplete);
    }

    public void Refresh()
    {
        if (Banner is not { } banner || !banner.IsActive()) return;
        double now = Stage.Current.Clock.Time;
        // Loaded at 100 s with an interval of 60 s, the banner stays through 160 s and changes at
        // the first call after that.
        if (now <= bannerLastLoadTime + bannerRefreshIntervalSeconds) return;
        banner.LoadNext();
        bannerLastLoadTime = now;
    }

    public void Hide(bool logError)
    {
        // Touches the banner alone; a carousel closes through its own button.
        if (Banner is { } banner && banner.IsActive()) banner.Hide();
    }

    public int BannerHeight() => -1;

    // Everything is on this machine already, and the carousel can always be closed.
    public void ForceAdFinish(AdType type) { }
    public void TryLoadByDemand(AdType type) { }
    public void LoadBanner() { }
    public bool NeedsInternet => false;
    public void OnPause(bool isPausing) { }

    private void ShowBanner(Action<AdResult> onComplete)
    {
        var campaigns = Campaigns.GetAvailableCampaigns(isBanner: true);
        if (campaigns.Count == 0 || Banner is null)
        {
            onComplete(AdResult.Failed);
            return;
        }
        Log.Message("Activating cross promo banner");
        bannerRefreshIntervalSeconds = FirebaseHelper.GetFloat("CrossPromoBannerRefreshInterval", 60);
        Banner.Show(campaigns);
        // Loads a picture only if the interval since the last load has passed, even when that load
        // belongs to an earlier showing. Hiding and showing the banner quickly doesn't restart the
        // count.
        Refresh();
    }

    private void ShowCarousel(AdType type, Action<AdResult> onComplete)
    {
        // Types other than Interstitial get an empty list and so end as Failed below, without a
        // main campaign being chosen.
        var campaigns = type == AdType.Interstitial ? Campaigns.ChooseMainCampaignAndSort() : [];
        if (campaigns.Count == 0 || CrossPromoCarousel.Instance is not { } carousel)
        {
            onComplete(AdResult.Failed);
            return;
        }
        // The set is emptied and the handler attached before Show, so that a page reported while
        // the carousel opens is counted for this showing.
        carouselViewedCampaigns.Clear();
        carousel.OnCampaignPanelShowing = HandleCampaignPanelImpression;
        foreach (var panel in carousel.Show(campaigns))
        {
            // Assigned rather than added: a button that is used again drops its earlier handler,
            // and with it the onComplete of an earlier showing.
            panel.SelectButton.Clicked = () => HandleCampaignClicked(panel);
            panel.CloseButton.Clicked = () => HandleCarouselCloseRequested(panel, onComplete);
        }
        // Reached only once the carousel has been shown, so failed attempts don't count. For an
        // interstitial the second key is "DInterstitialCrossPromoCounter".
        Count("DailyCrossPromoCounter");
        Count($"D{type}CrossPromoCounter");
    }

    private static void HandleCampaignClicked(CampaignPanel panel)
    {
        Log.Message($"CrossPromoIAds: HandlingCampaignSelected: panel={panel.Name}");
        // The click is noted before the link is opened.
        Stage.Current.Preferences.SetInt(CrossPromoCampaigns.ClickedKey(panel.Campaign), 1);
        Campaigns.OpenLink(panel.Campaign, panel.ImageID, panel.VideoID);
    }

    private static void HandleCarouselCloseRequested(CampaignPanel panel, Action<AdResult> onClosed)
    {
        Log.Message($"CrossPromoIAds: HandlingCarouselClosedByUser: panel={panel.Name}");
        // Closed first: what follows may want to open something itself.
        CrossPromoCarousel.Instance?.Close();
        onClosed(AdResult.Finished);
    }

    private void HandleCampaignPanelImpression(CampaignPanel panel)
    {
        // Add is false for a campaign already in the set, so swiping back to a page reports no
        // second impression.
        if (!carouselViewedCampaigns.Add(panel.Campaign)) return;
        Log.Message($"CrossPromoIAds: HandlingCampaignPanelFirstImpression: panel={panel.Name}");
        CrossPromoCampaigns.RegisterCrossAdAppsflyerAction(Campaigns.GetLink(panel.Campaign), CrossAdAction.Impression, panel.ImageID, panel.VideoID, Campaigns.InterstitialCampaignSuffix);
    }

    private static void Count(string key) => Stage.Current.Preferences.SetInt(key, Stage.Current.Preferences.GetInt(key) + 1);
}
