/*
 * Carries the settings for a start to the ads plugin, as static calls by name, and brings the
 * outcome back. StartMediation keeps the caller's callback, sends the test devices and the data
 * protection, and only then starts, handing this object over as the one to answer. The plugin
 * answers through Invoke, which finds the kept callback in the field that both share. Calls go out
 * through one helper, with null as the answer to fall back on.
 */
using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>Starts the plugin and hears how that went.</summary>
public sealed class KAdsSdkFacade(IJavaBridge bridge) : IJavaProxy
{
    private const int NotSet = -1;

    private Action<bool, string>? initialised;

    public string JavaInterface => KAdsAndroidUtils.InitialisationCallback;

    /// <summary>
    /// Only a true counts: null, the fallback of a failed call, reads as not initialised.
    /// </summary>
    public bool IsKAdsInitialized() => Call("isInitialized") is true;
    public void SetLoggingDebug(bool isOn) => Call("setLoggingDebug", isOn);

    public void SetUserId(string id) => Call("setUserId", id);

    public void SetSegment(string name, IReadOnlyDictionary<string, string> segments) =>
        Call("setSegment", name, KAdsAndroidUtils.ConvertDictionaryToHashMap(segments));

    public void ShowMediationDebugger() => Call("showMediationDebugger");

    /// <param name="initialised">Called once, on any thread, with the plugin's complaint if it can't start.</param>
    public void StartMediation(InitParameters parameters, Action<bool, string> initialised)
    {
        this.initialised = initialised;
        // The brackets keep the list together as a single argument; without devices, nothing is
        // sent.
        if (parameters.TestModeDeviceIds is { } devices) Call("setTestMode", [KAdsAndroidUtils.ValidateList(devices)]);
        SetupDataProtection(parameters.Policy);
        // What was left open travels as -1, since 0 already means no: for children's privacy, null
        // gives -1, false 0 and true 1.
        Call("startMediation", this,
            (int)parameters.Mediation,
            parameters.IsChildrenPrivacyProtectionEnabled is { } protectsChildren ? protectsChildren ? 1 : 0 : NotSet,
            parameters.AppKey,
            parameters.ContentRating is { } rating ? (int)rating : NotSet,
            KAdsAndroidUtils.ValidateList(parameters.BannerAdUnitIds),
            KAdsAndroidUtils.ValidateList(parameters.StandardInterstitialAdUnitIds),
            KAdsAndroidUtils.ValidateList(parameters.StandardRewardedVideoAdUnitIds),
            parameters.PostBidInterstitialAdUnitId,
            parameters.PostBidRewardedVideoAdUnitId,
            parameters.GoogleAdMobPreloadEnabled,
            parameters.SegmentName,
            KAdsAndroidUtils.ConvertDictionaryToHashMap(parameters.Segments));
    }

    public void Invoke(string method, params object?[] arguments)
    {
        // Names other than these two are passed over. A null complaint becomes an empty text.
        if (method == "onInitialisationCompleted") initialised?.Invoke(true, "");
        else if (method == "onInitialisationFailed") initialised?.Invoke(false, (string?)arguments[0] ?? "");
    }

    private void SetupDataProtection(IDataProtection policy)
    {
        if (policy is GDPRDataProtection gdpr) Call("setGDPRDataProtection", gdpr.Consent);
        // The plugin is told whether not to sell, the reverse of consent: a consent of true goes
        // out as false.
        if (policy is DoNotSellDataProtection sale) Call("setDoNotSellDataProtection", !sale.Consent);
    }

    private object? Call(string method, params object?[] arguments) =>
        OutsideCall.Try<object?>("The ads plugin", fallback: null, () => bridge.Call(KAdsAndroidUtils.SdkWrapper, method, arguments));
}
