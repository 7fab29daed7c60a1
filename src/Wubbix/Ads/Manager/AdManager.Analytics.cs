/*
 * Turns what happens to ads into analytics events and keeps a stored sum of the dollars they have
 * earned. Loads, payments and purchases come in through the static methods, while the showing,
 * banner and availability code calls the private Send methods directly. A payment goes through
 * Register, which adds it to the sum and then checks the target; a purchase goes straight to that
 * check. Banners are counted as shown only when a payment for one arrives, other ads when they
 * start. Most events share the fields that Describe builds.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>What is told about ads, and what they have earned.</summary>
public sealed partial class AdManager
{
    public const string BackupCloseEvent = "AdBackupClose";

    /// <summary>
    /// Names under which the sum and the flag are stored on the device; with other names, what
    /// players have already stored would no longer be found.
    /// </summary>
    private const string TotalRevenueKey = "TTTAAARRR", TargetReachedKey = "TargetReachedSent";

    /// <summary>In US dollars, since the first start.</summary>
    public static float TotalAdRevenue
    {
        get => Stage.Current.Preferences.GetFloat(TotalRevenueKey);
        set => Stage.Current.Preferences.SetFloat(TotalRevenueKey, value);
    }

    private bool TargetReachedSent
    {
        get => Stage.Preferences.GetInt(TargetReachedKey) > 0;
        set => Stage.Preferences.SetInt(TargetReachedKey, value ? 1 : 0);
    }

    /// <summary>A network has loaded an ad; from any thread.</summary>
    public static void NotifyAdLoaded(AdData data, string networkName, string? mediatedName) =>
        MainThreadDispatcher.RunOnMainThread(() => Instance.Run(Instance.SendAdLoaded(data, networkName, mediatedName)));

    /// <summary>An ad that was paid for has been seen.</summary>
    public static void RegisterImpressionRevenue(string platform, string adSource, string? adUnit, AdType type, string currency, double revenue, IAdNetwork network) =>
        Instance.Register(platform, adSource, adUnit ?? "", type, currency, revenue, network);

    /// <summary>The player has bought something.</summary>
    public static void RegisterIAP()
    {
        if (!FirebaseHelper.GetBool("AdTargetForIAP", false)) return;
        // No finite target is above this, so only the remote target and hours and the stored flag
        // can still hold the event back.
        Instance.SendTargetIfReached(float.MaxValue);
    }

    /// <summary>The player has closed an ad that stood in for another.</summary>
    public static void OnAdBackupClose() => Helper.SendAnalyticsEvent(BackupCloseEvent);

    /// <summary>Analytics know only one kind of ad that fills the screen by itself.</summary>
    private static AdType GetTypeForAnalytics(AdType type) => type == AdType.AppOpen ? AdType.Interstitial : type;

    private void Register(string platform, string adSource, string adUnit, AdType type, string currency, double revenue, IAdNetwork network)
    {
        // Showing a banner sends no event of its own, so each paid impression counts as one show,
        // whatever its currency.
        if (type == AdType.Banner) SendAdShow(bannerFlow, network);
        string format = $"{GetTypeForAnalytics(type)}";
        helper.SendAdRevenueTracking(adSource, platform, currency, revenue, adUnit, format);
        // Nothing is converted here: other currencies get the revenue tracking above but neither
        // enter the sum nor send the events below.
        if (!currency.Equals("USD", StringComparison.OrdinalIgnoreCase)) return;
        // Has to come before the data is built, so that the total sent includes this impression:
        // 0.50 earned before and 0.02 now are sent as 0.52.
        TotalAdRevenue += (float)revenue;
        var data = new Dictionary<string, object>
        {
            ["ad_platform"] = platform, ["ad_source"] = adSource, ["ad_unit_name"] = adUnit, ["ad_format"] = format, ["currency"] = currency,
            ["value"] = revenue, ["mtr"] = isMature ? 1 : 0, ["class"] = GetClass(type, network), ["totalAdRevenue"] = TotalAdRevenue,
        };
        helper.SendAnalyticsEvent("ad_impression", data, sendCountEvent: true);
        helper.SendAnalyticsEvent("custom_ad_impression", data, sendCountEvent: true);
        SendTargetIfReached(TotalAdRevenue);
    }

    /// <summary>Once, and only in the player's first hours.</summary>
    private void SendTargetIfReached(float reached)
    {
        float target = FirebaseHelper.GetFloat("AdTargetTotal", -1);
        int hours = FirebaseHelper.GetInt("AdTargetHours", 1);
        // A negative target, the default, switches the event off. Whole hours are compared, so
        // with a limit of 1 a player at 1.9 hours still counts and one at 2.0 doesn't.
        if (TargetReachedSent || target < 0 || target > reached || Math.Floor(HoursSinceFirstRun) > hours) return;
        helper.SendAnalyticsEvent("ad_target", new() { ["targetTotal"] = target, ["targetHours"] = hours });
        helper.SendTrackingEvent("ad_target");
        TargetReachedSent = true;
    }

    private IEnumerator<Wait> SendAdLoaded(AdData data, string networkName, string? mediatedName)
    {
        // Taken before the frame is given away, so that the pause doesn't count as loading time.
        double seconds = (Clock.UtcNow - data.InitTime).TotalSeconds;
        // Whoever waits for the ad comes first.
        yield return Wait.Frame;
        helper.SendAnalyticsEvent("AdLoaded", new()
        {
            ["type"] = $"{data.Type}", ["network"] = networkName, ["mediated"] = mediatedName ?? "", ["segment"] = $"{data.Segment}",
            ["loadTimeSeconds"] = FormattableString.Invariant($"{seconds}"),
        });
    }

    private void SendAdShow(AdFlow flow, IAdNetwork network)
    {
        var type = helper.GetAdType(flow);
        var data = Describe(flow, network, type);
        data["secondary"] = network == networkSecondary ? 1 : 0;
        data["mtr"] = isMature ? 1 : 0;
        data["class"] = GetClass(type, network);
        // Campaign and format are read from shared state at this moment, so for these networks the
        // call has to come after the ad has been chosen.
        if (IsCross(network))
        {
            data["App"] = $"{CrossPromoCampaigns.Instance.CurrentCampaign}";
            data["AdFormat"] = CrossPromoCarousel.IsLastVideo ? "Video" : "Image";
        }
        string name = $"{GetCrossPrefix(network)}AdShow";
        // The real type is used here but the simplified one for the second event: an AppOpen ad of
        // the secondary network sends AdShowAppOpen and then AdShowInterstitialSecondary.
        helper.SendAnalyticsEvent($"{name}{type}", data, sendCountEvent: type != AdType.Banner);
        if (network != networkSecondary) return;
        data.Remove("secondary");
        helper.SendAnalyticsEvent($"{name}{GetTypeForAnalytics(type)}Secondary", data, sendCountEvent: type != AdType.Banner);
    }

    /// <summary>
    /// A banner ends here too, as Finished, each time an active one is hidden.
    /// </summary>
    private void SendAdDone(AdFlow flow, IAdNetwork network, AdResult result)
    {
        var data = Describe(flow, network, helper.GetAdType(flow));
        data["result"] = $"{result}";
        data["placement"] = GetPlacement(flow);
        helper.SendAnalyticsEvent($"{GetCrossPrefix(network)}AdDone", data);
    }

    private void SendAdClick(AdFlow flow, IAdNetwork network)
    {
        var type = helper.GetAdType(flow);
        helper.SendAnalyticsEvent($"AdClick{GetTypeForAnalytics(type)}", Describe(flow, network, type));
    }

    /// <summary>
    /// The play time has to be a reading of Clock.RealTime, as it is subtracted from that clock.
    /// </summary>
    private void SendAdBusyTap(AdFlow flow, IAdNetwork network, double adPlayTime)
    {
        var type = helper.GetAdType(flow);
        var data = Describe(flow, network, type);
        // Unlike GetPlacement, this keeps AppOpen apart from Interstitial.
        data["placement"] = $"{type}";
        data["secondsSinceAdPlay"] = (int)Math.Round(Clock.RealTime - adPlayTime);
        data["secondsSinceResume"] = (int)Math.Round(Clock.RealTime - lastResumeTime);
        helper.SendAnalyticsEvent("AdBusyTap", data);
    }

    private void SendAdNotReady(AdFlow flow) => helper.SendAnalyticsEvent("AdNotReady", new() { ["placement"] = GetPlacement(flow), ["flow"] = $"{flow}" });

    /// <summary>
    /// Sent only for a flow that has no other backup, so after a fallback it names the last flow
    /// tried, not the one first asked for.
    /// </summary>
    private void SendAdNotAllowed(AdFlow flow, string reason) =>
        helper.SendAnalyticsEvent("AdNotAllowed", new() { ["placement"] = GetPlacement(flow), ["flow"] = $"{flow}", ["reason"] = reason });

    /// <summary>
    /// Only a wait that brought an ad is told; one that ran out sends nothing here.
    /// </summary>
    private void SendAdLoadedAfterWait(AdFlow flow, double seconds) => helper.SendAnalyticsEvent(
        $"AdLoadedAfterWait{helper.GetAdType(flow)}", new() { ["placement"] = GetPlacement(flow), ["flow"] = $"{flow}", ["delay"] = (float)seconds });

    private string GetPlacement(AdFlow flow) => $"{GetTypeForAnalytics(helper.GetAdType(flow))}";

    /// <summary>Who reads the analytics knows the two names the other way round: "network" is who served the ad, "mediated" who asked them.</summary>
    private static Dictionary<string, object> Describe(AdFlow flow, IAdNetwork network, AdType type) => new()
    {
        ["flow"] = $"{flow}", ["network"] = network.GetMediatedNetwork(type) ?? "", ["segment"] = $"{network.GetSegment(type)}", ["mediated"] = network.GetName(),
    };

    /// <summary>
    /// The type is checked first, so an AppOpen ad of the secondary network is AppOpen;
    /// cross-promotion networks fall under Primary.
    /// </summary>
    private string GetClass(AdType type, IAdNetwork network) => type == AdType.AppOpen ? "AppOpen" : network == networkSecondary ? "Secondary" : "Primary";

    private string GetCrossPrefix(IAdNetwork network) => IsCross(network) ? "Cross" : "";

    /// <summary>
    /// Compares the instances themselves, so callers have to pass the same objects that the manager
    /// holds.
    /// </summary>
    private bool IsCross(IAdNetwork network) => network == networkCross || network == networkRequestCross;
}
