using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>
/// What the shared popups and the head-up display know of the running game, and the flow that all games share: rounds, points, coins,
/// lives, the ways out. A game adds what its rounds are; where it differs, it overrides the step.
/// </summary>
public abstract partial class GameManagerBase(Minigame row) : Component, IUpdated, ICloseable
{
    public enum State
    {
        OFF = 0,
        PLAY_ROUND = 1,

        /// <summary>The result is on the screen.</summary>
        SHOW_WIN = 2,

        /// <summary>The player is asked whether to play again.</summary>
        SHOW_RETRY = 3,
    }

    private bool isLeaving;

    public string GameID => row.Id;
    public State Now { get; private set; }

    /// <summary>Seconds in the present state.</summary>
    protected float Timer { get; private set; }

    // ---- what each game is

    /// <summary>The game's own head-up display.</summary>
    protected abstract MinigamePanelBase Panel { get; }

    /// <summary>The hint for beginners; none for games that need no words.</summary>
    protected virtual Hider? HiderTop => null;

    protected virtual string Music => "PuffersLoop";

    /// <summary>Seconds from the first picture to the first round.</summary>
    protected virtual float ResetDelay => .25f;

    /// <summary>Leaving the game leads to the menu with the other games.</summary>
    protected virtual bool ReturnsToGamesMenu => true;

    /// <summary>Whoever opens the game while it runs finds another one; otherwise it goes on.</summary>
    protected virtual bool BeginsAnew => true;

    /// <summary>What the game is doing, in analytics.</summary>
    protected virtual string StateName => Now.ToString();

    /// <summary>The same for a game that is one endless round.</summary>
    /// <param name="isOver">Decided, and the result is about to come.</param>
    protected string NameWithoutRounds(bool isOver) => Now switch
    {
        State.OFF => "OFF",
        State.PLAY_ROUND => isOver ? "GAME_OVER_DELAY" : "PLAY",
        _ => "GAME_OVER",
    };

    /// <summary>Takes everything of the running round away.</summary>
    protected abstract void Clear();

    // ---- beginning

    public virtual void StartGameFlow()
    {
        AppManager.CurrentGame = this;
        isLeaving = false;
        Node.Active = true;
        MusicManager.Instance.FadeTo(Music, 0, MusicManager.DefaultCrossFadeDuration, sync: false);
        if (Now != State.OFF && !BeginsAnew)
        {
            Report("GameStarted");
            return;
        }
        if (ResetDelay > 0) GameUtils.DelayedActionInvoke(this, Reset, ResetDelay);
        else Reset();
        if (!UserData.GetTutorialDone(GameID)) HiderTop?.Show(.25f);
        Report("GameStarted");
    }

    public virtual void OnRetry()
    {
        Report("GameReplay");
        Reset();
    }

    /// <summary>For games whose every round is a new start.</summary>
    protected void Replay()
    {
        Report("GameReplay");
        StartGameFlow();
    }

    // ---- leaving

    /// <summary>Whoever leaves now takes something home.</summary>
    protected virtual bool HasPrizes => GetGameCoins() + GetGameCrowns() > 0;

    /// <summary>The player asks to leave: what has been won is shown, or else only a question asked.</summary>
    public virtual void OnCancel()
    {
        if (Now == State.PLAY_ROUND && HasPrizes) CommonUIManager.GamePausePopup?.Show();
        else CommonUIManager.GameQuitPopup?.Show();
    }

    public virtual void UserQuit()
    {
        if (isLeaving) return;
        isLeaving = true;
        AppManager.AnalyticsEvent(GameID + "GameQuit", new(RoundDetails()) { ["coins"] = GetGameCoins(), ["state"] = StateName });
        WubbixManager.Instance?.ReturnFromGame(ReturnsToGamesMenu);
    }

    public virtual void ShowGameOver()
    {
        Panel.Hide();
        CommonUIManager.GameOverPopup?.Show();
        SetState(State.SHOW_RETRY);
    }

    /// <summary>The player is back with the pet. Whatever the game still owes is paid.</summary>
    public virtual void FinalizeAndClose()
    {
        if (!Node.Active) return;
        AppManager.Try(Clear);
        Panel.Hide();
        HiderTop?.Hide(now: true, removeClones: true);
        CoinLedger.Instance.Settle();
        SetState(State.OFF);
        Node.Active = false;
        if (AppManager.UnloadGameScenes) AppManager.UnloadScene(Node.Scene!.Name);
    }

    // ---- frames

    public virtual void Update() => Timer += Clock.Delta;

    protected void SetState(State state) => (Now, Timer) = (state, 0);

    /// <summary>An event without details, which is also counted.</summary>
    protected void Report(string what) => AppManager.AnalyticsEvent(GameID + what, sendCountEvent: true);
}
