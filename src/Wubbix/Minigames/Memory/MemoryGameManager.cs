namespace Wubbix.Minigames;

/// <summary>The pairs game: cards are turned two by two, and equal ones belong to the player.</summary>
public sealed class MemoryGameManager : GameManagerBase
{
    public MemoryGameManager() : base(MinigameTable.Memory) => Game = new(this);

    public MemoryGame Game { get; }
    public MemoryLevelSet LevelSet { get; } = DataFile.Read<MemoryLevelSet>("data/minigames/memory.json", static set => set.IsPlayable);
    public MemoryProgressPanel MemoryProgressPanel { get; } = new();

    protected override MinigamePanelBase Panel => MemoryProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override int? MovesLeft => Game.MovesLeft;

    public override void StartGameFlow()
    {
        Game.Init();
        base.StartGameFlow();
    }

    /// <summary>A pair has been found.</summary>
    /// <param name="seconds">Since the one before, or since the cards were dealt.</param>
    public void Mathched(float seconds)
    {
        HiderTop.Hide(now: false, removeClones: true);
        AddQuickPoints(seconds, FirebaseHelper.GetInt("MemoryMaxPerMatch", 100));
        ShowCoins();
    }

    protected override void StartRound()
    {
        var round = LevelSet.Round(CurrentRoundIndex);
        Game.StartRound(round);
        MemoryProgressPanel.Show(round, ShowIndex);
    }

    protected override void Clear() => Game.Clear();
}
