/*
 * Links the jar, its display and the flow that all minigames share. The base class asks for a
 * round, which is picked from the level set and handed to both the panel and the game as one
 * PuffersRound. The game then reports moves and pops back here, where the round is changed first
 * and the panel refreshed after, since the panel reads its numbers from the round.
 */
namespace Wubbix.Minigames;

/// <summary>The jar of puffers: chains of one colour pop.</summary>
public sealed class PuffersManager : GameManagerBase
{
    private readonly PuffersLevelSet levelSet = DataFile.Read<PuffersLevelSet>("data/minigames/puffers.json", static set => set.Validate());

    /// <summary>1 for whoever needs no lesson any more.</summary>
    private int roundOffset;

    public PuffersManager() : base(MinigameTable.Puffers) => Game = new(this);

    public PuffersGame Game { get; }
    public PuffersProgressPanel PuffersProgressPanel { get; } = new();
    public PuffersRound CurrentRound { get; private set; } = new(new(), 1);

    protected override MinigamePanelBase Panel => PuffersProgressPanel;
    protected override float ResetDelay => 0;
    protected override bool BeginsAnew => false;
    protected override int? MovesLeft => CurrentRound.MovesLeft;

    public override void Reset()
    {
        // Fixed here for the whole run. If it changed when the lesson ends, the step from round
        // index 0 to 1 would jump from Rounds[0] to Rounds[2].
        roundOffset = UserData.GetTutorialDone(GameID) ? 1 : 0;
        base.Reset();
    }

    public override void StartGameFlow()
    {
        PuffersProgressPanel.SkipGoalsDelay();
        base.StartGameFlow();
    }

    public void MadeMove()
    {
        CurrentRound.Moved();
        PuffersProgressPanel.RefreshMove();
    }

    /// <summary>A puffer is gone.</summary>
    public void Popped(int type)
    {
        AddPoints(FirebaseHelper.GetInt("PuffersPointsPerPop", 20));
        CurrentRound.Popped(type);
        PuffersProgressPanel.RefreshGoals();
        ShowCoins();
    }

    /// <summary>Any round, for whoever builds or tests it.</summary>
    public void StartRound(PufferRoundData data)
    {
        CurrentRound = new(data, ShowIndex);
        PuffersProgressPanel.Show(CurrentRound);
        Game.StartRound(CurrentRound);
    }

    /// <summary>
    /// With the lesson done, index 0 gives Rounds[1]; past the end, the level set repeats its last
    /// round.
    /// </summary>
    protected override void StartRound() => StartRound(levelSet.Round(roundOffset + CurrentRoundIndex));

    /// <summary>Who learns the game has other things to look at.</summary>
    protected override void ShowCoins()
    {
        if (UserData.GetTutorialDone(GameID)) base.ShowCoins();
        else PuffersProgressPanel.HideCoins();
    }

    protected override void Clear() => Game.ClearAll();
}
