namespace Wubbix.Services;

/// <summary>Asks the consent service, where one is used. Every question gets exactly one answer, on the game's own thread.</summary>
public static class AdmobUMP
{
    /// <summary>A service that never answers mustn't hold the start up.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private static IConsentClient Client => OutsideServices.Current.Consent;

    public static bool IsEnabled() => FirebaseHelper.GetBool("AdmobUMPEnabled", false);

    public static bool IsConsentRequiredOrShown() => OutsideCall.Try("The consent service", fallback: false, static () => Client.Status != ConsentStatus.NotRequired);

    /// <summary>Shows the form where consent is required and missing.</summary>
    public static Task<ConsentResult> TryRequestGDPRConsent(bool isChild) => Ask(async () =>
    {
        string devices = FirebaseHelper.GetString("AdmobUMPDebugDevices", "");
        await Client.Update(isChild, devices.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)).WaitAsync(Patience);
        if (Client.Status != ConsentStatus.Required) return false;
        await Client.ShowForm();
        return true;
    });

    /// <summary>Shows the form again, because the player wants to change the answer.</summary>
    public static Task<ConsentResult> ForceRequestGDPRConsent() => Ask(static async () =>
    {
        if (Client.Status == ConsentStatus.NotRequired) throw new InvalidOperationException("No consent is required here.");
        if (!Client.IsFormAvailable) throw new InvalidOperationException("There is no consent form.");
        await Client.ShowForm();
        return true;
    });

    private static async Task<ConsentResult> Ask(Func<Task<bool>> question)
    {
        bool isError = false, wasShown = false;
        try
        {
            wasShown = await question();
        }
        catch (Exception e)
        {
            Log.Warning("The consent service can't be asked. " + e.Message);
            isError = true;
        }
        return new(IsConsentRequiredOrShown(), wasShown, ConsentManager.IsConsentGranted(), isError);
    }
}
