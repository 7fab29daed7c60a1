namespace Wubbix.Services;

/// <summary>Asks the consent service, where one is used. Every question gets exactly one answer, in a later frame.</summary>
public static class AdmobUMP
{
    /// <summary>A service that never answers mustn't hold the start up.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private static IConsentClient Client => OutsideServices.Current.Consent;

    /// <summary>Where the service can't even tell that, the game asks its own question.</summary>
    private static ConsentStatus Status => OutsideCall.Try("The consent service", ConsentStatus.NotRequired, static () => Client.Status);

    public static bool IsEnabled() => FirebaseHelper.GetBool("AdmobUMPEnabled", false);

    public static bool IsConsentRequiredOrShown() => Status != ConsentStatus.NotRequired;

    /// <summary>Shows the form where consent is required and missing.</summary>
    public static void TryRequestGDPRConsent(bool isChild, ConsentResultAction callback) => Ask(callback, async () =>
    {
        string devices = FirebaseHelper.GetString("AdmobUMPDebugDevices", "");
        await Client.Update(isChild, devices.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)).WaitAsync(Patience);
        Log.Message($"GDPR::AdmobUMP.OnConsentInfoUpdated - OnConsentInfoUpdated, ConsentStatus: {Client.Status}");
        if (Client.Status != ConsentStatus.Required) return false;
        await Client.ShowForm();
        return true;
    });

    /// <summary>Shows the form again, because the player wants to change the answer.</summary>
    public static void ForceRequestGDPRConsent(ConsentResultAction callback) => Ask(callback, static async () =>
    {
        if (Client.Status == ConsentStatus.NotRequired) throw new InvalidOperationException("Trying to force consent when not required");
        if (!Client.IsFormAvailable) throw new InvalidOperationException("Consent form unavailable");
        await Client.ShowForm();
        return true;
    });

    /// <param name="question">Ends with whether a form was shown.</param>
    private static async void Ask(ConsentResultAction callback, Func<Task<bool>> question)
    {
        bool hasError = false, wasShown = false;
        try
        {
            wasShown = await question();
        }
        catch (Exception e)
        {
            Log.Warning("GDPR::AdmobUMP - " + e.Message);
            hasError = true;
        }
        bool isGranted = ConsentManager.IsConsentGranted();
        Log.Message($"GDPR::AdmobUMP.Continue - ConsentStatus: {Status}, hasError: {hasError}, ShowAttemptedNow: {wasShown}, IsConsentGranted: {isGranted}");
        MainThreadDispatcher.RunOnMainThread(() => callback(IsConsentRequiredOrShown(), wasShown, isGranted, hasError));
    }
}
