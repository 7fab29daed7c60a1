namespace Wubbix.Minigames;

/// <summary>The jump game: the pet climbs a tower of bars up to its friend. It is the first game that a player meets.</summary>
public sealed class PetjumpGameManager : GameManagerBase
{
    /// <summary>Seconds in which a sky comes or goes.</summary>
    private const float Fading = .3f;

    /// <summary>Who knows the game already begins with the second round.</summary>
    private int roundOffset;

    private bool isFirstQuit;

    public PetjumpGameManager() : base(MinigameTable.Petjump)
    {
        foreach (var round in LevelSet.Rounds) round.Validate();
        Game = new(FarBG);
        PetjumpProgressPanel = new(this);
    }

    public PetjumpLevelSet LevelSet { get; } = DataFile.Read<PetjumpLevelSet>("data/minigames/jump.json", static set => set.IsPlayable);
    public PetjumpGame Game { get; }
    public PetjumpProgressPanel PetjumpProgressPanel { get; }

    public PetjumpBackground FarBG { get; } = PetjumpBackground.Build("FarBG");

    /// <summary>Covers the tower between two tries.</summary>
    public PetjumpBackground TransitionBG { get; } = PetjumpBackground.Build("TransitionBG");

    /// <summary>The player hasn't yet been shown the way home.</summary>
    public bool IsFirstVisit => !UserData.GetTutorialDone(GameID);

    public bool HasWonRound => CurrentRoundIndex > 0;

    protected override MinigamePanelBase Panel => PetjumpProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override int StartLives => 4;
    protected override int MoreCoinsEachRound => 0;
    protected override bool ReturnsToGamesMenu => !isFirstQuit;

    public override void StartGameFlow()
    {
        isFirstQuit = false;
        base.StartGameFlow();
        FarBG.SetTheme(LevelSet.Theme(0));
        TransitionBG.SetTheme(LevelSet.Theme(0));
        TransitionBG.Cover();
        TransitionOut();
    }

    public override void Reset()
    {
        roundOffset = IsFirstVisit ? 0 : 1;
        base.Reset();
    }

    /// <summary>Who has played to the end needs no hand that shows the way home in every further game.</summary>
    public override void ShowGameOver()
    {
        if (HasWonRound) UserData.SetTutorialDone(GameID);
        base.ShowGameOver();
    }

    /// <summary>Leads back to the pet itself, not to the other games.</summary>
    public void UserFirstQuit()
    {
        isFirstQuit = true;
        UserQuit();
    }

    // ---- what happens in a round

    /// <param name="seconds">How long the pet stood on the bar before.</param>
    public void OnJumpSuccess(float seconds)
    {
        HiderTop.Hide(now: false, removeClones: true);
        AddQuickPoints(seconds, FirebaseHelper.GetInt("PetjumpMaxPerJump", 100));
    }

    public void CatchBarCoins(int value, Node coin)
    {
        EarnCoins(value);
        PetjumpProgressPanel.OneCoinFly(coin);
    }

    public bool HasLives() => Lives > 0;

    /// <summary>A fall is a round, too, when it comes to ads.</summary>
    public void RoundFailed(Action tryAgain) => TakeBreak(tryAgain);

    // ---- skies

    /// <summary>A sky comes over the tower.</summary>
    /// <param name="toNext">That of the next round; otherwise the first one.</param>
    /// <param name="delay">In seconds.</param>
    public void LevelTransition(bool toNext, float delay)
    {
        TransitionBG.SetTheme(LevelSet.Theme(toNext ? CurrentRoundIndex + 1 : 0));
        TransitionBG.ShowWithFade(delay, Fading);
    }

    public void TransitionOut() => TransitionBG.HideWithFade(Fading);

    protected override void StartRound()
    {
        FarBG.SetTheme(LevelSet.Theme(CurrentRoundIndex));
        PetjumpProgressPanel.Show(ShowIndex);
        Game.StartRound(LevelSet.Round(CurrentRoundIndex + roundOffset), ShowIndex);
    }

    protected override void Clear()
    {
        Game.Clear();
        TransitionBG.Hide();
    }
}
