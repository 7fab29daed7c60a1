using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Collections;

/// <summary>A new sticker, from the card that the pet brings to its place in the book.</summary>
public sealed partial class SingleStickerMoveController : Component
{
    private const float FirstPatience = 1, Patience = 5, StickerMoveTime = 2, UntilNewPage = .4f;

    /// <summary>The pet throws them, so it has to be there first.</summary>
    private const float UntilPaperBits = .2f;

    private const float FlightScale = 1.3f, FlightTurn = 9, HoverScale = 1.1f, HoverTurn = -5, UnfoldSeconds = .12f;

    // Where the flight begins, on the board.
    private const float PlaceholderX = 300, PlaceholderY = 980;

    private static readonly Clip Lands = new Clip()
        .Opacity(0, 0).Opacity(.08f, 1).Scale(0, 1.6f).Scale(.16f, 1.02f, EaseFunc.CubicEaseOut).Scale(.4f, 1.08f, EaseFunc.BackEaseOut)
        .Turn(0, -14).Turn(.16f, 7, EaseFunc.CubicEaseOut).Turn(.4f, 4);

    private static readonly Clip Floats = new Clip().Scale(0, 1.08f).Turn(0, 4).Y(0, 0).Y(.8f, 6).Y(2.4f, -6).Y(3.2f, 0).Loop();

    private static readonly Clip TurnsRound = new Clip()
        .Scale(0, 1.08f).Turn(0, 4).ScaleX(.175f, 0, EaseFunc.SineEaseIn).ScaleX(.35f, 1.08f, EaseFunc.SineEaseOut).Turn(.35f, 0)
        .Of("Back").Hide().Show(.175f);

    /// <summary>All but the card drops away; the card turns once more and is the piece that flies off.</summary>
    private static readonly Clip Leaves = new Clip()
        .Of("Backdrop").Y(.4f, -2000, EaseFunc.CubicEaseIn)
        .Of("StickerCard").ScaleY(0, 1.08f).ScaleY(.34f, .45f).ScaleX(0, 1.08f).ScaleX(.34f, .45f).ScaleX(.44f, 0, EaseFunc.SineEaseIn)
        .Y(.34f, CardY - PlaceholderY).Turn(.34f, FlightTurn);

    private static readonly Clip IsStuckOn = new Clip()
        .Scale(0, HoverScale).Scale(.1f, .95f, EaseFunc.QuadraticEaseIn).Scale(.22f, 1).Turn(0, HoverTurn).Turn(.1f, 0, EaseFunc.QuadraticEaseIn);

    private readonly StickersBook book;
    private readonly StickersCarousel carousel;
    private AnimState state;

    public Node FlyingPiece => piece.Node;

    /// <summary>Ends whatever was going on. A sticker that hasn't arrived waits for the next time.</summary>
    public void Reset()
    {
        StopRoutines();
        Clear();
    }

    /// <summary>So that its pictures can be drawn ahead.</summary>
    public void Prepare(StickerPlace sticker)
    {
        cardPiece.Place = piece.Place = sticker;
        pageTitle.Text = sticker.Page.Title;
    }

    public void StartReceiveSticker()
    {
        Reset();
        if (StickersCreateData.Instance.GetNextStickerToOpen() is { } sticker) Run(Receive(sticker));
    }

    /// <summary>The player has tapped the card.</summary>
    public void AfterPressedStartAnimation()
    {
        if (state == AnimState.STICKER_3D_WAIT_PRESS) SetState(AnimState.STICKER_3D_FLIPPED);
    }

    private IEnumerator<Wait> Receive(StickerPlace sticker)
    {
        try
        {
            book.SetCarouselScrollable(false);
            SetState(AnimState.MOVE_3D);
            StickerProgressData.SetPieceReceived(sticker.Page.Name, sticker.Row, sticker.Col);
            yield return Wait.For(OfferCard(sticker));
            yield return Wait.For(SwitchToUISticker(sticker.Page));
            var panel = carousel.CurrentPanel!;
            yield return Wait.For(Fly(panel.WindowOf(sticker).Node));
            Keep(sticker);
            bool isFull = book.TryFinishCurrentPage();
            yield return Wait.For(panel.UpdateProgressBar());
            if (isFull) yield return Wait.For(Celebrate(panel));
            yield return Wait.For(OpenNewPage());
            // The chest of a full page is the next thing to do.
            if (isFull) yield return Wait.For(carousel.ScrollToPage(sticker.Page));
        }
        finally
        {
            // Whatever goes wrong, the player gets the book back.
            Clear();
            book.SetCarouselScrollable(true);
        }
    }

    private void Clear()
    {
        scene.Active = piece.Node.Active = landing.Active = false;
        SetState(AnimState.OFF);
    }

    private void SetState(AnimState newState)
    {
        if (newState == state) return;
        state = newState;
        Log.Message($"Stickers Flow: {newState}");
    }

    // ---- the card

    private IEnumerator<Wait> OfferCard(StickerPlace sticker)
    {
        Prepare(sticker);
        scene.Active = true;
        cardBack.Active = false;
        GameUtils.DelayedActionInvoke(this, paperBits.Play, UntilPaperBits);
        AudioManager.Instance.Play("StickerSlap");
        yield return card.Play(Lands);
        card.Play(Floats);
        yield return Wait.For(WaitForPressOnSticker());
        FingerPanel.Instance?.Hide();
        AudioManager.Instance.Play("CardFlip");
        yield return card.Play(TurnsRound);
    }

    private IEnumerator<Wait> WaitForPressOnSticker()
    {
        SetState(AnimState.STICKER_3D_WAIT_PRESS);
        double patience = Clock.Time + (StickerProgressData.ShowTutorial() ? FirstPatience : Patience);
        yield return Wait.Until(() => IsPressed() || Clock.Time > patience);
        if (IsPressed()) yield break;
        FingerPanel.Instance?.Point(card, .1f, FingerPanel.PointType.ClickShort);
        yield return Wait.Until(IsPressed);

        bool IsPressed() => state == AnimState.STICKER_3D_FLIPPED;
    }

    /// <summary>Everything but the card drops away from the page where the sticker belongs.</summary>
    private IEnumerator<Wait> SwitchToUISticker(StickerBookPage page)
    {
        yield return Wait.For(ShowAd());
        book.OpenBook(page);
        yield return scene.Play(Leaves);
        scene.Active = false;
    }

    private static IEnumerator<Wait> ShowAd()
    {
        var ad = new TaskCompletionSource();
        FlowManager.SimpleAdShow(AdFlow.StickersFlowMid, ad.SetResult);
        yield return Wait.For(ad.Task);
    }

    // ---- the flight

    /// <summary>In an arc that overshoots sideways only, up to where it hovers over its place.</summary>
    private IEnumerator<Wait> Fly(Node goal)
    {
        SetState(AnimState.MOVE_2D);
        var node = piece.Node;
        node.Rect!.Position = new(PlaceholderX - Canvas.BoardWidth / 2, Canvas.BoardHeight / 2 - PlaceholderY);
        Vector3 from = node.Position, to = goal.Position;
        node.Active = piece.IsLifted = true;
        trail.Play();
        for (float time = 0; time < StickerMoveTime; time += Clock.Delta)
        {
            float share = Easings.Apply(0, 1, time, StickerMoveTime, EaseFunc.SineEaseInOut);
            node.Position = new(Easings.Apply(from.X, to.X, time, StickerMoveTime, EaseFunc.BackEaseOut), Easings.Apply(from.Y, to.Y, time, StickerMoveTime, EaseFunc.CubicEaseOut), from.Z);
            float scale = float.Lerp(FlightScale, HoverScale, share);
            node.LocalScale = new(scale * Math.Min(1, time / UnfoldSeconds), scale, 1);
            node.Angle = float.Lerp(FlightTurn, HoverTurn, share);
            yield return Wait.Frame;
        }
        trail.Stop();
        node.Active = false;
        landing.Position = to;
        landing.Active = true;
        goal.Active = true;
        goal.Play(IsStuckOn);
        AudioManager.Instance.Play("StickerSlap");
        VibrationManager.PlayHaptic(HapticType.LightImpact);
    }

    // ---- in the book

    /// <summary>From here on the sticker is in the book.</summary>
    private void Keep(StickerPlace sticker)
    {
        SetState(AnimState.END);
        StickerProgressData.SetPieceComplete(sticker.Page.Name, sticker.Row, sticker.Col);
        StickerProgressData.ResetProgress();
        DailyMissionsManager.MissionProgress(MissionType.GetSticker);
    }

    private IEnumerator<Wait> Celebrate(StickerPuzzlePanel panel)
    {
        book.PetMood = "joy";
        finale.Play();
        yield return Wait.For(panel.ShowFinishedEffect());
        yield return Wait.Seconds(UntilNewPage);
    }

    /// <summary>Turns to the page that the player has earned, if there is one, and takes the lock off.</summary>
    private IEnumerator<Wait> OpenNewPage()
    {
        if (StickersBook.GetNextPageToOpen() is not { } page) yield break;
        yield return Wait.Seconds(UntilNewPage);
        yield return Wait.For(carousel.ScrollToPage(page));
        StickerProgressData.SetPageStatus(page, PageStatus.OPENED);
        yield return Wait.For(carousel.CurrentPanel!.ShowOpenEffects());
        book.PetMood = "joy";
    }
}
