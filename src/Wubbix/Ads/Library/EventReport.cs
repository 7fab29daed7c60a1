using System.Collections.Concurrent;
using System.Text.Json;

namespace Wubbix.Ads;

/// <summary>
/// Tells every step in an ad's life as a <see cref="AnalyticsEventSignal"/>, so that it can be seen where ads get lost. Silent until it is
/// switched on. May be called on any thread; who listens hears on the main one.
/// </summary>
public sealed class EventReport(CoreThreadDispatcher dispatcher)
{
    private const string RequestId = "request_id", PlacementName = "placement_name", FailureReason = "failure_reason";
    private const string UnknownNetwork = "UNKNOWN", TechVersion = "2.2.3";

    private readonly ConcurrentDictionary<AdFormat, string> awaitingReward = [];

    public bool EventLogging { get; set; }

    /// <summary>The log tells each step, too.</summary>
    public bool ExtraLoggingOptions { get; set; }

    /// <summary>Who chooses among the networks.</summary>
    public string Mediator { get; set; } = "";

    public void StartLoad(AdFormat format) => Submit(format, "start_load", (RequestId, ""));

    public void LoadSuccess(AdFormat format, KAdsAdInfo info)
    {
        Remember(format, info);
        Submit(format, "end_load_success", Network(info), Request(info), AdUnit(info));
    }

    public void LoadFailure(AdFormat format, KAdsAdInfo info, string error) =>
        Submit(format, "end_load_failure", Request(info), AdUnit(info), (FailureReason, error));

    /// <param name="price">What it has earned.</param>
    public void Show(AdFormat format, KAdsAdInfo info, double price)
    {
        Remember(format, info);
        Submit(format, "show", Network(info), Request(info), AdUnit(info), ("value", price), Placement(format, info.EntryPointId));
    }

    public void ShowFailure(AdFormat format, KAdsAdInfo info, string error) =>
        Submit(format, "unavailable", (FailureReason, error), Network(info), Request(info), AdUnit(info));

    public void Click(AdFormat format, KAdsAdInfo info) => Submit(format, "click", Network(info), Request(info), AdUnit(info));

    public void Dismiss(AdFormat format, KAdsAdInfo info) => Submit(format, "dismiss", Network(info), Request(info));

    public void Reward(AdFormat format, KAdsAdInfo info)
    {
        Remember(format, info);
        Submit(format, "reward_trigger", Network(info), Request(info), AdUnit(info));
    }

    /// <summary>The player has pressed a button that offers a film.</summary>
    public void RewardedVideosButtonPress(string entryPointId) =>
        Submit(AdFormat.RewardedVideos, "press_button", (RequestId, ""), Placement(AdFormat.RewardedVideos, entryPointId));

    /// <summary>An ad could be shown between two screens here.</summary>
    public void AdOpportunity(string entryPointId) =>
        Submit(AdFormat.Interstitials, "opportunity", (RequestId, ""), Placement(AdFormat.Interstitials, entryPointId));

    /// <summary>The player has got what the last film was watched for.</summary>
    public void RewardedVideosRewardAttribution(string product, int amount)
    {
        awaitingReward.TryRemove(AdFormat.RewardedVideos, out string? request);
        Submit(AdFormat.RewardedVideos, "reward_attribution", ("reward_product", product), ("reward_amount", amount), (RequestId, request ?? ""));
    }

    private static void DebugPrintBrakkenPayload(IReadOnlyDictionary<string, object> payload) =>
        Log.Message($"##### Ad funnel #####\n{JsonSerializer.Serialize(payload)}\n####################");

    private void Remember(AdFormat format, KAdsAdInfo info)
    {
        if (EventLogging) awaitingReward[format] = info.RequestId;
    }

    /// <param name="entries">Those without a value are left out.</param>
    private void Submit(AdFormat format, string step, params ReadOnlySpan<(string Key, object? Value)> entries)
    {
        if (!EventLogging) return;
        var payload = new Dictionary<string, object>();
        foreach (var (key, value) in entries)
            if (value is not null) payload[key] = value;
        (payload["mediator"], payload["step"], payload["tech_version"]) = (Mediator, step, TechVersion);
        if (format != AdFormat.RewardedVideos) payload["type"] = DefaultName(format);
        if (ExtraLoggingOptions) DebugPrintBrakkenPayload(payload);
        var signal = new AnalyticsEventSignal(format == AdFormat.RewardedVideos ? "video_ad_funnel" : "interstitial_banner_funnel", payload);
        dispatcher.Invoke(() => SignalBus.Instance.Fire(signal), runInline: true);
    }

    private static (string, object?) Network(KAdsAdInfo info) => ("network", info.NetworkName == UnknownNetwork ? null : info.NetworkName);
    private static (string, object?) Request(KAdsAdInfo info) => (RequestId, info.RequestId);
    private static (string, object?) AdUnit(KAdsAdInfo info) => ("ad_unit_id", info.AdUnitId);
    private static (string, object?) Placement(AdFormat format, string entryPointId) => (PlacementName, entryPointId == "" ? DefaultName(format) : entryPointId);

    private static string DefaultName(AdFormat format) => format switch
    {
        AdFormat.Banners => "banner",
        AdFormat.Interstitials => "interstitial",
        _ => "rewarded_video",
    };
}
