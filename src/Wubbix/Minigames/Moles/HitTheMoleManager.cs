/*
 * Connects the mole game to the common minigame flow, the coin ledger, the hammer and the popups.
 * StartRound only shows the start popup; play begins with StartNewGame, or with
 * ContinueCurrentGame after an earlier end. Game reports each blow to Hit, and calls GameOver when
 * the hammer is empty, which leads to the end popup after a pause.
 */
using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>The moles' game: no rounds, but only so many hits an hour. Whoever runs out may get more for a video, and plays on.</summary>
public sealed partial class HitTheMoleManager : GameManagerBase
{
    private const float CoinsPerCrown = 50;

    /// <summary>Seconds from the last hit to the result.</summary>
    private const float GameOverDelay = 2;

    private readonly MoleSet moles = DataFile.Read<MoleSet>("data/minigames/moles.json", static set => set.IsPlayable);

    public HitTheMoleManager() : base(MinigameTable.HitTheMole) => Game = new(this);

    public HitTheMoleGame Game { get; }
    public HitTheMoleUI UiController { get; } = new();
    public MolePopupGameStart PopupStart { get; } = new();
    public MolePopupGameEnd PopupEnd { get; } = new();

    protected override MinigamePanelBase Panel => UiController;
    protected override string Music => "FunnyGameLoop";
    protected override bool ReturnsToGamesMenu => false;
    protected override int? ReportedRound => null;

    /// <summary>After a video the same game goes on, with coins that are paid already.</summary>
    protected override bool HasPrizes => CoinLedger.Instance.Unpaid > 0;

    protected override string StateName => NameWithoutRounds(isOver: Game.Now == HitTheMoleGame.State.END);

    public override int GetGamePoints() => Math.Max(0, GetGameCoins());
    /// <summary>
    /// Rounds up, so a started fifty counts: 1 coin gives one crown, 50 still one, and 51 two.
    /// </summary>
    public override int GetGameCrowns() => (int)MathF.Ceiling(GetGameCoins() / CoinsPerCrown);

    public int CoinsFor(MoleType type) => moles.Coins[(int)type];

    public override void StartGameFlow()
    {
        // Stored at every start, however the game was opened, so ShowIfNeeded counts its pause
        // from the last visit.
        GameUtils.SetPrefsDate(LAST_POPUP_OPEN, Clock.UtcNow);
        MoleHammer.Instance.RefreshHits();
        UserData.SetTutorialDone(GameID);
        base.StartGameFlow();
    }

    public override void OnRetry() => RetryAfterAd(AdFlow.GameDone, Replay);

    /// <summary>Something has been hit.</summary>
    public void Hit(MoleType type)
    {
        int coins = CoinsFor(type);
        CoinLedger.Instance.Earn(coins);
        UiController.SetCoins(GetGameCoins(), wait: coins > 0);
        RefreshRecord();
        MoleHammer.Instance.Hit();
        // Reads the hammer after its Hit call above, so the display gets the count without this
        // blow.
        UiController.HammerHitsHUDPanel.HammerHitUsed(GetHitsLeft());
    }

    public void StartNewGame()
    {
        UiController.Show();
        Game.StartNewGame();
    }

    public void ContinueCurrentGame()
    {
        // Show reads the hits from the hammer, so new ones must be in it before this call.
        UiController.Show();
        ShowCoins();
        // End has left the state at SHOW_WIN, so play has to be announced again.
        SetState(State.PLAY_ROUND);
        Game.ContinueCurrentGame();
    }

    /// <summary>The hits have run out.</summary>
    public void GameOver() => Run(End());

    public override void SetNextRound()
    {
        base.SetNextRound();
        UiController.ShowOnlyTheWayHome();
    }

    protected override void StartRound()
    {
        Clear();
        PopupStart.Show();
    }

    protected override void Clear()
    {
        Game.Clear();
        PopupStart.Hide();
        PopupEnd.Hide();
    }

    private IEnumerator<Wait> End()
    {
        AudioManager.Instance.Play("ShakeGems");
        AudioManager.Instance.Play("FinishGems", .6f);
        // Game stays in END meanwhile: no mole comes or can be hit, but the last one can finish
        // its clip before Clear removes everything.
        yield return Wait.Seconds(GameOverDelay);
        UiController.Hide();
        Game.Clear();
        SetState(State.SHOW_WIN);
        PopupEnd.Show();
    }
}
