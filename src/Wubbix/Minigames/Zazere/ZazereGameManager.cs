/*
 * Joins the base class's course of rounds to the cake game: StartRound picks the round, sets up
 * the panel and starts play, and Game reports landed candles back through PlacedNeedle.
 */
namespace Wubbix.Minigames;

/// <summary>The cake game: candles fly from the pet's head into a turning cake.</summary>
public sealed class ZazereGameManager : GameManagerBase
{
    public ZazereGameManager() : base(MinigameTable.Zazere) { }

    public ZazereGame Game { get; } = new();
    public ZazereLevelSet LevelSet { get; } = DataFile.Read<ZazereLevelSet>("data/minigames/zazere.json", static set => set.IsPlayable);
    public ZazereProgressPanel ZazereProgressPanel { get; } = new();

    protected override MinigamePanelBase Panel => ZazereProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override int StartLives => 4;

    /// <summary>A candle has landed.</summary>
    /// <param name="seconds">Since the one before.</param>
    public void PlacedNeedle(float seconds)
    {
        HiderTop.Hide(now: false, removeClones: true);
        AddQuickPoints(seconds, FirebaseHelper.GetInt("ZazereMaxPerNeedle", 100));
    }

    protected override void StartRound()
    {
        var round = LevelSet.Round(CurrentRoundIndex);
        // The panel must have the round before the first candle lands, since SetProgress measures
        // against its goal.
        ZazereProgressPanel.Show(round, ShowIndex);
        Game.StartRound(round, ShowIndex);
    }

    protected override void Clear() => Game.Clear();
}
