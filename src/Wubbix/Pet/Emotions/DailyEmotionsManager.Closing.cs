using Wubbix.Ads;
using static Wubbix.Pet.DailyEmotionStep;

namespace Wubbix.Pet;

/// <summary>Ways out, and what comes of the player's choices.</summary>
public sealed partial class DailyEmotionsManager
{
    /// <summary>For players who can't pay for any of the cards.</summary>
    public void OfferWayOut() => closeButton.Active = true;

    /// <summary>That was it for today.</summary>
    public void ClosePanel(bool showAd)
    {
        GameUtils.SetPrefsDate(LAST_DAILY_EMOTIONS_KEY, Clock.Now);
        OnQuit(showAd);
    }

    /// <summary>The pet asks again after the next change of rooms.</summary>
    public void OnQuit(bool showAd)
    {
        if (showAd) FlowManager.SimpleAdShow(AdFlow.DailyEmotions, FinalEmotions);
        else FinalEmotions();
    }

    public void OnResultStepFinished() => ClosePanel(showAd: false);

    public void HidePanel() => Node.Active = false;

    private void FinalEmotions()
    {
        HidePanel();
        if (allStepsFinished) ShowEmotion();
        else GiveUp();
    }

    private void ShowEmotion()
    {
        AppManager.AnalyticsEvent("DailyEmotionsDone");
        AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);
        foreach (var type in new[] { EmotionsStepType.Color, EmotionsStepType.Deco, EmotionsStepType.Accessory })
            if (stepsDict[type].ChosenElement is { } element) AppManager.Try(() => CustomizeElementButton.ApplyElement(element.Type, element, preview: false, keep: false));
        PetFace.Instance?.SetDailyEmotion(stepsDict[EmotionsStepType.EmotionAnim].ChosenAnimation?.AnimationIndex ?? 0);
    }

    private static void GiveUp()
    {
        AppManager.AnalyticsEvent("DailyEmotionsQuit");
        PetFace.Instance?.SetEmotionsWeight(0);
        WubbixManager.Instance?.RestorePrevState();
    }
}
