/*
 * Takes a press on a card through payment to a settled choice. OnItemPressed keeps the card as
 * ChosenItem, then marks it at once or goes by way of Buy or Watch when the option is still
 * locked. Success ends in Mark, which tells the manager, and failure ends in GiveBack, which
 * clears the choice.
 */
using Wubbix.Ads;

namespace Wubbix.Pet;

/// <summary>The player takes a card, and pays for it where it has a price.</summary>
public sealed partial class DailyEmotionStep
{
    public void OnItemPressed(EmotionItem card)
    {
        if (StepType == EmotionsStepType.Results) return;
        if (ChosenItem != card) ChosenItem?.PlayAnimation("Idle");
        ChosenItem = card;
        // On the last step the cards stay enabled, so the player can still change the choice
        // before pressing the finish button.
        if (!IsLastStep) EnableButtons(false);
        if (!IsPriced) Mark(card);
        else if (ChosenElement is { IsLockedInAlbum: true } element) Buy(card, element);
        else if (card.IsRV && ChosenAnimation is { IsEmotionAnimationUnlocked: false } emotion) Watch(card, emotion.UnlockEmotionAnimation);
        else Mark(card);
    }

    private void Buy(EmotionItem card, CreateElement element)
    {
        // A negative cost can't be taken from the coins, so it goes the way of the film even when
        // the card isn't flagged for it.
        if (card.IsRV || element.Cost < 0)
        {
            Watch(card, () => element.AlbumUnlock());
            return;
        }
        if (!UserData.TryPay(element.Cost))
        {
            CommonUIManager.NoMoneyMessage?.ShowBeside(card.Node);
            GiveBack();
            return;
        }
        element.AlbumUnlock();
        Mark(card);
    }

    private void Watch(EmotionItem card, Action unlock) => FlowManager.SimpleRVShow(AdFlow.BuyElement, () =>
    {
        unlock();
        Mark(card);
    }, ExplainAndGiveBack, ExplainAndGiveBack);

    private void ExplainAndGiveBack()
    {
        AppManager.ShowNoRVMessage();
        GiveBack();
    }

    /// <summary>Nothing was bought, so the player may choose again.</summary>
    private void GiveBack()
    {
        // Cleared before the manager is told, because OnChoiceChanged reads ChosenItem to switch
        // the finish button.
        ChosenItem = null;
        EnableButtons(true);
        manager.OnChoiceChanged(this);
        manager.OfferWayOut();
    }

    private void Mark(EmotionItem card)
    {
        if (IsPriced) card.SetCorrectTag("");
        animator.Fire("NoCTA");
        itemOutline.MoveTo(card.Node, keepWorldPlace: false);
        itemOutline.LocalPosition = default;
        itemOutline.SendToBack();
        itemOutline.Active = true;
        card.Node.BringToFront();
        // The last step waits for the finish button; the others move on by themselves,
        // DelayAfterChooseItem after the card has come to rest.
        if (IsLastStep) card.PlayAnimation("CardChosen");
        else card.PlayAnimation("CardChosen", () => GameUtils.DelayedActionInvoke(this, manager.GoToNextStep, DelayAfterChooseItem));
        manager.OnChoiceChanged(this);
    }
}
