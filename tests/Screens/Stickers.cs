/*
 * Shows the sticker book, its button in the play room and the way of a new sticker into its place.
 * Prepare opens the game with a number of pieces already found on the first page; Open then turns
 * to a page of the book, and Receive marks a sticker as pending and switches to the sticker state.
 * The exhibits go on with taps at fixed points, and their waits must outlast the movement before
 * each tap.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The sticker book, and how a new sticker gets there.</summary>
[Exhibits]
static class Stickers
{
    /// <summary>All pages, cut into their pieces.</summary>
    public static void Pictures(Stand stand)
    {
        var pages = StickersCreateData.Instance.BookInfo.Pages;
        for (int i = 0; i < pages.Length; i++)
        {
            // Pages stand in two columns, so page 3 is at (440, 490). Within a page, row and
            // column 1 are the middle, and rows count downwards while y goes up, hence 1 - Row.
            var sheet = new Node(pages[i].Name, Rect.OnBoard(160 + i % 2 * 280, 170 + i / 2 * 320, 0, 0)) { Scale = .58f };
            foreach (var place in StickerProgressData.GetPieces(pages[i]))
                sheet.Add(new Node("Piece", Rect.Centre(StickerPuzzlePanel.PieceWidth, StickerPuzzlePanel.PieceHeight)
                    .Shift((place.Col - 1) * (StickerPuzzlePanel.PieceWidth + StickerPiece.Gap), (1 - place.Row) * (StickerPuzzlePanel.PieceHeight + StickerPiece.Gap))) { new StickerPiece { Place = place } });
            stand.Canvas.Add(sheet);
        }
    }

    public static void Page(Stand stand) => Open(stand, 6, page: 0);

    /// <summary>The films of the day have been watched.</summary>
    public static void NoMoreFilms(Stand stand)
    {
        Open(stand, 6, page: 0);
        while (!FilmsOfTheDay.AreOver(AdFlow.StickersRV)) FilmsOfTheDay.Count(AdFlow.StickersRV);
        stand.Wait(1.2f);
    }

    public static void FullPage(Stand stand) => Open(stand, 9, page: 0);
    public static void LockedPage(Stand stand) => Open(stand, 6, page: 3);

    /// <summary>The paper follows the finger; the cover stays.</summary>
    public static void TurningPages(Stand stand)
    {
        Open(stand, 6, page: 1);
        stand.Drag(420, 600, 200, 600, .3f);
        // The first drag ends at .3 seconds, which leaves a second for the page to settle before
        // the finger goes back the other way.
        stand.Later(1.3f, () => stand.Drag(150, 600, 480, 600, .3f));
    }

    public static void EmptiedChest(Stand stand)
    {
        Open(stand, 9, page: 0);
        stand.Tap(486, 940);
        stand.Wait(.7f);
    }

    public static void SharedPage(Stand stand)
    {
        Open(stand, 9, page: 0);
        stand.Tap(515, 385);
        stand.Wait(1);
    }

    public static void NoMoney(Stand stand)
    {
        Open(stand, 6, page: 0);
        // Set once the book is open, just before the tap that tries to buy.
        UserData.Coins = 100;
        stand.Tap(166, 1186);
        stand.Wait(.4f);
    }

    public static void MoreToCome(Stand stand)
    {
        Open(stand, 6, page: 0);
        // The book is already open on the first page; it is opened again, without a page, so that
        // it meets the full collection.
        StickersCreateData.Instance.ReceiveAllStickers();
        Book.OpenBook();
    }

    public static void NewSticker(Stand stand) => Receive(stand, 5);

    /// <summary>The way to the book, half way to the next sticker.</summary>
    public static void Button(Stand stand)
    {
        Prepare(stand, 5);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        stand.Wait(.5f);
        StickerProgressData.IncreaseProgress(.4f);
    }

    public static void ButtonWithNewSticker(Stand stand)
    {
        Button(stand);
        // With the .4 from Button this makes 1.3 in all.
        StickerProgressData.IncreaseProgress(.9f);
    }

    /// <summary>The card is tapped; the sticker flies to its place.</summary>
    public static void Flight(Stand stand)
    {
        Receive(stand, 5);
        stand.Wait(1.5f);
        stand.Tap(300, 500);
    }

    /// <summary>The player taps the button in the play room.</summary>
    public static void FromTheRoom(Stand stand)
    {
        ButtonWithNewSticker(stand);
        stand.Wait(.5f);
        stand.Tap(58, 200);
    }

    /// <summary>Another one was won meanwhile: it comes when the book has closed.</summary>
    public static void OneAfterTheOther(Stand stand)
    {
        Receive(stand, 5);
        // Kept while the first sticker is still on show. The later steps tap that card, wait out
        // its flight and close the book.
        Winnings.Keep(Prize.Sticker);
        stand.Wait(1.5f);
        stand.Tap(300, 500);
        stand.Wait(5.5f);
        stand.Tap(548, 66);
    }

    /// <summary>The last piece: the picture closes, the chest begins to hop, and the next page opens.</summary>
    public static void LastPiece(Stand stand)
    {
        // Eight of the nine pieces are there, so the one received completes the page.
        Receive(stand, 8, ("MaxOpenStickerPages", "1"), ("StickersBuyWithCoins", "true"), ("StickersBuyWithVideo", "true"));
        stand.Wait(1.5f);
        stand.Tap(300, 500);
        stand.Wait(2.6f);
    }

    private static void Receive(Stand stand, int found, params (string Key, string Value)[] remote)
    {
        Prepare(stand, found);
        // Comes after Prepare, with the game running, and before the sticker state; without extra
        // values Activate isn't called.
        if (remote.Length > 0) FirebaseHelper.Activate(remote.ToDictionary());
        // The flag must be up before the state changes, or the switch would find no sticker
        // waiting.
        StickerProgressData.PendingRecieveSticker = true;
        WubbixManager.Instance!.SetAppState(WubbixManager.State.StickersShow);
    }

    /// <summary>
    /// Looked up at each use in the current stage, so it holds no book from an earlier exhibit. It
    /// needs a scene with a StickersBook.
    /// </summary>
    private static StickersBook Book => Stage.Current.Scenes.Get<StickersBook>()!;

    private static void Open(Stand stand, int found, int page)
    {
        Prepare(stand, found);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.StickersShow);
        stand.Wait(.2f);
        Book.OpenBook(StickersCreateData.Instance.BookInfo.Pages[page]);
        stand.Wait(.5f);
    }

    private static void Prepare(Stand stand, int found)
    {
        // Set before the game opens, so the ads are in this state from the start.
        AdManager.Trouble = Trouble.NeverAnswers;
        WholeGame.AtHome(stand);
        UserData.CurrentLevel = 4;
        UserData.GamesPressCount = 1;
        // The order in which pieces are found, each of the nine once. i / 3 and i % 3 split a
        // number into its two places: 5 found gives 0, 3, 4, 6 and 8, and with 8 found only 7 is
        // missing, at 2 and 1.
        int[] order = [0, 3, 4, 6, 8, 2, 1, 5, 7];
        var page = StickersCreateData.Instance.BookInfo.Pages[0];
        foreach (int i in order.Take(found)) StickerProgressData.SetPieceComplete(page.Name, i / 3, i % 3);
    }
}
