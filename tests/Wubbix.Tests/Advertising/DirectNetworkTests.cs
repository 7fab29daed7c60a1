/*
 * Runs AdmobAds on a stage against a FakeClient that keeps the ads it was asked for and lets a
 * test play the network's part. Connect prepares the settings and the client, adds the component
 * and steps the stage; after that a test reports loads through the client and ad events through
 * the ad's listener. Results given to Show's callback gather in one list. The client keeps just
 * the newest ad of a type, so a test must hold on to the first ad to see whether it was replaced.
 */
using Engine.Tests;
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Tests.Advertising;

/// <summary>Ads from a network that is asked without a mediation.</summary>
public sealed class DirectNetworkTests : StageFixture
{
    private readonly FakeClient client = new();
    private readonly List<AdResult> heard = [];
    private AdmobAds ads = null!;

    private void Connect(bool isEUKnown = true, params (string, string)[] remote)
    {
        // Remote values, client and the AdIsEU preference are set before AdmobAds exists, so that
        // it finds them from the start. Without the preference, the ten steps below lead to no ad
        // request.
        FirebaseHelper.Activate(remote.ToDictionary());
        OutsideServices.Current.DirectAds = client;
        if (isEUKnown) Stage.Preferences.SetInt("AdIsEU", 1);
        ads = new(isMature: false, loadDelay: 0, new("i", "r", "b", AppOpen: "o"));
        Stage.Scenes.Lasting.Add(new Node("Ads") { ads });
        Step(10);
    }

    private void Show(AdType type) => ads.Show(type, heard.Add, static () => { });

    /// <summary>
    /// A film closed without a reward counts as skipped, while other ads are finished by closing. A
    /// second "closed" or a late "failed" must neither add a result nor change the first.
    /// </summary>
    [Theory]
    [InlineData(AdType.Rewarded, "closed", AdResult.Skipped)]
    [InlineData(AdType.Rewarded, "rewarded, closed, closed", AdResult.Finished)]
    [InlineData(AdType.Rewarded, "rewarded, closed, failed", AdResult.Finished)]
    [InlineData(AdType.Rewarded, "failed", AdResult.Failed)]
    [InlineData(AdType.Interstitial, "closed", AdResult.Finished)]
    [InlineData(AdType.AppOpen, "closed", AdResult.Finished)]
    public void An_ad_ends_once_and_the_next_one_is_loaded(AdType type, string fate, AdResult expected)
    {
        Connect();
        var first = client.Load(type);
        Step();
        Assert.True(ads.IsReady(type));
        Show(type);
        foreach (string step in fate.Split(", "))
        {
            if (step == "rewarded") first.Listener.OnRewarded();
            else if (step == "closed") first.Listener.OnClosed();
            else first.Listener.OnFailed("broken");
        }
        Step(5);
        Assert.Equal([expected], heard);
        Assert.True(first.IsDestroyed);
        // The client's entry was overwritten by a new request, so another object here means that
        // the next ad is being loaded.
        Assert.NotSame(first, client.Ads[type]);
    }

    [Fact]
    public void No_ad_is_asked_for_before_it_is_known_whether_consent_is_needed()
    {
        Connect(isEUKnown: false);
        Assert.Empty(client.Ads);
        // The 10 steps in Connect were too few. After 110 more, the ads are requested although the
        // test never set the preference; the banner is still left out.
        Step(110);
        Assert.Equal([AdType.Rewarded, AdType.Interstitial, AdType.AppOpen], client.Ads.Keys.Order());
        // Connect passes isMature as false, which reaches the client as an app for children with
        // rating G.
        Assert.Equal((true, ContentRating.G), client.Started);
    }

    [Fact]
    public void A_banner_is_made_when_it_is_asked_for_and_stays()
    {
        Connect();
        Assert.False(client.Ads.ContainsKey(AdType.Banner));
        // Asking whether the banner is ready is also what requests it: there was no entry a line
        // earlier, and client.Load below would throw without one.
        Assert.False(ads.IsReady(AdType.Banner));
        client.Load(AdType.Banner);
        Step();
        Assert.True(ads.IsReady(AdType.Banner));
        Show(AdType.Banner);
        ads.Hide(logError: true);
        // Showing has turned the fake ad's CanShow off, yet the banner stays ready after hiding,
        // and it reports no result.
        Assert.True(ads.IsReady(AdType.Banner));
        Assert.Empty(heard);
    }

    [Fact]
    public void Films_may_wait_until_one_is_wanted()
    {
        Connect(remote: ("LoadByDemandRewarded", "1"));
        Assert.False(client.Ads.ContainsKey(AdType.Rewarded));
        // The remote value "1" held the film back through all of Connect's steps; this call
        // requests it at once, without another step.
        ads.TryLoadByDemand(AdType.Rewarded);
        Assert.True(client.Ads.ContainsKey(AdType.Rewarded));
    }

    private sealed class FakeClient : IDirectAdClient
    {
        public Dictionary<AdType, FakeAd> Ads { get; } = [];
        public (bool?, ContentRating) Started { get; private set; }

        public void Initialize(string appId, bool? isForChildren, ContentRating maxRating, Action ready)
        {
            Started = (isForChildren, maxRating);
            // Reports ready before Initialize returns, so callers must cope with the callback
            // arriving inside their own call.
            ready();
        }

        public IDirectAd Load(AdType type, string adUnit, IReadOnlyDictionary<string, string> extras, IDirectAdListener listener) => Ads[type] = new(listener);

        public IDirectAd LoadBanner(string adUnit, IReadOnlyDictionary<string, string> extras, BannerPosition position, bool isAdaptive, IDirectAdListener listener) =>
            Ads[AdType.Banner] = new(listener);

        /// <summary>The ad that was asked for is there.</summary>
        public FakeAd Load(AdType type)
        {
            // CanShow is set before the listener is told, so a listener that checks it in OnLoaded
            // sees an ad it can show. Throws if that type was never requested.
            Ads[type].CanShow = true;
            Ads[type].Listener.OnLoaded();
            return Ads[type];
        }
    }

    private sealed class FakeAd(IDirectAdListener listener) : IDirectAd
    {
        public IDirectAdListener Listener => listener;
        public bool CanShow { get; set; }
        public bool IsDestroyed { get; private set; }
        public string? AdapterName => null;
        public float Height => 50;
        public void Show() => CanShow = false;
        public void Hide() { }
        public void Destroy() => IsDestroyed = true;
    }
}
