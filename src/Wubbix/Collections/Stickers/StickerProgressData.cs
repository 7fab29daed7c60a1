namespace Wubbix.Collections;

/// <summary>What the player has of the sticker book, and how far the next sticker is.</summary>
public static class StickerProgressData
{
    public const string COUNT_KEY = "sticker.count", PROGRESS_KEY = "sticker.progress", PENDING_KEY = "sticker.pending", BOUGHT_KEY = "sticker.bounght.count";

    /// <summary>Of pieces and pages, each followed by a name.</summary>
    public const string PIECE_KEY = "puzzlepiece.", PAGE_KEY = "page.";

    private const string LAST_SLEEP_KEY = "stickers.lastsleep", DEFAULT_FACTORS = "2,2,2,2,2,1.5,1.5,1";

    /// <summary>So little is missing to the next sticker that it counts as earned.</summary>
    private const float NEARLY_FULL = .95f;

    /// <summary>The next sticker has come nearer, or the way begins anew.</summary>
    public static event Action OnScoreChange
    {
        add => Heard.Score += value;
        remove => Heard.Score -= value;
    }

    /// <summary>A sticker waits (true) or has been received.</summary>
    public static event Action<bool> OnPendingStickerRecieve
    {
        add => Heard.Pending += value;
        remove => Heard.Pending -= value;
    }

    private static Preferences Stored => Stage.Current.Preferences;
    private static Listeners Heard => Stage.Current.One<Listeners>();

    // ---- pieces

    public static string PuzzlePieceID(string puzzleName, int pieceNumRow, int pieceNumCol) => $"{PIECE_KEY}{puzzleName}.{pieceNumRow}.{pieceNumCol}";

    public static PieceStatus GetPiece(string puzzleName, int row, int col) => GetPieceStatus(Stored.GetText(PuzzlePieceID(puzzleName, row, col)));

    /// <summary>What is damaged counts as missing; the sticker can be won again.</summary>
    /// <param name="stored">As it stands in the preferences or in a backup.</param>
    public static PieceStatus GetPieceStatus(string stored) => stored switch
    {
        nameof(PieceStatus.RECIEVED) => PieceStatus.RECIEVED,
        nameof(PieceStatus.COMPLETED) => PieceStatus.COMPLETED,
        _ => PieceStatus.OFF,
    };

    /// <summary>All pieces of a page, row by row from the top.</summary>
    public static IEnumerable<StickerPlace> GetPieces(StickerBookPage page) =>
        from row in Enumerable.Range(0, page.Rows) from col in Enumerable.Range(0, page.Cols) select new StickerPlace(page, row, col);

    public static void SetPieceReceived(string puzzleName, int row, int col) => SetPiece(puzzleName, row, col, PieceStatus.RECIEVED);

    public static void SetPieceComplete(string puzzleName, int row, int col)
    {
        if (GetPiece(puzzleName, row, col) == PieceStatus.COMPLETED) return;
        SetPiece(puzzleName, row, col, PieceStatus.COMPLETED);
        NumberOfStickersCompleted++;
        AppManager.AnalyticsEvent("StickerComplete", new() { ["NumberStickersComplete"] = NumberOfStickersCompleted });
    }

    public static void ResetPiece(string puzzleName, int row, int col)
    {
        var status = GetPiece(puzzleName, row, col);
        if (status == PieceStatus.OFF) return;
        SetPiece(puzzleName, row, col, PieceStatus.OFF);
        if (status == PieceStatus.COMPLETED) NumberOfStickersCompleted--;
    }

    public static int NumberOfStickersCompleted
    {
        get => Stored.GetInt(COUNT_KEY);
        private set => Stored.SetInt(COUNT_KEY, value);
    }

    // ---- pages

    public static string PageID(StickerBookPage page) => PAGE_KEY + page.Name;

    public static string PageStatusID(StickerBookPage page) => PageID(page) + ".status";

    public static PageStatus GetPageStatus(StickerBookPage page) => (PageStatus)Stored.GetInt(PageStatusID(page));

    public static void SetPageStatus(StickerBookPage page, PageStatus status)
    {
        Stored.SetInt(PageStatusID(page), (int)status);
        if (status == PageStatus.OFF) return;
        string name = status == PageStatus.FINISHED ? "StickersPageFinished" : "StickersPageUnlocked";
        AppManager.AnalyticsEvent(name, new() { ["Page"] = page.Name, ["NumberStickersCompleted"] = NumberOfStickersCompleted });
    }

    public static bool IsAlbumComplete() => StickersCreateData.Instance.BookInfo.Pages.All(page => GetPageStatus(page) == PageStatus.FINISHED);

    // ---- the next sticker

    /// <summary>The part of the way to the next sticker, 0..1.</summary>
    public static float NextStickerProgress
    {
        get => Stored.GetFloat(PROGRESS_KEY);
        private set
        {
            Stored.SetFloat(PROGRESS_KEY, Math.Clamp(value, 0, 1));
            Heard.Score?.Invoke();
        }
    }

    /// <summary>A sticker waits to be received. Meanwhile the next one comes no nearer.</summary>
    public static bool PendingRecieveSticker
    {
        get => Stored.GetInt(PENDING_KEY) == 1;
        set
        {
            Stored.SetInt(PENDING_KEY, value ? 1 : 0);
            UserData.SetDirty();
            if (value) AppManager.AnalyticsEvent("StickerUnlocked", new() { ["StickersCompleted"] = NumberOfStickersCompleted }, sendCountEvent: true);
            Heard.Pending?.Invoke(value);
        }
    }

    /// <summary>Each sticker that the player buys makes the next one dearer.</summary>
    public static int NumStickersBought
    {
        get => Stored.GetInt(BOUGHT_KEY);
        set => Stored.SetInt(BOUGHT_KEY, value);
    }

    /// <summary>Till then a sleeping pet brings no sticker nearer. UTC.</summary>
    public static DateTime NextSleepProgressIncrease
    {
        get => GameUtils.GetPastDate(LAST_SLEEP_KEY, Stage.Current.Clock.UtcNow.AddHours(-1), ahead: TimeSpan.FromHours(1));
        set => GameUtils.SetPrefsDate(LAST_SLEEP_KEY, value);
    }

    /// <summary>The player has met the sticker book.</summary>
    public static bool StartedStickersFlow() => StickersCreateData.IsStickersActivated && (NumberOfStickersCompleted != 0 || PendingRecieveSticker);

    /// <summary>The book is waiting for its first sticker.</summary>
    public static bool ShowTutorial() => StartedStickersFlow() && NumberOfStickersCompleted <= 0;

    public static void ResetProgress()
    {
        PendingRecieveSticker = false;
        NextStickerProgress = 0;
    }

    /// <summary>What the player does brings the next sticker nearer; the first ones come quickly.</summary>
    /// <param name="score">The part of the way, 0..1.</param>
    public static void IncreaseProgress(float score)
    {
        if (!StartedStickersFlow() || PendingRecieveSticker) return;
        var factors = FirebaseHelper.GetFloats("StickersProgressFactors", DEFAULT_FACTORS);
        float factoredScore = GameUtils.GetClamped(factors, NumberOfStickersCompleted) * score;
        NextStickerProgress += factoredScore;
        Log.Message($"The next sticker has come {factoredScore:0.###} nearer.");
        if (NextStickerProgress <= NEARLY_FULL || !StickersCreateData.Instance.HasStickersToComplete()) return;
        PendingRecieveSticker = true;
        NextStickerProgress = 0;
    }

    private static void SetPiece(string puzzleName, int row, int col, PieceStatus status)
    {
        Stored.SetText(PuzzlePieceID(puzzleName, row, col), status.ToString());
        UserData.SetDirty();
    }

    private sealed class Listeners
    {
        public Action? Score;
        public Action<bool>? Pending;
    }
}
