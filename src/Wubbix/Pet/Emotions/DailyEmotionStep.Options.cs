/*
 * Draws the options of a step and dresses the cards with them. PickElements fills the list that
 * belongs to the step type, or on the results step copies the cards chosen in the question steps.
 * SetItems then puts entry i of the list on card i, so picking has to come first. ChosenAnimation
 * and ChosenElement rely on the same index, so the lists must not be reordered in between.
 */
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Which four options the cards show, and what they cost.</summary>
public sealed partial class DailyEmotionStep
{
    private const string Letters = "__deco_letters";

    private List<AnimationEmotion> possibleAnimations = [];
    private List<CreateElement> possibleElements = [];

    private static bool IsPriced => EmotionModes.Current == EmotionMode.Priced;

    private void PickElements()
    {
        switch (StepType)
        {
            case EmotionsStepType.EmotionAnim: possibleAnimations = PickAnimations(manager.EmotionsAnimationsData); break;
            case EmotionsStepType.Color: possibleElements = PickFrom(CreateData.Instance.ProtoColors); break;
            case EmotionsStepType.Deco: possibleElements = PickFrom(CreateData.Instance.Decos.Where(deco => deco.Name != Letters)); break;
            case EmotionsStepType.Accessory: possibleElements = PickFrom(CreateData.Instance.PetAccessories); break;
            case EmotionsStepType.Results:
                // Result card i takes over the choice of step i in the flow, so those steps must
                // still hold their choices.
                for (int i = 0; i < currentStepItems.Length; i++)
                    if (manager.StepAt(i).ChosenItem is { } chosen) currentStepItems[i].UpdateItem(chosen);
                break;
        }
    }

    private List<AnimationEmotion> PickAnimations(IReadOnlyList<AnimationEmotion> all)
    {
        bool isPriced = IsPriced;
        // With prices, the sure ones are those that cost nothing or are already unlocked; without,
        // they are the positive ones, so that the player isn't offered only gloomy faces.
        var sure = all.Where(e => isPriced ? e.IsFree || e.IsEmotionAnimationUnlocked : e.IsPositive);
        return Pick(all, sure, isPriced ? manager.FreeItemsOf(StepType) : FirebaseHelper.GetInt("MinimumPositiveEmotions", 1));
    }

    private List<CreateElement> PickFrom(IEnumerable<CreateElement> source)
    {
        CreateElement[] all = [.. source.Where(element => !element.IsNone)];
        return IsPriced
            ? Pick(all, all.Where(element => element.Level >= 0 && !element.IsLockedInAlbum), manager.FreeItemsOf(StepType))
            : Pick(all, [], 0);
    }

    /// <summary>So many of the sure ones, then any others till there is one for each card.</summary>
    private static List<T> Pick<T>(IReadOnlyList<T> all, IEnumerable<T> sure, int count)
    {
        var picked = new List<T>();
        List<T> left = [.. sure];
        // The count is a least number, not a limit: with a count of 2, two sure ones are drawn,
        // and the filling below may still add more of them.
        for (; count > 0 && left.Count > 0 && picked.Count < DesiredElementCount; count--)
        {
            var option = GameUtils.RandomItem(left)!;
            left.Remove(option);
            picked.Add(option);
        }
        // Contains keeps an option from showing twice. With fewer than four options in all, the
        // list stays short.
        foreach (int i in GameUtils.GetUniqueRandomNumbers(all.Count, all.Count))
            if (picked.Count < DesiredElementCount && !picked.Contains(all[i])) picked.Add(all[i]);
        return picked;
    }

    /// <summary>Shows the options with their prices.</summary>
    private void SetItems()
    {
        for (int i = 0; i < currentStepItems.Length; i++)
        {
            // A step fills only the list of its own type, so the other lookup gives null. A card
            // beyond the end of a short list is left as it was.
            if (possibleAnimations.ElementAtOrDefault(i) is { } emotion) SetItem(currentStepItems[i], emotion);
            if (possibleElements.ElementAtOrDefault(i) is { } element) SetItem(currentStepItems[i], element);
        }
    }

    private static void SetItem(EmotionItem item, AnimationEmotion emotion)
    {
        item.Show(emotion);
        item.IsRV = IsPriced && !IAPManager.NoAds && !emotion.IsFree && !emotion.IsEmotionAnimationUnlocked;
        item.SetCorrectTag(item.IsRV ? "rv" : "");
    }

    private static void SetItem(EmotionItem item, CreateElement element)
    {
        item.Show(element);
        item.IsRV = false;
        if (!element.IsLockedInAlbum) item.SetCorrectTag("");
        else if (!IsPriced) item.SetCorrectTag("try");
        else SetPrice(item, element);
    }

    private static void SetPrice(EmotionItem item, CreateElement element)
    {
        // The price is written into the element itself, because Buy reads Cost again and would
        // take a negative one for a film.
        if (IAPManager.NoAds && element.Cost < 0)
            element.Cost = GameUtils.GetClamped(FirebaseHelper.GetInts("FallbackPriceRV", "500,800,1000,1000,1000,1500,2000"), element.Level);
        bool isTooDear = !IAPManager.NoAds && FirebaseHelper.GetBool("DressRoomIfNoMoneyOfferRV", false) && UserData.Coins < element.Cost;
        // With the offer switched on and ads in play, a cost of 800 against 500 coins turns into a
        // film; so does a cost of zero or less.
        item.IsRV = isTooDear || element.Cost <= 0;
        item.Price = element.Cost;
        item.SetCorrectTag(item.IsRV ? "rv" : "coins");
    }
}
