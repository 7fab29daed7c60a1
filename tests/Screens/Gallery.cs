/*
 * Shows the gallery over the running game, with slimes and album cards prepared beforehand. Open
 * goes through Opening, which starts the game, saves some slimes, enters the Play state and shows
 * the gallery, and then turns to the wanted group. OpenAlbum takes its own way, because it unlocks
 * cards instead of saving slimes. Preferences and files are written before the game begins, so
 * that it finds them at its start. Gifts builds on MySlimes and on the names saved here.
 */
using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Screens;

/// <summary>The gallery over the pet, in the whole game.</summary>
[Exhibits]
static class Gallery
{
    public static void MySlimes(Stand stand) => Open(stand, SlimeGallery.Group.User);
    public static void ReadySlimes(Stand stand) => Open(stand, SlimeGallery.Group.Premade);
    /// <summary>
    /// Leaves out SaveSlimes, so the player's own group has nothing from here to show.
    /// </summary>
    public static void NoSlimesYet(Stand stand)
    {
        EatRoom.Begin(stand);
        SlimeGallery.Instance!.Show();
        stand.Wait(2);
    }

    public static void Games(Stand stand) => Open(stand, SlimeGallery.Group.Fun);
    public static void GemShop(Stand stand) => Open(stand, SlimeGallery.Group.Store);
    /// <summary>With the buttons that only testers see.</summary>
    public static void ShopOfTesters(Stand stand)
    {
        AdManager.SetDebugMode(adsForceShow: true, adsNoInternet: false);
        Open(stand, SlimeGallery.Group.Store);
    }

    /// <summary>Whoever has cooked some slimes is pointed to the recipes.</summary>
    public static void RecipeHint(Stand stand)
    {
        // The preference is set before the game starts, and the three events are counted as if
        // three slimes had been made.
        stand.Stage.Preferences.SetInt("openedGachas", 1);
        for (int i = 0; i < 3; i++) AppManager.AnalyticsEvent("CreateDone", sendCountEvent: true);
        Opening(stand);
        stand.Wait(2);
    }

    /// <summary>Slimes of special modes, at the end of the ready ones.</summary>
    public static void HiddenSlimes(Stand stand)
    {
        // The file is put into the data folder before Open starts the game.
        File.WriteAllText(Path.Combine(stand.Stage.DataFolder, "Pangr.7719"), "");
        Open(stand, SlimeGallery.Group.Premade);
        // Twelve quick upward swipes of 700 each take the list to its end, where these slimes are.
        for (int i = 0; i < 12; i++) stand.Drag(300, 1000, 300, 300, .1f);
        stand.Wait(2);
    }

    public static void FirstRecipe(Stand stand) => Open(stand, SlimeGallery.Group.Quest);

    public static void Recipes(Stand stand) => OpenRecipes(stand, cooked: 5);
    public static void AllRecipesCooked(Stand stand) => OpenRecipes(stand, cooked: 21);

    public static void Album(Stand stand) => OpenAlbum(stand);

    /// <summary>The other way to collect: only free cards, level by level.</summary>
    public static void AlbumWithLevels(Stand stand)
    {
        // Both preferences come before OpenAlbum, which starts the game.
        stand.Stage.Preferences.SetInt("LevelMode", 1);
        stand.Stage.Preferences.SetInt("UserLevel", 2);
        OpenAlbum(stand);
    }

    public static void CardShownLarge(Stand stand)
    {
        OpenAlbum(stand);
        stand.Tap(118, 751);
        stand.Wait(1);
    }

    public static void CardOffered(Stand stand)
    {
        OpenAlbum(stand);
        stand.Tap(300, 491);
        stand.Wait(1);
    }

    /// <summary>The album comes in, and its index rises behind the sheet.</summary>
    public static void TurningToCards(Stand stand)
    {
        Open(stand, SlimeGallery.Group.User);
        // The swipe to the left has no wait after it, so the movement itself can be seen.
        stand.Drag(420, 700, 180, 700, .25f);
    }

    /// <summary>A card that has just been won is slapped on.</summary>
    public static void CardWon(Stand stand)
    {
        OpenAlbum(stand);
        AdManager.Trouble = Trouble.NeverAnswers;
        // Takes the last decoration that is still locked, so at least one must be left. It is
        // unlocked with the album already open, and scrolling to it then shows it arriving.
        var card = CreateData.Instance.Decos.FindLast(static card => card.IsLockedInAlbum)!;
        AlbumCardSpecialOffer.UnlockCard(card);
        SlimeGallery.Instance!.ScrollToAlbumCards([card]);
    }

    private static void OpenAlbum(Stand stand)
    {
        // The first run is dated five minutes back on the stand's own clock, not on the
        // computer's, so the picture does not depend on the time of day.
        stand.Stage.Preferences.SetText("FirstRunTime", GameUtils.DateToStr(stand.Stage.Clock.UtcNow.AddMinutes(-5)));
        EatRoom.Begin(stand);
        var cards = CreateData.Instance.Elements.FindAll(static card => card.IsAlbumElement);
        // Unlocks places 0, 2, 4, 6 and so on; the next loop marks 0, 4, 8 as seen. The album thus
        // mixes three kinds: 0 is known, 2 is still new, and 1 and 3 get nothing here.
        for (int i = 0; i < cards.Count; i += 2) cards[i].AlbumUnlock();
        for (int i = 0; i < cards.Count; i += 4) cards[i].SetNotNew();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        SlimeGallery.Instance!.Show();
        SlimeGallery.Instance.ChangeGroup(SlimeGallery.Group.Album);
        stand.Wait(1.5f);
    }

    /// <summary>
    /// Ends right after Show, so the picture catches the gallery coming in; Open adds the wait for
    /// the settled view.
    /// </summary>
    public static void Opening(Stand stand)
    {
        EatRoom.Begin(stand);
        SaveSlimes();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        stand.Wait(1);
        SlimeGallery.Instance!.Show();
    }

    public static void Chosen(Stand stand)
    {
        Open(stand, SlimeGallery.Group.Premade);
        // Set before the tap, so that an ad the choice may ask for gets no answer.
        AdManager.Trouble = Trouble.NeverAnswers;
        stand.Tap(436, 520);
        stand.Wait(.5f);
    }

    /// <summary>
    /// The number of cooked recipes is stored first, since Open starts the game and turns to the
    /// recipes.
    /// </summary>
    private static void OpenRecipes(Stand stand, int cooked)
    {
        stand.Stage.Preferences.SetInt("QuestCurrentLevel", cooked);
        Open(stand, SlimeGallery.Group.Quest);
    }

    private static void Open(Stand stand, SlimeGallery.Group group)
    {
        Opening(stand);
        SlimeGallery.Instance!.ChangeGroup(group);
        stand.Wait(1.2f);
    }

    /// <summary>Copies of built-in ones, as if the player had made them or got them from friends.</summary>
    private static void SaveSlimes()
    {
        var slimer = Slimer.Instance!;
        foreach (var (slime, name, isMine) in ((string, string, bool)[])[("unicorn_wishes", "Sprinkle", true), ("comet", "Comet", true), ("mint_chip", "Mr Mint", true),
            ("watermelon", "Juicy", true), ("honey_bees", "Buzz", true), ("goldfish_pond", "Bubbles", false), ("strawberry_milk", "For Mia", false)])
        {
            // The one live slimer is changed to each built-in slime in turn, named and saved. It
            // ends on the last of them, which is why the saved slime is loaded again after the
            // loop.
            slimer.ChangeSlime(slime);
            slimer.DisplayLabel = name;
            slimer.InitSlimeAndSave(createUUID: true, isMine, isQuest: false, namePrefix: "");
        }
        WubbixManager.Instance!.LoadSavedSlime();
    }
}
