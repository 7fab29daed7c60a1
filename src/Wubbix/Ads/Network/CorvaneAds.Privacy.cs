using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>The second mediation asks for the player's answers itself, in places of its own.</summary>
public sealed partial class CorvaneAds
{
    private void PreparePrivacy()
    {
        var privacy = OutsideServices.Current.MediationPrivacy;
        AppManager.Try(ConsentManager.ClearPartialConsent);
        OutsideCall.Try("The second mediation", () =>
        {
            privacy.SetHasUserConsent(AdManager.IsGDPRPersonalizationApproved());
            privacy.SetDoNotSell(AdManager.RequireRDP() && AdManager.IsAskedRDP());
        });
        OutsideCall.Try("The second mediation", () => privacy.SetAgeRestrictedUser(!isMature));
    }

    /// <summary>It serves ads of the direct network too, which has to be harmless for everyone.</summary>
    private static void StartDirectNetwork() =>
        Stage.Current.One<DirectAdStart>().WhenReady(isForChildren: null, ContentRating.G, static () => Say("The direct network is ready."));
}
