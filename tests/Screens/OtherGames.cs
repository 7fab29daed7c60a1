/*
 * Shows the promotion of other games as film, carousel and banner, and lays out the pictures they
 * use. Most exhibits go through the private Open, which opens a room, activates remote values and
 * then shows an interstitial for the chosen campaign. The video mode picks the form: 1 for the
 * film exhibits, 2 for FilmWaits and 0 for the carousels. Banner takes another way, through a
 * settings file and AdManager.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Screens;

/// <summary>How the game tells of the other games of this house.</summary>
[Exhibits]
static class OtherGames
{
    /// <summary>Each waits for the player until it is touched.</summary>
    public static void SproingleFilm(Stand stand) => Play(stand, CrossCampaign.Sproingle);
    public static void PlonkitFilm(Stand stand) => Play(stand, CrossCampaign.Plonkit);
    public static void QuibbetFilm(Stand stand) => Play(stand, CrossCampaign.Quibbet);
    public static void TessivoFilm(Stand stand) => Play(stand, CrossCampaign.Tessivo);
    public static void ZandrelFilm(Stand stand) => Play(stand, CrossCampaign.Zandrel);

    public static void FilmWaits(Stand stand)
    {
        // Uses mode 2 instead of Play's mode 1, and lets 2.2 seconds pass before the picture.
        Open(stand, CrossCampaign.Sproingle, videoMode: 2);
        stand.Wait(2.2f);
    }

    /// <summary>Every poster, strip and icon.</summary>
    public static void Pictures(Stand stand)
    {
        stand.Background = Palette.Sand;
        string[] games = ["plonkit", "tessivo", "quibbet", "sproingle", "zandrel"];
        for (int i = 0; i < games.Length; i++)
        {
            // Each game gets its own column for posters and icon, and its own row for strips: game
            // 2 has x = 300 and y = 880.
            float x = 60 + 120 * i, y = 640 + 120 * i;
            Put("images/00-poster", x, 110, 114, 178);
            Put("images/01-close-up", x, 300, 114, 178);
            Put("icons/00-icon", x, 450, 100, 100);
            Put("banners/00-strip", 300, y, 1430, 56);
            Put("banners/01-question", 300, y + 58, 1430, 56);

            // Reads i from the loop around it. That works because Put is called at once within the
            // same pass; called later, it would see a changed i.
            void Put(string name, float x, float y, float width, float height) =>
                stand.Canvas.Add(new Node("Picture", Rect.OnBoard(x, y, width, height)) { new Image($"promotion/{games[i]}/{name}") { Style = PictureStyle.Plain } });
        }
    }

    public static void Carousel(Stand stand) => Open(stand, CrossCampaign.Quibbet, videoMode: 0);

    public static void NextPoster(Stand stand)
    {
        Carousel(stand);
        stand.Wait(1);
        // The same spot as in ButtonColours, near the right edge, where the carousel moves on.
        stand.Tap(558, 500);
    }

    public static void PosterIsTapped(Stand stand)
    {
        Carousel(stand);
        stand.Wait(1);
        stand.Tap(300, 850);
        stand.Wait(.5f);
    }

    /// <summary>Without a net, and where banners are wanted.</summary>
    public static void Banner(Stand stand)
    {
        // The file and the missing net have to be in place before the room opens. Both limits are
        // zero, so neither hours nor minutes have to pass before a banner.
        File.WriteAllText(Path.Combine(Stage.Current.DataFolder, "remote-config.json"), """{ "AdBannerMinHours": 0, "AdFreeMinutes": 0 }""");
        OutsideServices.Current.ForcedReachability = NetworkReachability.NotReachable;
        Rooms.Open(stand, PetOnboardingState.Done);
        stand.Wait(1);
        AdManager.TryShowAd(AdFlow.AppBanner);
    }

    /// <summary>Smaller, and with the maker's name.</summary>
    public static void SmallCarousel(Stand stand)
    {
        // The pairs after the video mode are added to the remote values that Open activates.
        Open(stand, CrossCampaign.Plonkit, videoMode: 0, ("CrossPromoNativeAdMode", "1"), ("CrossPromoFooter", "1"));
    }

    /// <summary>Remote values choose the colour and words of each button.</summary>
    public static void ButtonColours(Stand stand)
    {
        // Plonkit gets a colour and words of its own, Tessivo only a colour; the tap then moves on
        // from the first poster, and the short wait catches the change on its way.
        Open(stand, CrossCampaign.Plonkit, videoMode: 0, ("CrossPromoPlonkitButtonColor", "0"), ("CrossPromoPlonkitButtonText", "Stack them!"), ("CrossPromoTessivoButtonColor", "1"));
        stand.Wait(1);
        stand.Tap(558, 500);
        stand.Wait(.15f);
    }

    private static void Play(Stand stand, CrossCampaign game) => Open(stand, game, videoMode: 1);

    private static void Open(Stand stand, CrossCampaign first, int videoMode, params (string Key, string Value)[] others)
    {
        Rooms.Open(stand, PetOnboardingState.Done);
        // The video mode joins the other values here. ToDictionary throws on a repeated key, so
        // callers must not pass CrossPromoVideoMode themselves.
        FirebaseHelper.Activate(others.Append(("CrossPromoVideoMode", $"{videoMode}")).ToDictionary());
        // The campaign is forced before Show, so that the chosen game comes first. The callbacks
        // do nothing, as no exhibit needs the ad's outcome.
        CrossPromoCampaigns.Instance.ForceInterstitialCampaign(first, "");
        new CrossPromoAds().Show(AdType.Interstitial, _ => { }, () => { });
    }
}
