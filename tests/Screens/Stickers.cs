using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The sticker book, and how a new sticker gets there.</summary>
[Exhibits]
static class Stickers
{
    public static void Page(Stand stand) => Open(stand, 6);
    public static void FullPage(Stand stand) => Open(stand, 9);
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
        StickerProgressData.IncreaseProgress(.9f);
    }

    /// <summary>The card is tapped; the sticker flies to its place.</summary>
    public static void Flight(Stand stand)
    {
        Receive(stand, 5);
        stand.Wait(1.5f);
        stand.Tap(300, 500);
    }

    private static void Receive(Stand stand, int found)
    {
        Prepare(stand, found);
        StickerProgressData.PendingRecieveSticker = true;
        StickersBook.OpenStickers();
    }

    private static void Open(Stand stand, int found)
    {
        Prepare(stand, found);
        StickersBook.OpenStickers();
    }

    private static void Prepare(Stand stand, int found)
    {
        WholeGame.AtHome(stand);
        AdManager.Trouble = Trouble.NeverAnswers;
        stand.Wait(3);
        UserData.CurrentLevel = 4;
        UserData.GamesPressCount = 1;
        int[] order = [0, 3, 4, 6, 8, 2, 1, 5, 7];
        var page = StickersCreateData.Instance.BookInfo.Pages[0];
        foreach (int i in order.Take(found)) StickerProgressData.SetPieceComplete(page.Name, i / 3, i % 3);
    }
}
