/*
 * Reaches the plugin's main class by name and waits for word of the start. Each setting has its
 * own call, and StartMediation sends neither data protection nor test devices, so whoever starts
 * the plugin must send those separately. StartMediation keeps the callback and passes this object
 * along; the plugin then calls Invoke, which translates the outcome for that callback.
 */
using Wubbix.Services;

namespace Wubbix.Ads.Platforms.Android;

/// <summary>Starts the plugin and hears how that went.</summary>
public sealed class KAdsSdkFacade(IJavaBridge bridge) : IKAdsSdkFacade, IJavaProxy
{
    private const int NotSet = -1;

    /// <summary>
    /// Null until StartMediation, and replaced by each further start, so only the latest caller
    /// hears the outcome.
    /// </summary>
    private Action<bool, string>? initialised;

    public string JavaInterface => KAdsAndroidUtils.InitialisationCallback;

    public bool IsKAdsInitialized() => Call("isInitialized") is true;
    public void SetLoggingDebug(bool isOn) => Call("setLoggingDebug", isOn);
    public void SetUserId(string id) => Call("setUserId", id);
    public void SetSegment(string name, IReadOnlyDictionary<string, string> segments) => Call("setSegment", name, KAdsAndroidUtils.ConvertDictionaryToHashMap(segments));
    public void SetGDPRDataProtectionPolicy(GDPRDataProtection policy) => Call("setGDPRDataProtection", policy.Consent);
    /// <summary>
    /// Turned round, because the plugin's question is whether not to sell: a consent of true is
    /// sent as false.
    /// </summary>
    public void SetDoNotSellDataProtectionPolicy(DoNotSellDataProtection policy) => Call("setDoNotSellDataProtection", !policy.Consent);
    /// <summary>
    /// The outer brackets matter: a bare string array would itself become the argument list, so two
    /// devices would arrive as two arguments instead of one array.
    /// </summary>
    public void SetTestMode(IReadOnlyList<string> deviceIds) => Call("setTestMode", [deviceIds.ToArray()]);
    public void ShowMediationDebugger() => Call("showMediationDebugger");

    // ---- This plugin knows no such things.

    public void SetSafeAreaParam(bool isOn) { }
    public void SetPopupOverlayParam(bool isOn) { }
    public void SetATTrackingAuthorized(bool isAuthorized) { }

    public void StartMediation(InitParameters parameters, Action<bool, string> initialised)
    {
        this.initialised = initialised;
        // The order is the plugin's, as arguments have no names. An open choice goes as -1, so
        // that it differs from a no, which is 0. The lists must not be null, for ToArray runs
        // before Call and so outside its fallback.
        Call("startMediation", this,
            (int)parameters.Mediation,
            parameters.IsChildrenPrivacyProtectionEnabled is { } protectsChildren ? protectsChildren ? 1 : 0 : NotSet,
            parameters.AppKey,
            parameters.ContentRating is { } rating ? (int)rating : NotSet,
            parameters.BannerAdUnitIds.ToArray(),
            parameters.StandardInterstitialAdUnitIds.ToArray(),
            parameters.StandardRewardedVideoAdUnitIds.ToArray(),
            parameters.PostBidInterstitialAdUnitId,
            parameters.PostBidRewardedVideoAdUnitId,
            parameters.GoogleAdMobPreloadEnabled,
            parameters.SegmentName,
            KAdsAndroidUtils.ConvertDictionaryToHashMap(parameters.Segments));
    }

    /// <summary>
    /// Reacts to two names and passes over others. The complaint is read only on failure, where the
    /// plugin must send at least one argument.
    /// </summary>
    public void Invoke(string method, params object?[] arguments)
    {
        if (method == "onInitialisationCompleted") initialised?.Invoke(true, "");
        else if (method == "onInitialisationFailed") initialised?.Invoke(false, (string?)arguments[0] ?? "");
    }

    private object? Call(string method, params object?[] arguments) =>
        OutsideCall.Try<object?>("The ads plugin", fallback: null, () => bridge.Call(KAdsAndroidUtils.SdkWrapper, method, arguments));
}
