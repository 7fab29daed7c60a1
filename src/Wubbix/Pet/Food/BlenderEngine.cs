/*
 * Runs the blender from its button to the meal it counts for. Open lets the player in, and a full
 * jar or a finished mix moves the state on through callbacks given to BlenderContent. Update polls
 * for the rest: the room having made way, the fade being over, the pet having stopped drinking.
 * Then FinalizeMixingFlow feeds the pet and returns to OFF, while Close and Hide break off
 * earlier.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Makes a drink of two foods: they fall into the jar, are mixed, and the pet drinks what comes out.</summary>
public sealed partial class BlenderEngine : Component, IUpdated
{
    private const int AdBeforeDrink = 0, AdAfterDrink = 1, DrinksForAchievement = 5;

    /// <summary>
    /// The first is set by a clip's cue and cleared when the blender opens; the second is set when
    /// a drink ends and cleared on OFF.
    /// </summary>
    private bool readyStartMix, hasEnded;

    /// <summary>None until its scene is there.</summary>
    public static BlenderEngine? Instance => Stage.Current.Scenes.Get<BlenderEngine>();

    /// <summary>The player is at the blender, or its drink is being drunk.</summary>
    public bool IsActive => BlenderUIState != State.OFF;

    public static int BlenderMinLevel => FirebaseHelper.GetInt("BlenderMinLevel", 2);
    /// <summary>
    /// The setting is one higher than the CurrentLevel it stands for: the default 2 opens the
    /// blender at CurrentLevel 1.
    /// </summary>
    public static bool IsLevelReached => UserData.CurrentLevel >= BlenderMinLevel - 1;
    public static int AdPlacement => FirebaseHelper.GetInt("BlenderDrinkAd", AdBeforeDrink);

    public State BlenderUIState { get; private set; }
    public BlenderContent BlenderContent { get; }

    public bool IsDrinking() => BlenderUIState is State.GOTO_DRINK or State.DRINK;
    public bool IsDuirngAnimation() => BlenderUIState is State.BLENDER_MIX || IsDrinking();

    public Node GetDragTarget() => dragTarget;

    public bool IsBlenderButtonShown() => PimboFeatureService.Instance.IsFeatureAvailable(PimboFeatureType.Blender);

    public void RefreshBlenderButton() => BlenderButton.Active = IsBlenderButtonShown();

    public void Open()
    {
        if (!IsLevelReached)
        {
            CommonUIManager.LockedInLevelMessage?.ShowBeside(ButtonIcon.Node);
            return;
        }
        if (PetFace.Instance is { IsSick: true })
        {
            BottomMenu.Instance?.WashCTA();
            return;
        }
        if (!IsBlenderButtonShown()) return;
        AppManager.AnalyticsEvent("BlenderFlowOpen");
        // A full jar needs this state too: ShowBlender opens the menu and clears readyStartMix
        // before the mix begins.
        SetState(State.BLENDER_IDLE);
        // A room change may have left a full jar behind.
        if (BlenderContent.IsFull) SetState(State.BLENDER_MIX);
        WubbixManager.Instance?.RefreshTop();
        DraggableFood.Instance?.ShowFinger();
        SpeechBubblesController.Instance?.SpeechBubbleVisability(false);
        AppManager.RegisterScreen("Blender");
    }

    /// <summary>The player gives up: the foods go back.</summary>
    public void Close()
    {
        BlenderContent.ClearContent(returnToInventory: true);
        Hide();
        WubbixManager.Instance?.RefreshTop();
        AppManager.AnalyticsEvent("BlenderFlowQuit");
    }

    /// <summary>What lies in the jar stays there.</summary>
    public void Hide()
    {
        BlenderContent.StopMixContent();
        BlenderContent.Refund();
        FingerPanel.Instance?.Hide();
        SetState(State.OFF);
    }

    /// <summary>Clips call it when the room has made way.</summary>
    public void StartBlenderMixing() => readyStartMix = true;

    public void GoToDrink()
    {
        // Whoever has left the blender meanwhile doesn't drink.
        if (BlenderUIState == State.BLENDER_MIX) SetState(State.GOTO_DRINK);
    }

    public void Update()
    {
        if (BlenderUIState == State.BLENDER_IDLE && Stage.Fingers.Count > 0 && FingerPanel.Instance is { IsBusy: true } finger) finger.Hide();
        // The flag stays true, so this call comes in each frame until the state changes.
        if (BlenderUIState == State.BLENDER_MIX && readyStartMix) BlenderContent.StartMixContent();
        // The next check sees DRINK in this same frame, so Drink must already have started the
        // pet's drinking animation, or the drink ends at once.
        if (BlenderUIState == State.GOTO_DRINK && menuMoves.Base is { State: "BlenderFade", IsOver: true }) SetState(State.DRINK);
        if (BlenderUIState == State.DRINK && !hasEnded && PetFace.Instance?.IsDuringDrinkAnimation() != true) EndDrink();
    }

    private void EndDrink()
    {
        // Update goes on while an ad is up and the state is still DRINK; the flag keeps it from
        // ending the drink again.
        hasEnded = true;
        if (AdPlacement == AdAfterDrink) AdManager.TryShowAd(AdFlow.BlenderDrink, FinalizeMixingFlow);
        else FinalizeMixingFlow();
    }

    private void FinalizeMixingFlow()
    {
        // The ad may call back after the player has left; such a drink doesn't count.
        if (BlenderUIState != State.DRINK) return;
        if (BlenderContent.Count() == 0)
            AppManager.LogException("Blender: calculating foods value when blender is empty", new InvalidOperationException("The jar is empty."));
        // Worths simply add up, .2 and .3 to .5, without the level factor that DraggableFood
        // applies to a food from the plate.
        PetStatus.AddFullness(BlenderContent.FoodsContent?.Sum(food => food.Worth) ?? 0);
        AppManager.AnalyticsEvent("BlenderFlowComplete");
        UserData.BlenderCount++;
        if (UserData.BlenderCount == DrinksForAchievement) GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.FIFTH_DRINK);
        // A jar left full would be mixed again by the next Open.
        BlenderContent.EmptyContent();
        SetState(State.OFF);
    }
}
