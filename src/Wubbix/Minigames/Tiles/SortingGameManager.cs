using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>Three of a kind: tiles are taken off the table against the clock, and the pet eats them.</summary>
public sealed class SortingGameManager : GameManagerBase
{
    /// <summary>Seconds from a lost round to what comes after it.</summary>
    private const float EndDelay = 1.4f;

    /// <summary>The first round with bonus tiles, from 0.</summary>
    private const int FirstBonusRound = 2;

    private LevelData curLevel = new();
    private float timeLeft, matchTime;
    private int bonusTime, backgroundIndex;
    private bool isTutorialNeeded, returnedAfterAd, isPaused;

    public SortingGameManager() : base(MinigameTable.Tiles) { }

    public SortingGameFlow Game { get; } = new();
    public SortingGameSettings GameSettings { get; } = DataFile.Read<SortingGameSettings>("data/minigames/tiles.json", static settings => settings.IsPlayable);
    public SortingProgressPanel ProgressPanel { get; } = new();

    /// <summary>Seconds until the round is lost.</summary>
    public float TimeLeft => timeLeft;

    protected override MinigamePanelBase Panel => ProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override string BaseCoinsKey => "TilesBaseCoins";
    protected override int? MovesLeft => 0;
    protected override int? ReportedRound => CurrentRoundIndex;

    /// <summary>Whoever leaves is mostly asked before, and the game rests meanwhile.</summary>
    protected override string StateName => Node.Scene!.HoldCount > 0 ? "PAUSE" : base.StateName;

    private bool IsTutorialRound => isTutorialNeeded && CurrentRoundIndex == 0;

    public override void Reset()
    {
        isTutorialNeeded = !UserData.GetTutorialDone(GameID);
        backgroundIndex = -1;
        base.Reset();
    }

    public override void SetNextRound()
    {
        BeforeNextBackground();
        base.SetNextRound();
    }

    /// <summary>Deals the present round anew.</summary>
    /// <param name="keepBG">On the same table cloth.</param>
    public void StartLoadingRound(bool keepBG)
    {
        if (!keepBG) BeforeNextBackground();
        PlayRound();
    }

    /// <summary>Like a popup over the game.</summary>
    public void SetPauseState(bool isPause)
    {
        if (isPause == isPaused) return;
        isPaused = isPause;
        Node.Scene!.HoldCount += isPause ? 1 : -1;
    }

    private void BeforeNextBackground() => backgroundIndex = (backgroundIndex + 1) % GameSettings.LevelBackgrounds.Length;

    /// <summary>The pet eats three of a kind.</summary>
    public void TilesMatch()
    {
        AddQuickPoints(matchTime, FirebaseHelper.GetInt("TilesMaxPerMatch", 100));
        matchTime = 0;
    }

    /// <summary>One of the eaten tiles had something on it. Coins are the player's at once, time when it has arrived.</summary>
    public void AddBonus(PickableItem tile)
    {
        if (tile.Bonus == PickableItem.BonusT.COIN)
        {
            int coins = FirebaseHelper.GetInt("TilesBonusCoinValue", 5);
            CoinLedger.Instance.Earn(coins);
            ProgressPanel.AddBonus(tile, coins, ShowCoins);
        }
        else
        {
            int seconds = FirebaseHelper.GetInt("TilesBonusTimeValue", 15);
            ProgressPanel.AddBonus(tile, seconds, () => AddTime(seconds));
        }
    }

    public override void RoundEnded(bool win)
    {
        if (win && IsTutorialRound) UserData.SetTutorialDone(GameID);
        base.RoundEnded(win);
        returnedAfterAd = AdManager.IsPlayingAd;
    }

    public override void Update()
    {
        base.Update();
        if (Now != State.PLAY_ROUND || !Game.IsPlaying()) return;
        matchTime += Clock.Delta;
        timeLeft -= Clock.Delta;
        ProgressPanel.RoundTime.SetTimeLeft(timeLeft, curLevel.TimeForRound);
        if (timeLeft > 0) return;
        Game.Stop();
        RoundEnded(false);
    }

    protected override void StartRound()
    {
        var level = IsTutorialRound ? GameSettings.TutorialLevel : GameSettings.GetLevel(CurrentRoundIndex - (isTutorialNeeded ? 1 : 0));
        curLevel = level with { TimeForRound = level.TimeForRound + bonusTime };
        (timeLeft, matchTime, bonusTime) = (curLevel.TimeForRound, 0, 0);
        ProgressPanel.Show(ShowIndex);
        // An ad has hidden the old table already.
        bool needFade = CurrentRoundIndex > 0 && !returnedAfterAd;
        returnedAfterAd = false;
        Game.StartRound(curLevel, GameSettings.LevelBackgrounds[backgroundIndex], IsTutorialRound, needFade, hasBonusTiles: CurrentRoundIndex >= FirstBonusRound);
    }

    protected override void Clear()
    {
        SetPauseState(false);
        Game.Clear();
    }

    /// <summary>A lost round may be played once more.</summary>
    protected override void ShowResult() => Run(OnGameFail());

    /// <summary>Told already when the round was lost.</summary>
    protected override void ReportEnd() { }

    private IEnumerator<Wait> OnGameFail()
    {
        base.ReportEnd();
        AudioManager.Instance.Play("PufferRoundEndBad", .1f);
        yield return Wait.Seconds(EndDelay);
        Game.SweepTable();
        // Beginners have lost nothing that they would want back.
        if (CurrentRoundIndex <= (isTutorialNeeded ? 1 : 0)) base.ShowResult();
        else CommonUIManager.GameContinuePopup!.Show(GameID, PlayOn, base.ShowResult);
    }

    /// <summary>The same round, dealt anew, with more time.</summary>
    private void PlayOn()
    {
        bonusTime = FirebaseHelper.GetInt("TilesBonusTime", 10);
        StartLoadingRound(keepBG: true);
    }

    private void AddTime(int seconds)
    {
        if (Now != State.PLAY_ROUND || !Game.IsPlaying()) return;
        timeLeft += seconds;
        curLevel = curLevel with { TimeForRound = curLevel.TimeForRound + seconds };
        ProgressPanel.RoundTime.GotBonus();
        AudioManager.Instance.Play("Cashier");
    }
}
