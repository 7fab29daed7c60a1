namespace Wubbix.Ads.Platforms;

/// <summary>The ads plugin as a whole. A platform may leave out what means nothing to it.</summary>
public interface IKAdsSdkFacade
{
    void SetUserId(string id);
    void SetLoggingDebug(bool isOn);

    /// <summary>Ads keep away from notches.</summary>
    void SetSafeAreaParam(bool isOn);

    /// <summary>Ads may lie above the platform's own popups.</summary>
    void SetPopupOverlayParam(bool isOn);

    void SetSegment(string name, IReadOnlyDictionary<string, string> segments);
    bool IsKAdsInitialized();
    void SetGDPRDataProtectionPolicy(GDPRDataProtection policy);
    void SetDoNotSellDataProtectionPolicy(DoNotSellDataProtection policy);

    /// <summary>The player has allowed the platform's question about tracking.</summary>
    void SetATTrackingAuthorized(bool isAuthorized);

    /// <param name="initialised">Called once, on any thread, with the plugin's complaint if it can't start.</param>
    void StartMediation(InitParameters parameters, Action<bool, string> initialised);

    void SetTestMode(IReadOnlyList<string> deviceIds);
    void ShowMediationDebugger();
}
