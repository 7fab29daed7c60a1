namespace Wubbix.Services;

/// <summary>
/// Asks with a form of the game's own, as long as no consent service is connected. The setting "IsInEEA" tells whether it has to;
/// the answer stays on this machine.
/// </summary>
public sealed class LocalConsentClient : LocalService, IConsentClient
{
    private const string ANSWERED_KEY = "ConsentFormAnswered";

    public ConsentStatus Status { get; private set; } = ConsentStatus.NotRequired;
    public bool IsFormAvailable => Status != ConsentStatus.NotRequired;

    public async Task Update(bool isChild, IReadOnlyList<string> testDevices)
    {
        Status = ConsentStatus.Unknown;
        await Trouble.Suffer("The consent service");
        Status = !FirebaseHelper.GetBool("IsInEEA", true) ? ConsentStatus.NotRequired
            : Stage.Current.Preferences.Has(ANSWERED_KEY) ? ConsentStatus.Obtained : ConsentStatus.Required;
    }

    public async Task ShowForm()
    {
        await Trouble.Suffer("The consent service");
        ConsentManager.SetConsent(await ConsentForm.Ask());
        Stage.Current.Preferences.SetInt(ANSWERED_KEY, 1);
        Status = ConsentStatus.Obtained;
    }
}
