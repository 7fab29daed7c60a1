using Wubbix.Collections;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>What belongs to which room.</summary>
public sealed partial class WubbixManager
{
    /// <summary>Dirt would be in the way of food and clothes.</summary>
    public static bool IsShowDirt(State state) => state is State.Play or State.Wash or State.Sleep;

    /// <summary>A popup, the games, the food store or the blender lies over the pet.</summary>
    public static bool IsCovered =>
        ModalPanel.IsAnyActive() || GamesMenu.Instance is { IsActive: true } || FoodStore.Instance is { IsActive: true } || BlenderEngine.Instance is { IsActive: true };

    /// <summary>The pet is in one of its four rooms, with the tabs below.</summary>
    public bool HasMenus => HasTabs(state) && WubbixMenu.Instance is { IsActive: true };

    public void RefreshDirt()
    {
        if (DirtManager.Instance is { } dirt) dirt.ShowDirt = IsShowDirt(state);
    }

    /// <summary>The player may have won a new tool or a way meanwhile.</summary>
    public void RefreshMenus()
    {
        if (HasTabs(state)) ShowMenus();
    }

    private void ShowRoom()
    {
        if (state is State.StickersShow or State.NonInterruptibleAnim) FingerPanel.Instance?.Hide();
        if (!HasTabs(state)) FlyManager.Instance?.Hide();
        switch (state)
        {
            case State.NonInterruptibleAnim:
                return;
            case State.Game:
                WubbixMenu.Instance!.IsActive = false;
                DisableSlimeGraphics();
                return;
            case State.StickersShow:
                WubbixMenu.Instance!.IsActive = false;
                StickersBook.OpenStickers();
                return;
            default:
                ShowMenus();
                return;
        }
    }

    /// <summary>A room that is left goes before the next one comes, so that what they share ends up right.</summary>
    private void ShowMenus()
    {
        if (state == State.Dress) DressRoomMenu.Instance!.SetPrevState(prevState);
        WubbixMenu.Instance!.IsActive = true;
        BottomMenu.Instance!.IsActive = HasTabs(state);
        (State Room, RoomMenu Menu)[] rooms =
        [
            (State.Play, PlayRoomMenu.Instance!), (State.Eat, EatRoomMenu.Instance!), (State.Wash, WashRoomMenu.Instance!),
            (State.Sleep, SleepRoomMenu.Instance!), (State.Dress, DressRoomMenu.Instance!),
        ];
        foreach (var (room, menu) in rooms)
            if (room != state) menu.IsActive = false;
        foreach (var (room, menu) in rooms)
            if (room == state) menu.IsActive = true;
    }

    /// <summary>Whatever fails here, the player arrives.</summary>
    private void RefreshRoom()
    {
        cameraMoves.Set(IN_DRESS, state is State.Dress or State.Rhythm or State.VoiceRepeat);
        if (BlenderEngine.Instance is { IsActive: true } blender) AppManager.Try(blender.Hide);
        AppManager.Try(() => DailyMissionsManager.Instance?.RefreshNotification());
        AppManager.Try(StickersCreateData.RefreshStickersActivity);
        AppManager.Try(() => BottomMenu.Instance?.Set(state));
        AppManager.Try(() => ServiceButtons.Instance?.Refresh());
        AppManager.Try(() => FloatingOffersPanel.Instance?.RefreshOffers());
        AppManager.Try(RefreshDirt);
        AppManager.Try(RefreshTop);
        AppManager.Try(AppManager.UpdateBanner);
        AppManager.Try(SpeechBubblesController.ShowIfNeeded);
    }

    /// <summary>Shows in the top bar what the room has room for.</summary>
    public void RefreshTop()
    {
        if (UserData.OnboardingState < PetOnboardingState.FirstPlay || state == State.Game)
        {
            CoinsPanel.Instance?.Hide();
            ShowTopIcons(false);
            if (AppManager.Ready) MilestoneProgressionBadgeView.Instance!.IsActive = false;
            return;
        }
        CoinsPanel.Instance?.Show();
        if (!AppManager.Ready) return;
        ShowTopIcons(state switch
        {
            State.Dress or State.Rhythm or State.VoiceRepeat => false,
            State.Eat => BlenderEngine.Instance is not { IsActive: true } && FoodStore.Instance is not { IsActive: true },
            _ => true,
        });
        MilestoneProgressionBadgeView.Instance!.IsActive = state is not (State.Dress or State.Rhythm or State.VoiceRepeat);
    }

    private static void ShowTopIcons(bool isRoom)
    {
        if (TopMenu.Instance is not { } top) return;
        top.IdHolder.Active = isRoom && PetIDHandler.IsActive;
        top.MissionsHolder.Active = isRoom && DailyMissionsManager.IsActive;
    }

    private static bool IsRoom(State state) => HasTabs(state) || state == State.Dress;

    private static bool HasTabs(State state) => state is State.Play or State.Eat or State.Wash or State.Sleep;
}
