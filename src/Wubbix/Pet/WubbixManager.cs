using Engine;
using Wubbix.App;

namespace Wubbix.Pet;

/// <summary>Leads the pet through its rooms.</summary>
public sealed partial class WubbixManager : Component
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

    /// <summary>The room that the pet is in.</summary>
    public State Current { get; private set; }

    /// <summary>None until the pet's scene is there.</summary>
    public static WubbixManager? Instance => Stage.Current.Scenes.Get<WubbixManager>();

    /// <param name="screenName">How analytics call the room; empty for its own name.</param>
    public void SetAppState(State state, string screenName = "")
    {
        var from = Current;
        Current = state;
        AppManager.UpdateBanner();
        AppManager.RegisterScreen(screenName.Length > 0 ? screenName : state.ToString());
        SignalBus.Instance.Fire(new GameStateChangedSignal(from, state));
    }

    /// <param name="previewProto">A body to try on; empty for the pet's own.</param>
    public void LoadSavedSlime(string previewProto) { }

    public void LoadSavedPet() { }

    /// <summary>Children see no way out of the game.</summary>
    public void TryHideElementsForCoppaUser() { }

    /// <summary>Whether an ad came up.</summary>
    public bool ShowAppOpenAd(string source) => false;

    /// <summary>Brings the scene to the player's step of getting to know the pet.</summary>
    public void SetOnboardingState() { }
}
