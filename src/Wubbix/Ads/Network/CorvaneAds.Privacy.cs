using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>The second mediation asks for the player's answers itself, in places of its own.</summary>
public sealed partial class CorvaneAds
{
    private void PreparePrivacy()
    {
        AppManager.Try(ConsentManager.ClearPartialConsent);
        TellSecondMediation();
        OutsideCall.Try("The second mediation", () => OutsideServices.Current.MediationPrivacy.SetAgeRestrictedUser(!isMature));
    }

    private static void TellSecondMediation() => OutsideCall.Try("The second mediation", static () =>
    {
        var privacy = OutsideServices.Current.MediationPrivacy;
        privacy.SetHasUserConsent(AdManager.IsGDPRPersonalizationApproved());
        privacy.SetDoNotSell(AdManager.RequireRDP() && AdManager.IsAskedRDP());
    });

    /// <summary>The player has changed their mind while the ads run.</summary>
    private void OnPrivacyAnswered(PrivacyAnsweredSignal signal)
    {
        if (mediation == Mediation.Max) TellSecondMediation();
        else library!.SetDataProtection(ChoosePolicy());
    }

    /// <summary>It serves ads of the direct network too, which has to be harmless for everyone.</summary>
    private static void StartDirectNetwork() =>
        Stage.Current.One<DirectAdStart>().WhenReady(isForChildren: null, ContentRating.G, static () => Say("The direct network is ready."));
}
