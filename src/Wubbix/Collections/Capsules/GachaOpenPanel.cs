using Wubbix.Ads;
using Wubbix.Gallery;
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>Opens a capsule: the pet brings it forth, and two cards come out.</summary>
public sealed partial class GachaOpenPanel : Component
{
    private const string LastDoubleGachaKey = "LastDoubleGachaKey";

    /// <summary>Seconds.</summary>
    private const float UntilFastClaim = 4, UntilFastOpen = .7f, ShortestWait = .1f;

    private const int Fast = 1;

    private GachaSource source, sourceOwner;
    private Action? closeAction;

    /// <summary>Credits on the cards that haven't flown to their counter.</summary>
    private int money;

    /// <summary>None before the main scene is there.</summary>
    public static GachaOpenPanel? Instance => Stage.Current.Scenes.Get<GachaOpenPanel>();

    public static bool IsFast => FirebaseHelper.GetInt("FastGachaMode", 0) == Fast;

    /// <param name="sourceOwner">Who asked for the first of several capsules.</param>
    /// <param name="closeAction">Goes on when the prizes have been taken; else the album shows the new cards.</param>
    public void Show(GachaSource source, GachaSource sourceOwner = GachaSource.None, Action? closeAction = null)
    {
        this.source = source;
        this.sourceOwner = sourceOwner == GachaSource.None ? source : sourceOwner;
        this.closeAction = closeAction;
        Node.Active = true;
        FingerPanel.Instance?.Hide();
        ShowClosed();
    }

    public void ShowFromGallery() => Show(GachaSource.Gallery);

    public void Open()
    {
        if (!openButton.Active) return;
        AppManager.CrashlyticsLog("Opening gacha");
        openButton.Active = false;
        VibrationManager.PlayHaptic(HapticType.Selection);
        bool mayDouble = IsDoubleAllowed();
        float longest = FirebaseHelper.GetFloat("GachaOpenMaxDelay", 7);
        // The ad at the end isn't worth waiting for: it comes rarely, and never to many players.
        bool waits = mayDouble && longest >= ShortestWait && UserData.OnBoardingDone && !IsVideoLoaded();
        Run(waits ? WaitAndOpen(longest) : OpenAfterDelay(mayDouble));
    }

    /// <summary>Whoever waits for the prizes isn't held up.</summary>
    public bool IsClaimAdRequired() => closeAction is null;

    public void Claim()
    {
        if (HideChoices()) Take();
    }

    /// <summary>A second capsule for a video.</summary>
    public void TakeDouble()
    {
        FlowManager.SimpleRVShow(AdFlow.DoubleGacha, ShowSecond, OfferWhatIsLeft, OfferWhatIsLeft);
        GameUtils.SetPrefsDate(LastDoubleGachaKey, Clock.UtcNow);
        AppManager.AnalyticsEvent("DoubleGacha", sendCountEvent: true);
    }

    public void SkipDouble()
    {
        Claim();
        AppManager.AnalyticsEvent("DoubleGachaSkip");
    }

    // ---- opening

    private bool IsDoubleAllowed()
    {
        if (IAPManager.NoAds || !FirebaseHelper.GetBool("AnotherDailyGachaByAd", true) || GachaManager.OpenedGachas <= 1) return false;
        if (source is GachaSource.Gallery or GachaSource.Notification) return true;
        if (source is not (GachaSource.Buy or GachaSource.Quest)) return false;
        var last = GameUtils.GetPastDate(LastDoubleGachaKey, DateTime.MinValue);
        return (Clock.UtcNow - last).TotalMinutes > FirebaseHelper.GetFloat("MinutesBetweenDoubleGacha", 5);
    }

    private static bool IsVideoLoaded() => AdManager.IsStandardAdLoaded(AdType.Rewarded);

    private static bool IsDoubleReady() => AdManager.IsAvailable(AdFlow.DoubleGacha);

    private IEnumerator<Wait> WaitAndOpen(float longest)
    {
        ShowWaiting(true);
        yield return Wait.For(AdPatience.Wait(loadSlider, longest, IsVideoLoaded));
        ShowWaiting(false);
        yield return Wait.For(OpenAfterDelay(mayDouble: true));
    }

    private IEnumerator<Wait> OpenAfterDelay(bool mayDouble)
    {
        AppManager.CrashlyticsLog("Opening gacha after delay");
        DrawPrizes();
        bool offersDouble = mayDouble && CreateData.Instance.AnythingLeftInAlbum() && IsDoubleReady(), takesByItself = IsFast && !offersDouble;
        if (takesByItself) GameUtils.DelayedActionInvoke(this, Take, UntilFastClaim);
        yield return Wait.For(PlayOpening());
        if (!takesByItself) (offersDouble ? doublePanel : claimButton).Appear();
    }

    /// <summary>From here on the prizes are the player's, whatever happens to the show.</summary>
    private void DrawPrizes()
    {
        bool wasAnythingLeft = CreateData.Instance.AnythingLeftInAlbum();
        var (first, second) = GameUtils.Dice.NextSingle() < .5f ? (prizeCard1, prizeCard2) : (prizeCard2, prizeCard1);
        GachaManager.Instance!.GachaOpened(first, second, source);
        money += prizeCard1.Coins + prizeCard2.Coins;
        if (wasAnythingLeft && !CreateData.Instance.AnythingLeftInAlbum()) AppManager.AnalyticsEvent("UnlockedAlbum");
    }

    // ---- taking

    /// <summary>False when the player has chosen already.</summary>
    private bool HideChoices()
    {
        if (!claimButton.Active && !doublePanel.Active) return false;
        claimButton.Active = doublePanel.Active = false;
        return true;
    }

    private void Take()
    {
        if (IsClaimAdRequired()) FlowManager.SimpleAdShow(AdFlow.GachaClaim, ClaimAfterAd);
        else ClaimAfterAd();
    }

    private void ClaimAfterAd()
    {
        AppManager.CrashlyticsLog("Claiming gacha after ad");
        if (money > 0)
        {
            AudioManager.Instance.Play("BuyDIYElement");
            CoinCollector.Instance?.Fly(claimButton, money);
        }
        money = 0;
        Leave();
        if (closeAction is { } goOn) goOn();
        else ShowInAlbum();
    }

    private void ShowInAlbum()
    {
        SlimeGallery.Instance?.UpdateAlbumIfChanged();
        CreateElement[] won = [.. new[] { prizeCard1.Element, prizeCard2.Element }.OfType<CreateElement>().OrderByDescending(static element => element.Type)];
        if (won.Length > 0) SlimeGallery.Instance?.ScrollToAlbumCards(won);
        GachaInfoPanel.Instance?.Show();
    }

    private void ShowSecond()
    {
        GachaManager.GachaCount++;
        // Whatever the first one has moved goes back.
        Node.Active = false;
        Show(GachaSource.Double, sourceOwner, closeAction);
        if (IsFast) GameUtils.DelayedActionInvoke(this, Open, UntilFastOpen);
    }

    /// <summary>The video was left early, or there was none: another try, if there is anything to try.</summary>
    private void OfferWhatIsLeft()
    {
        if (IsDoubleReady()) return;
        doublePanel.Active = false;
        claimButton.Appear();
    }
}
