using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>When a page is full, when the next one opens, and what there is for it.</summary>
public sealed partial class StickersBook
{
    public const string PAGE_CHEST_COLLECTED_KEY = "PageChest_Collected_";

    private const float UntilChest = 1, FirstHint = 3, LaterHint = 8;

    private Routine? hint;

    // ---- what the player has of a page

    public static int GetCompletedStickersInPage(StickerBookPage page) => StickerProgressData.GetPieces(page).Count(place => place.Status == PieceStatus.COMPLETED);
    public static float GetCompletedPercentage(StickerBookPage page) => (float)GetCompletedStickersInPage(page) / page.Pieces;
    public static bool IsFinishedPage(StickerBookPage page) => GetCompletedStickersInPage(page) == page.Pieces;

    public static RewardChestState GetChestState(StickerBookPage page) =>
        !IsFinishedPage(page) ? RewardChestState.Closed
        : Stage.Current.Preferences.Has(ChestKey(page)) ? RewardChestState.Collected : RewardChestState.ReadyToCollect;

    /// <summary>A page opens when all open ones are nearly full, and only so many are open at a time.</summary>
    public static StickerBookPage? GetNextPageToOpen()
    {
        int needed = FirebaseHelper.GetInt("StickersToUnlockNewPage", 7), most = FirebaseHelper.GetInt("MaxOpenStickerPages", 3);
        StickerBookPage[] opened = [.. Data.BookInfo.Pages.Where(page => StickerProgressData.GetPageStatus(page) == PageStatus.OPENED)];
        if (most > 0 && opened.Length >= most || opened.Any(page => GetCompletedStickersInPage(page) < needed)) return null;
        return Data.BookInfo.Pages.FirstOrDefault(page => StickerProgressData.GetPageStatus(page) == PageStatus.OFF);
    }

    /// <summary>The page in view is finished once all its pieces are there.</summary>
    public bool TryFinishCurrentPage()
    {
        if (carousel.CurrentPanel?.Page is not { } page || !IsFinishedPage(page)) return false;
        StickerProgressData.SetPageStatus(page, PageStatus.FINISHED);
        AppManager.AnalyticsEvent("StickerPageFinished");
        return true;
    }

    /// <summary>Opens the page that the player has earned, if there is one, without any show.</summary>
    public static void TryOpenNewPage()
    {
        if (GetNextPageToOpen() is { } page) StickerProgressData.SetPageStatus(page, PageStatus.OPENED);
    }

    // ---- the chest

    private void TryCollectPageChestReward()
    {
        if (carousel.CurrentPanel is not { Page: { } page } panel || isHeld) return;
        switch (GetChestState(page))
        {
            case RewardChestState.Closed: panel.Chest.Nod(); break;
            case RewardChestState.Collected: Log.Warning("Chest already collected!"); break;
            case RewardChestState.ReadyToCollect: CollectChest(page, panel.Chest); break;
        }
    }

    private void CollectChest(StickerBookPage page, PageChest chest)
    {
        StopHint();
        Winnings.Keep(Prize.Chest(ChestPanel.Source.StickerPageReward));
        Stage.Preferences.SetText(ChestKey(page), "ready");
        VibrationManager.PlayHaptic(HapticType.Success);
        AppManager.AnalyticsEvent("StickerPageRewardClaim");
        chest.Open();
        // The player may close the book meanwhile.
        GameUtils.DelayedActionInvoke(CommonUIManager.Instance!, static () => CommonUIManager.ChestPanel?.Show(ChestPanel.Source.StickerPageReward, 0), UntilChest);
    }

    private static string ChestKey(StickerBookPage page) => PAGE_CHEST_COLLECTED_KEY + Array.IndexOf(Data.BookInfo.Pages, page);

    // ---- the page in view

    private void OnPageShown()
    {
        var page = carousel.CurrentPanel?.Page;
        PetMood = page is null ? "surprised"
            : StickerProgressData.GetPageStatus(page) == PageStatus.OFF ? "sad"
            : GetChestState(page) == RewardChestState.Collected ? "joy" : "rest";
        HintAtChest();
    }

    /// <summary>Points at a chest that waits, unless the player finds it alone.</summary>
    private void HintAtChest()
    {
        StopHint();
        if (IsLive && !isHeld && carousel.CurrentPanel is { Page: { } page, Chest.Node.Active: true } panel && GetChestState(page) == RewardChestState.ReadyToCollect)
            hint = Run(PointAt(panel.Chest.Node, carousel.CurPage == 0 ? FirstHint : LaterHint));
    }

    private void StopHint()
    {
        hint?.Stop();
        FingerPanel.Instance?.Hide();
    }

    private static IEnumerator<Wait> PointAt(Node chest, float delay)
    {
        yield return Wait.Seconds(delay);
        FingerPanel.Instance?.Point(chest, .1f, FingerPanel.PointType.PointUp);
    }

    // ---- sharing

    /// <summary>Offers the full picture to be kept or sent.</summary>
    private void ShareSticker()
    {
        if (carousel.CurrentPanel?.Page is not { } page || CommonUIManager.PhotoBoothPanel is not { } booth) return;
        var photo = new SKBitmap(500, 600);
        using (var canvas = new SKCanvas(photo)) Stage.Pictures[page.Image].Paint(canvas, SKRect.Create(photo.Width, photo.Height), PictureStyle.Plain);
        booth.Show();
        booth.HandleWallpaperButton(false);
        booth.ShowPhoto(photo, photo, isSharingSticker: true);
    }
}
