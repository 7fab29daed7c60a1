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
        if (preferences.GetText(WholeConsentKey) != "")
        {
            Log.Message("TCF data intact: TCString=present, PurposeConsents=" + preferences.GetText(PURPOSE_CONSENT_KEY));
            return;
        }
        foreach (string key in PartialKeys) preferences.Delete(key);
        Log.Message("Cleared partial TCF data (no TC string)");
    }

    public static bool IsConsentGranted()
    {
        string purposes = Stage.Current.Preferences.GetText(PURPOSE_CONSENT_KEY);
        bool isGranted = purposes is ['1', ..];
        Log.Message($"GDPR::ConsentManager - granted: {isGranted}, {PURPOSE_CONSENT_KEY} value: '{purposes}'");
        return isGranted;
    }

    public static void SetConsent(bool isApproved)
    {
        string purposes = isApproved ? All : None;
        Stage.Current.Preferences.SetText(PURPOSE_CONSENT_KEY, purposes);
        Log.Message($"GDPR::ConsentManager - {PURPOSE_CONSENT_KEY} set to: '{purposes}' ({isApproved})");
    }
}
