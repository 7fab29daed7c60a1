namespace Wubbix.Collections;

/// <summary>A page of the sticker book, as the player has filled it.</summary>
public sealed partial class StickerPuzzlePanel : Component
{
    private const float BarDelay = .1f, BarSeconds = .5f, GlareSeconds = .8f;

    private static readonly Clip Unlocks = new Clip()
        .Of("Lock").Turn(.1f, -10).Turn(.22f, 10).Turn(.34f, -8).Turn(.46f, 6).Turn(.56f, 0)
        .Y(.56f, 0).Y(.7f, 26, EaseFunc.QuadraticEaseOut).Y(1.05f, -420, EaseFunc.QuadraticEaseIn).Turn(1.05f, 50, EaseFunc.QuadraticEaseIn)
        .Opacity(.9f, 1).Opacity(1.05f, 0)
        .Of("Window").Opacity(.7f, 1).Opacity(1.2f, 0);

    private static readonly Clip GapsClose = new Clip().ScaleX(.2f, 1.058f).ScaleY(.2f, 1.048f);
    private static readonly Clip BecomesOne = new Clip().Opacity(0, 0).Opacity(.14f, 1).Scale(.12f, 1.03f).Scale(.32f, 1);
    private static readonly Clip GlareRuns = new Clip().X(0, -400).X(GlareSeconds, 400);

    public StickerBookPage? Page { get; private set; }

    /// <summary>For the hand that points at it.</summary>
    public PageChest Chest => chest;

    /// <summary>Shows a page as it is now.</summary>
    public void SetPage(StickerBookPage page)
    {
        Page = page;
        title.Text = page.Title;
        background.Name = dusk.Name = fullPicture.Name = page.Image;
        bool isFull = StickersBook.IsFinishedPage(page);
        foreach (var place in StickerProgressData.GetPieces(page))
        {
            var piece = WindowOf(place);
            piece.Place = place;
            piece.Node.Active = !isFull && place.Status == PieceStatus.COMPLETED;
        }
        finishedPicture.Active = isFull;
        lockedOverlay.Active = StickerProgressData.GetPageStatus(page) == PageStatus.OFF;
        progress.Active = chest.Node.Active = FirebaseHelper.GetBool("StickerPageProgressActiv", true);
        // The book may have been closed while the bar was filling.
        Tween.CancelAll(progress);
        progressSparkles.Stop();
        FillTo(StickersBook.GetCompletedPercentage(page));
        ShowCount();
        SetDebugState(StickersCreateData.IsDebugMode);
    }

    /// <summary>The place of a piece, whether it is filled or not.</summary>
    public StickerPiece WindowOf(StickerPlace place) => pieces[place.Row * Cols + place.Col];

    /// <summary>A piece has just landed: the bar follows, and the chest takes notice.</summary>
    public IEnumerator<Wait> UpdateProgressBar()
    {
        progressSparkles.Play();
        yield return Wait.Seconds(BarDelay);
        Tween.Value(progress, progressBar.Value, StickersBook.GetCompletedPercentage(Page!), BarSeconds, FillTo, EaseFunc.CubicEaseOut, completed: () =>
        {
            progressSparkles.Stop();
            chest.Nod();
        });
        ShowCount();
    }

    /// <summary>The pieces become one picture, and a light runs over it.</summary>
    public IEnumerator<Wait> ShowFinishedEffect()
    {
        foreach (var piece in pieces) piece.Node.Play(GapsClose);
        yield return Wait.Seconds(.2);
        finishedPicture.Active = glare.Active = true;
        AudioManager.Instance.Play("MagicPrize");
        finishedPicture.Play(BecomesOne);
        yield return glare.Play(GlareRuns);
        glare.Active = false;
    }

    /// <summary>The lock springs off, and the dusk lifts.</summary>
    public IEnumerator<Wait> ShowOpenEffects()
    {
        AudioManager.Instance.Play("PackageAppear");
        yield return lockedOverlay.Play(Unlocks);
        lockedOverlay.Active = false;
    }

    private void FillTo(float share)
    {
        progressBar.Value = share;
        progressTip.Rect!.Position = new((share - .5f) * BarWidth, 0);
    }

    /// <summary>What depends on the number of pieces that are there.</summary>
    private void ShowCount()
    {
        progressText.Text = $"{StickersBook.GetCompletedStickersInPage(Page!)}/{Page!.Pieces}";
        chest.SetRewardChestState(StickersBook.GetChestState(Page));
        shareButton.Active = StickersBook.IsFinishedPage(Page) && FirebaseHelper.GetBool("StickerPageShareActiv", true);
    }
}
