using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The rules of the sticker book: who has one, which page opens, and which sticker comes next.</summary>
public sealed class StickersCreateData
{
    private bool isActivated, isDebugMode;
    private float progressInterval = -1;
    private Action<bool>? onFlow;

    public StickersCreateData() => SignalBus.Instance.AddListener<LevelReachedSignal>(BeginWhenDue);

    public static StickersCreateData Instance => Stage.Current.One<StickersCreateData>();

    /// <summary>Tells whether the player has met the sticker book, each time that this may have changed.</summary>
    public static event Action<bool> NotifyStickersStartedFlow
    {
        add => Instance.onFlow += value;
        remove => Instance.onFlow -= value;
    }

    /// <summary>There is a sticker book for this player.</summary>
    public static bool IsStickersActivated => Instance.isActivated;

    /// <summary>Seconds after which the next sticker comes nearer by itself; below 0 it doesn't.</summary>
    public static float StickersProgressInterval => Instance.progressInterval;

    /// <summary>Every piece of the book can be switched by hand.</summary>
    public static bool IsDebugMode { get => Instance.isDebugMode; set => Instance.isDebugMode = value; }

    public StickersBookSO BookInfo { get; } = StickersBookSO.Load();

    /// <summary>One more than there are: the last one tells of pages to come.</summary>
    public int NumOfPages => BookInfo.Pages.Length + 1;

    /// <summary>Reads the remote rules and opens the book.</summary>
    public static void InitStickersRCParams()
    {
        var data = Instance;
        float minutes = FirebaseHelper.GetFloat("StickersProgressInterval", 5);
        data.isActivated = data.BookInfo.Pages.Length > 0 && FirebaseHelper.GetBool("StickersActive", true);
        data.progressInterval = !data.isActivated ? -1 : minutes > 0 ? minutes * 60 : minutes;
        if (data.BookInfo.Pages.Length > 0) data.VerifyOpenPages();
        RefreshStickersActivity();
    }

    /// <summary>Decides anew whether the way to the book is shown.</summary>
    public static void RefreshStickersActivity() => Instance.onFlow?.Invoke(StickerProgressData.StartedStickersFlow());

    // ---- stickers

    /// <summary>An open page has room for a sticker, also for one that never got there.</summary>
    public bool HasStickersToComplete() => Missing.Any();

    /// <summary>One that the player has seen but that never got to its page comes first; else it is drawn anew at each call. None when all are there.</summary>
    public StickerPlace? GetNextStickerToOpen()
    {
        StickerPlace[] candidates = [.. Missing];
        if (candidates.Length == 0) return null;
        int seen = Array.FindIndex(candidates, static place => place.Status == PieceStatus.RECIEVED);
        if (seen >= 0) return candidates[seen];
        if (BookInfo.OpenStickersOrder == NextStickerOrder.CompletePage) return candidates[0];
        // A page that has just opened gets its first sticker at once.
        var untouched = Opened.FirstOrDefault(page => StickerProgressData.GetPieces(page).All(place => place.Status == PieceStatus.OFF));
        return GameUtils.RandomItem(untouched is null ? candidates : [.. StickerProgressData.GetPieces(untouched)]);
    }

    /// <summary>Gives the player a sticker now and opens the book for it. Ask <see cref="HasStickersToComplete"/> first.</summary>
    public void GiveStickersGacha()
    {
        if (!HasStickersToComplete()) return;
        if (!StickerProgressData.PendingRecieveSticker) StickerProgressData.PendingRecieveSticker = true;
        WubbixManager.Instance?.SetAppState(WubbixManager.State.StickersShow);
    }

    /// <summary>The first sticker comes with a certain level.</summary>
    private void BeginWhenDue(LevelReachedSignal reached)
    {
        if (!isActivated || StickerProgressData.StartedStickersFlow() || reached.Level + 1 < FirebaseHelper.GetInt("StickersUnlockLevel", 3)) return;
        StickerProgressData.ResetProgress();
        StickerProgressData.PendingRecieveSticker = true;
    }

    // ---- pages

    /// <summary>The index of the first locked page, or -1.</summary>
    public int GetNextPageToUnlock() => Array.FindIndex(BookInfo.Pages, IsLocked);

    public void TryUnlockNewPage(int pageIndex)
    {
        var page = BookInfo.Pages[pageIndex];
        if (!IsLocked(page)) throw new InvalidOperationException("Trying to open an already opened page");
        StickerProgressData.SetPageStatus(page, PageStatus.OPENED);
    }

    /// <summary>For the debug menu.</summary>
    public void ReceiveAllStickers()
    {
        foreach (var page in BookInfo.Pages)
        {
            StickerProgressData.SetPageStatus(page, PageStatus.FINISHED);
            foreach (var place in StickerProgressData.GetPieces(page)) StickerProgressData.SetPieceComplete(page.Name, place.Row, place.Col);
        }
    }

    private IEnumerable<StickerBookPage> Opened => BookInfo.Pages.Where(page => StickerProgressData.GetPageStatus(page) == PageStatus.OPENED);

    private IEnumerable<StickerPlace> Missing => Opened.SelectMany(StickerProgressData.GetPieces).Where(static place => place.Status != PieceStatus.COMPLETED);

    /// <summary>
    /// The first page is always open, and none before an open one is locked, also when the book got new pages in between.
    /// Pages that two games have filled together are finished, or they would keep further ones from opening.
    /// </summary>
    private void VerifyOpenPages()
    {
        foreach (var page in Opened.Where(StickersBook.IsFinishedPage)) StickerProgressData.SetPageStatus(page, PageStatus.FINISHED);
        int last = Array.FindLastIndex(BookInfo.Pages, page => StickerProgressData.GetPageStatus(page) == PageStatus.OPENED);
        for (int i = 0; i <= Math.Max(0, last); i++)
            if (IsLocked(BookInfo.Pages[i])) TryUnlockNewPage(i);
    }

    private static bool IsLocked(StickerBookPage page) => StickerProgressData.GetPageStatus(page) == PageStatus.OFF;
}
