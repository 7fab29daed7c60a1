namespace Wubbix.Services;

/// <summary>The player's consent in the words that all ad networks share.</summary>
public static class ConsentManager
{
    private const string PURPOSE_CONSENT_KEY = "IABTCF_PurposeConsents", All = "11111111111", None = "0";

    public static bool IsConsentGranted() => Stage.Current.Preferences.GetText(PURPOSE_CONSENT_KEY) is ['1', ..];

    public static void SetConsent(bool isApproved) => Stage.Current.Preferences.SetText(PURPOSE_CONSENT_KEY, isApproved ? All : None);
}
