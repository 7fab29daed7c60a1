namespace Wubbix.Services;

/// <summary>The player's consent in the words that all ad networks share.</summary>
public static class ConsentManager
{
    private const string PURPOSE_CONSENT_KEY = "IABTCF_PurposeConsents", All = "11111111111", None = "0";

    /// <summary>Written by consent forms beside the purposes; those mean nothing without it.</summary>
    private const string WholeConsentKey = "IABTCF_TCString";

    private static readonly string[] PartialKeys = [PURPOSE_CONSENT_KEY, "IABTCF_CmpSdkID", "IABTCF_gdprApplies"];

    /// <summary>Takes away what a consent that was never finished has left; some networks would take it for a refusal.</summary>
    public static void ClearPartialConsent()
    {
        var preferences = Stage.Current.Preferences;
        if (preferences.GetText(WholeConsentKey) != "") return;
        foreach (string key in PartialKeys) preferences.Delete(key);
    }

    public static bool IsConsentGranted() => Stage.Current.Preferences.GetText(PURPOSE_CONSENT_KEY) is ['1', ..];

    public static void SetConsent(bool isApproved) => Stage.Current.Preferences.SetText(PURPOSE_CONSENT_KEY, isApproved ? All : None);
}
