/*
 * Takes the settings for the plugin and drops them, so the game can run the same calls where there
 * is no plugin. Nothing is kept between calls.
 */
namespace Wubbix.Ads.Platforms.Editor;

public sealed class KAdsSdkFacade : IKAdsSdkFacade
{
    public void SetUserId(string id) { }
    public void SetLoggingDebug(bool isOn) { }
    public void SetSafeAreaParam(bool isOn) { }
    public void SetPopupOverlayParam(bool isOn) { }
    public void SetSegment(string name, IReadOnlyDictionary<string, string> segments) { }
    public bool IsKAdsInitialized() => false;
    public void SetGDPRDataProtectionPolicy(GDPRDataProtection policy) { }
    public void SetDoNotSellDataProtectionPolicy(DoNotSellDataProtection policy) { }
    public void SetATTrackingAuthorized(bool isAuthorized) { }
    /// <summary>
    /// The callback is never called, neither for success nor for failure, so nothing may wait for
    /// it.
    /// </summary>
    public void StartMediation(InitParameters parameters, Action<bool, string> initialised) { }
    public void SetTestMode(IReadOnlyList<string> deviceIds) { }
    public void ShowMediationDebugger() { }
}
