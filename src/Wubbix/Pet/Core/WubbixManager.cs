using Engine;
using Wubbix.App;

namespace Wubbix.Pet;

/// <summary>Leads the pet through its rooms.</summary>
public sealed partial class WubbixManager : Component, ILateUpdated
{
    /// <summary>The member names are matched against remote lists.</summary>
    public enum State
    {
        Play = 0,
        Eat = 1,
        Wash = 2,
        Sleep = 3,
        Dress = 4,
        Game = 5,
        Rhythm = 6,
        StickersShow = 7,
        VoiceRepeat = 8,
        NonInterruptibleAnim = 9,
    }

    private State state, prevState;

    /// <summary>None until the pet's scene is there.</summary>
    public static WubbixManager? Instance => Stage.Current.Scenes.Get<WubbixManager>();

    /// <summary>The room that the pet is in.</summary>
    public State GetAppState() => state;

    public bool InPlayMode() => state == State.Play;

    public void RestorePrevState() => SetAppState(prevState);

    /// <summary>The only way from room to room.</summary>
    /// <param name="screenName">How analytics call the room; empty for its own name.</param>
    public void SetAppState(State state, string screenName = "")
    {
        var from = this.state;
        if (from != State.StickersShow) prevState = from;
        this.state = state;
        ShowRoom(state);
        BottomMenu.Instance?.Set(state);
        AppManager.UpdateBanner();
        AppManager.RegisterScreen(screenName.Length > 0 ? screenName : state.ToString());
        SignalBus.Instance.Fire(new GameStateChangedSignal(from, state));
    }

    public void RefreshSleep()
    {
        SleepRoomMenu.Instance?.SetSleep(PetStatus.Sleeping);
        if (PetStatus.Sleeping) SetAppState(State.Sleep);
    }

    /// <summary>Brings the scene to the player's step of getting to know the pet.</summary>
    public void SetOnboardingState()
    {
        BottomMenu.Instance?.SetOnboardingState();
        DirtManager.Instance?.ReadStatus();
    }

    /// <summary>Children see no way out of the game.</summary>
    public void TryHideElementsForCoppaUser() { }

    /// <summary>Whether an ad came up.</summary>
    public bool ShowAppOpenAd(string source) => false;

    public void LateUpdate() => PetStatus.Refresh();

    protected override void OnStart()
    {
        SetAppState(State.Play);
        RefreshSleep();
    }

    private static void ShowRoom(State state)
    {
        if (state is State.StickersShow or State.Game)
        {
            WubbixMenu.Instance!.IsActive = false;
            return;
        }
        if (state == State.NonInterruptibleAnim) return;
        if (state == State.Dress) DressRoomMenu.Instance!.SetPrevState(WubbixManager.Instance!.prevState);
        WubbixMenu.Instance!.IsActive = true;
        BottomMenu.Instance!.IsActive = state is State.Play or State.Eat or State.Wash or State.Sleep;
        PlayRoomMenu.Instance!.IsActive = state == State.Play;
        EatRoomMenu.Instance!.IsActive = state == State.Eat;
        WashRoomMenu.Instance!.IsActive = state == State.Wash;
        SleepRoomMenu.Instance!.IsActive = state == State.Sleep;
        DressRoomMenu.Instance!.IsActive = state == State.Dress;
    }
}
