/*
 * Carries the blender through its states and does what each one needs on entry. The usual way is
 * OFF, BLENDER_IDLE, BLENDER_MIX, GOTO_DRINK, DRINK and back to OFF, while Hide goes to OFF from
 * anywhere. SetState itself doesn't check the order. What the other steps hide or switch off in
 * the room, LeaveBlender brings back, so a change to one side needs its counterpart.
 */
using Wubbix.Collections;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The steps from the open jar to the empty cup.</summary>
public sealed partial class BlenderEngine
{
    public enum State
    {
        OFF = 0,

        /// <summary>Waits for foods.</summary>
        BLENDER_IDLE = 1,

        BLENDER_MIX = 2,

        /// <summary>The blender leaves, and the cup comes.</summary>
        GOTO_DRINK = 3,

        DRINK = 4,
    }

    public void SetState(State state)
    {
        // Stored first, so that whatever the step calls already sees the new state through
        // IsActive or IsDrinking.
        BlenderUIState = state;
        switch (state)
        {
            case State.OFF: LeaveBlender(); break;
            case State.BLENDER_IDLE: ShowBlender(); break;
            case State.BLENDER_MIX: RoomMoves.Set("RoomHidden", true); break;
            case State.GOTO_DRINK: ServeDrink(); break;
            case State.DRINK: Drink(); break;
        }
        StickersCreateData.RefreshStickersActivity();
        PetMouth.Instance?.RefreshVisibility();
        ServiceButtons.Instance?.Refresh();
    }

    private void LeaveBlender()
    {
        RoomMoves.Set("RoomHidden", false);
        RoomMoves.Set("Blender", false);
        BlenderMenu.Active = cup.IsActive = false;
        // Lets Update end the next drink too.
        hasEnded = false;
        RefreshBlenderButton();
        // Only the rooms with tabs have the bar; others may have closed the blender.
        if (WubbixManager.Instance is { } room && BottomMenu.Instance is { } tabs) tabs.IsActive = room.GetAppState() <= WubbixManager.State.Sleep;
        WubbixManager.Instance?.EnableSlimeGraphics();
        WubbixManager.Instance?.RefreshTop();
        SpeechBubblesController.ShowIfNeeded();
    }

    private void ShowBlender()
    {
        // Left true by the last mix, it would start the next one before the room has made way.
        readyStartMix = false;
        BlenderMenu.Active = true;
        BlenderButton.Active = cup.IsActive = false;
        RoomMoves.Set("Blender", true);
        HideTabs();
        WubbixManager.Instance?.DisableSlimeGraphics();
    }

    private void ServeDrink()
    {
        menuMoves.Fire("BlenderFade");
        BlenderButton.Active = false;
        WubbixManager.Instance?.EnableSlimeGraphics();
        cup.IsActive = true;
        cup.SetColor(BlenderContent.ShakeColor);
        HideTabs();
    }

    private void Drink()
    {
        BlenderMenu.Active = false;
        cup.StartDrink();
        // The food with the highest effect value decides; without a list it is Normal.
        PetFace.Instance?.SetDrinkEffect(BlenderContent.FoodsContent?.Max(static food => food.Effect) ?? CreateElementFood.FoodEffect.Normal);
    }

    private static void HideTabs()
    {
        if (BottomMenu.Instance is { } tabs) tabs.IsActive = false;
    }
}
