/*
 * Shows the album's capsules at each stage from the strip to the claimed cards. Every exhibit
 * starts from OpenAlbum, which sets a fixed state: half of the cards, no capsules and the given
 * credits. Later stages call earlier ones and go on from there, so a change to Buying also moves
 * Opening and Taking. Counts and settings are changed after OpenAlbum, since it would reset the
 * capsules.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The capsules of the album, from the strip to the cards.</summary>
[Exhibits]
static class Capsules
{
    public static void Affordable(Stand stand) => OpenAlbum(stand, 2480);
    public static void TooDear(Stand stand) => OpenAlbum(stand, 740);

    public static void Owned(Stand stand)
    {
        OpenAlbum(stand, 740);
        // Set while the album is already open, so the strip has to take up the new count.
        GachaManager.GachaCount = 2;
    }

    public static void Complete(Stand stand)
    {
        OpenAlbum(stand, 2480);
        foreach (var card in CreateData.Instance.Elements) if (card.IsAlbumElement) card.AlbumUnlock();
        GachaInfoPanel.Instance!.Show();
    }

    public static void StillHungry(Stand stand)
    {
        OpenAlbum(stand, 740);
        GachaBuyPanel.Instance!.Show();
        stand.Wait(2);
    }

    public static void Buying(Stand stand)
    {
        OpenAlbum(stand, 2480);
        GachaBuyPanel.Instance!.Show();
    }

    public static void Opening(Stand stand)
    {
        Buying(stand);
        // Buying only starts to show the panel; opening needs the seconds in between.
        stand.Wait(3);
        GachaOpenPanel.Instance!.Open();
    }

    public static void Taking(Stand stand)
    {
        Opening(stand);
        stand.Wait(4);
        // These settings must be in place before Claim, the call that acts on them.
        FirebaseHelper.Activate(new Dictionary<string, string> { ["DelayAdsUntilGames"] = "true" });
        UserData.GamesPressCount = 0;
        GachaOpenPanel.Instance!.Claim();
    }

    public static void FromARecipe(Stand stand)
    {
        OpenAlbum(stand, 740);
        GachaManager.GachaCount = 1;
        GachaOpenPanel.Instance!.Show(GachaSource.Quest, closeAction: static () => { });
        stand.Wait(2);
    }

    /// <summary>Until a video for a second one is there.</summary>
    public static void WaitingForAds(Stand stand)
    {
        OpenAlbum(stand, 740);
        // Trouble and counts are set before the panel is shown, so that its request for a video
        // finds them.
        AdManager.Trouble = Trouble.NeverAnswers;
        GachaManager.GachaCount = 1;
        GachaManager.OpenedGachas = 5;
        GachaOpenPanel.Instance!.Show(GachaSource.Gallery);
        stand.Wait(2);
        GachaOpenPanel.Instance.Open();
        stand.Wait(3);
    }

    public static void InAChest(Stand stand)
    {
        FromARecipe(stand);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["GachaDesign"] = "1" });
        // Shown a second time, because FromARecipe showed the panel before the design was
        // switched.
        GachaOpenPanel.Instance!.Show(GachaSource.Gallery);
        stand.Wait(2);
        GachaOpenPanel.Instance!.Open();
    }

    private static void OpenAlbum(Stand stand, int credits)
    {
        // Puts the first start five minutes before the stage's clock, and does so before the room
        // begins.
        stand.Stage.Preferences.SetText("FirstRunTime", GameUtils.DateToStr(stand.Stage.Clock.UtcNow.AddMinutes(-5)));
        EatRoom.Begin(stand);
        var cards = CreateData.Instance.Elements.FindAll(static card => card.IsAlbumElement);
        // Unlocks every other card, starting with the first: of 5 cards, those at 0, 2 and 4.
        for (int i = 0; i < cards.Count; i += 2) cards[i].AlbumUnlock();
        GachaManager.GachaCount = 0;
        GachaManager.Instance!.OnAppInit();
        Economics.Instance.Credits = credits;
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        SlimeGallery.Instance!.Show();
        SlimeGallery.Instance.ChangeGroup(SlimeGallery.Group.Album);
        stand.Wait(1.5f);
    }
}
