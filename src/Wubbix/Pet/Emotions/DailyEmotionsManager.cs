/*
 * Decides whether the day's questions are due and leads the player through them. ShowIfNeeded
 * resets the steps and opens the panel, RefreshVisuals shows the step at currentStepIndex, and a
 * chosen card calls GoToNextStep. The last step waits for the finish button instead, and
 * FinishedAllSteps then hands over to the results step, which closes the panel when it has played.
 * Init comes before all this, as it reads the numbers of free options.
 */
using static Wubbix.Pet.DailyEmotionStep;

namespace Wubbix.Pet;

/// <summary>Once a day the player tells how the pet feels and what it wears; then it shows it.</summary>
public sealed partial class DailyEmotionsManager : Panel
{
    private const string LAST_DAILY_EMOTIONS_KEY = "LAST_DAILY_EMOTIONS_KEY";

    /// <summary>
    /// A place in this order is also the number of the bullet, of the free count and of the result
    /// card. Each type needs its step in stepsDict, or StepAt throws.
    /// </summary>
    private static readonly EmotionsStepType[] STEPS_FLOW = [EmotionsStepType.EmotionAnim, EmotionsStepType.Color, EmotionsStepType.Deco, EmotionsStepType.Accessory];

    private readonly Dictionary<EmotionsStepType, DailyEmotionStep> stepsDict;
    private readonly DailyEmotionStep resultsStep;
    private readonly StageBulletsController stageBulletsController;
    private List<int> freeItemByStep = [];
    private int currentStepIndex;
    /// <summary>
    /// Decides on closing whether the choices are applied to the pet or the visit counts as given
    /// up.
    /// </summary>
    private bool allStepsFinished;

    public IReadOnlyList<AnimationEmotion> EmotionsAnimationsData { get; private set; } = [];

    public DailyEmotionStep StepAt(int index) => stepsDict[STEPS_FLOW[index]];

    public void Init()
    {
        freeItemByStep = FirebaseHelper.GetInts("DailyEmotionFreeItems", "2,2,2,2,2");
        ShowFinishButton(false);
        foreach (var step in stepsDict.Values) step.Node.Active = false;
        HidePanel();
    }

    /// <summary>How many options of a step cost nothing where they have prices.</summary>
    public int FreeItemsOf(EmotionsStepType step)
    {
        int index = Array.IndexOf(STEPS_FLOW, step);
        // A configured list shorter than the flow gives 0 for the steps it leaves out.
        if (index >= 0) return freeItemByStep.ElementAtOrDefault(index);
        Log.Warning($"DailyEmotions EmotionsStepType: {step} is not part of flow.");
        return 0;
    }

    /// <summary>Called after a change of rooms; true when the panel opened.</summary>
    public bool ShowIfNeeded()
    {
        // Limelight comes last so that it is only asked for when the panel is otherwise ready to
        // open.
        if (!IsWanted() || !IsNewDay() || !Limelight.TryTake()) return false;
        // Has to come before InitStep, which draws the emotion cards from this list.
        EmotionsAnimationsData = AnimationEmotion.ReadAll();
        foreach (var step in stepsDict.Values) step.InitStep();
        (allStepsFinished, currentStepIndex) = (false, 0);
        innerPanel.Active = true;
        resultsStep.Node.Active = false;
        WubbixManager.Instance?.SetAppState(WubbixManager.State.NonInterruptibleAnim);
        PetFace.Instance?.SetEmotionsWeight(1);
        AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);
        AppManager.AnalyticsEvent("DailyEmotionsStart");
        closeButton.Active = FirebaseHelper.GetInt("DailyEmotionsExitBeforeFinish", 0) == 1;
        Node.Active = true;
        RefreshVisuals();
        return true;
    }

    public void GoToNextStep()
    {
        // The call arrives late, after the card's animation and a delay, so the choice is checked
        // again.
        if (StepAt(currentStepIndex).ChosenItem is null) return;
        FingerPanel.Instance?.Hide();
        currentStepIndex++;
        RefreshVisuals();
    }

    /// <summary>A card of the step has been chosen, or given back.</summary>
    public void OnChoiceChanged(DailyEmotionStep step)
    {
        if (!step.IsLastStep) return;
        EnableFinishButton(step.ChosenItem is not null);
        if (step.ChosenItem is not null) FingerPanel.Instance?.Point(fingerPosition, 1, FingerPanel.PointType.PointUp, allowInPopup: true, hideAfterAnyTouch: true);
    }

    /// <summary>The player is ready to see the pet.</summary>
    public void FinishedAllSteps()
    {
        if (StepAt(STEPS_FLOW.Length - 1).ChosenItem is null) return;
        allStepsFinished = true;
        FingerPanel.Instance?.Hide();
        PrepareResultsStep();
    }

    /// <summary>
    /// With the default of 3 the panel is offered from CurrentLevel 2 on. A missing manager or face
    /// doesn't prevent it.
    /// </summary>
    private static bool IsWanted() =>
        EmotionModes.Current != EmotionMode.Off && UserData.OnBoardingDone && UserData.CurrentLevel >= FirebaseHelper.GetInt("DailyEmotionMinLevel", 3) - 1
        && UserData.GamesPressCount > 0 && WubbixManager.Instance?.GetAppState() != WubbixManager.State.Dress && PetFace.Instance is not { IsSick: true };

    /// <summary>
    /// Counts calendar days, not hours: shown at 23:50, it is due again at 00:10. With no date
    /// stored, yesterday stands in, so the first time counts as new.
    /// </summary>
    private bool IsNewDay()
    {
        var now = Clock.Now;
        return (now.Date - GameUtils.GetPastDate(LAST_DAILY_EMOTIONS_KEY, now.AddDays(-1)).Date).TotalDays >= 1;
    }

    private void RefreshVisuals()
    {
        if (currentStepIndex >= STEPS_FLOW.Length)
        {
            FinishedAllSteps();
            return;
        }
        var current = StepAt(currentStepIndex);
        // Set before the step appears, because a press on a card reads it to choose between moving
        // on and waiting for the button.
        current.IsLastStep = currentStepIndex == STEPS_FLOW.Length - 1;
        ShowFinishButton(current.IsLastStep);
        EnableFinishButton(false);
        stageBulletsController.EnableBullet(currentStepIndex);
        foreach (var step in stepsDict.Values) step.Node.Active = false;
        current.Appear();
    }

    private void PrepareResultsStep()
    {
        // Copies the chosen cards, so it can't run earlier than the last choice.
        resultsStep.InitStep();
        foreach (var step in stepsDict.Values) step.Node.Active = false;
        innerPanel.Active = false;
        ShowFinishButton(false);
        resultsStep.Node.Active = true;
        // The cards start to fly only when the ad flow calls back, so the show isn't played out
        // behind an ad.
        FlowManager.SimpleAdShow(Ads.AdFlow.DailyEmotions, resultsStep.Play);
    }
}
