using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>How the game tells of the other games of this house.</summary>
[Exhibits]
static class OtherGames
{
    public static void Film(Stand stand) => Open(stand, CrossCampaign.Sproingle, videoMode: 1);

    public static void Carousel(Stand stand) => Open(stand, CrossCampaign.Quibbet, videoMode: 0);

    public static void NextPoster(Stand stand)
    {
        Carousel(stand);
        stand.Wait(1);
        stand.Tap(558, 500);
    }

    public static void PosterIsTapped(Stand stand)
    {
        Carousel(stand);
        stand.Wait(1);
        stand.Tap(300, 850);
        stand.Wait(.5f);
    }

    public static void Banner(Stand stand)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        new CrossPromoAds().Show(AdType.Banner, _ => { }, () => { });
    }

    private static void Open(Stand stand, CrossCampaign first, int videoMode)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["CrossPromoVideoMode"] = $"{videoMode}" });
        CrossPromoCampaigns.Instance.ForceInterstitialCampaign(first, "");
        new CrossPromoAds().Show(AdType.Interstitial, _ => { }, () => { });
    }
}
