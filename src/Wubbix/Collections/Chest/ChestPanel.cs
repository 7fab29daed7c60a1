using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Collections;

/// <summary>A chest that gives two things which the player hasn't got yet, or coins.</summary>
public sealed partial class ChestPanel : Panel
{
    private const float UntilOpenButton = .8f;

    private readonly ChestCards content = new();
    private Source source;
    private int showCount;
    private float timeToShowContinueButton;
    private int continueMode;

    /// <summary>Where the chest comes from. The names are part of analytics.</summary>
    public enum Source
    {
        DailyReward = 0,
        FlyingChest = 1,
        StickerPageReward = 2,
        LuckyWheel = 3,
    }

    /// <summary>Chests and capsules that the player has opened.</summary>
    public static int OpenedGachas
    {
        get => GachaManager.OpenedGachas;
        private set => Stage.Current.Preferences.SetInt("openedGachas", value);
    }

    /// <summary>Opens a chest; <paramref name="count"/> tells how many further ones came before it.</summary>
    public void Show(Source source, int count)
    {
        (this.source, showCount) = (source, count);
        // One for a film is none of those that the player has won.
        if (count == 0) Winnings.Take(Prize.Chest(source));
        content.Fill(card1, card2);
        Node.Active = true;
        if (source == Source.LuckyWheel) SignalBus.Instance.Fire(new ChestPanelActivatedSignal(true));
        AppManager.AnalyticsEvent("Chest", new() { ["source"] = source.ToString(), ["showCount"] = count });
        Run(Arrive());
    }

    /// <summary>Whatever hasn't been claimed by then is paid without a show.</summary>
    public override void Hide()
    {
        AppManager.Try(content.HandOver);
        Farewell.Hide(Node, FadesOut);
        SignalBus.Instance.Fire(new ChestPanelActivatedSignal(false));
    }

    public void OnOpen()
    {
        if (!openButtonHolder.Active) return;
        openButtonHolder.Active = false;
        OpenedGachas++;
        VibrationManager.PlayHaptic(HapticType.Selection);
        Run(Open());
    }

    public void OnClaim()
    {
        if (!HideChoices()) return;
        VibrationManager.PlayHaptic(HapticType.Success);
        Run(Claim(takesAnother: false));
    }

    public void OnAnother()
    {
        if (HideChoices()) Run(Claim(takesAnother: true));
    }

    protected override void OnCreate()
    {
        timeToShowContinueButton = FirebaseHelper.GetInt("TimeToShowContinueButton", 5);
        continueMode = FirebaseHelper.GetInt("AnotherChestContinueMode", 1);
    }

    private IEnumerator<Wait> Arrive()
    {
        ShowClosed();
        yield return Wait.Seconds(UntilOpenButton);
        openButtonHolder.Appear();
    }

    private IEnumerator<Wait> Open()
    {
        yield return Wait.For(PlayOpening());
        if (showCount < FirebaseHelper.GetInt("AnotherGachaMax", 1) && AdManager.IsAvailable(AdFlow.AnotherChest)) yield return Wait.For(OfferAnother());
        else claimButtonHolder.Appear();
    }

    private IEnumerator<Wait> OfferAnother()
    {
        AppManager.AnalyticsEvent("ChestAnotherOffered");
        laterButton.Active = false;
        anotherButtonHolder.Appear();
        yield return Wait.Seconds(continueMode == 1 || continueMode == 2 && GateManager.IsSenior() ? timeToShowContinueButton : 0);
        laterButton.Appear();
    }

    /// <summary>False when the player has chosen already.</summary>
    private bool HideChoices()
    {
        if (!claimButtonHolder.Active && !anotherButtonHolder.Active) return false;
        claimButtonHolder.Active = anotherButtonHolder.Active = false;
        return true;
    }

    private IEnumerator<Wait> Claim(bool takesAnother)
    {
        yield return Wait.Seconds(Claim(card1));
        yield return Wait.Seconds(Claim(card2));
        yield return cardsHolder.Play(CardBurst.Leave);
        if (takesAnother) FlowManager.SimpleRVShow(AdFlow.AnotherChest, TakeAnother, Hide, HideWithoutAd);
        else Hide();
    }

    /// <summary>Whatever is wrong with a card, the player gets out of here.</summary>
    private float Claim(NewItemCard card)
    {
        float seconds = 0;
        AppManager.Try(() => seconds = content.Claim(card));
        return seconds;
    }

    private void TakeAnother()
    {
        AppManager.AnalyticsEvent("ChestAnotherTaken", new() { ["count"] = showCount + 1 });
        Show(source, showCount + 1);
    }

    private void HideWithoutAd()
    {
        AppManager.ShowNoRVMessage();
        Hide();
    }
}
