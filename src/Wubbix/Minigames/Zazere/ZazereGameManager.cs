using Wubbix.Collections;

namespace Wubbix.Minigames;

/// <summary>The cake game: candles fly from the pet's head into a turning cake.</summary>
public sealed class ZazereGameManager : GameManagerBase
{
    /// <summary>Seconds after which a candle brings the least points.</summary>
    private const float SlowestNeedle = 30;

    private const int PointStep = 5;

    public ZazereGameManager() : base("Zazere") { }

    public ZazereGame Game { get; } = new();
    public ZazereLevelSet LevelSet { get; } = GameData.Read<ZazereLevelSet>("zazere", static set => set.IsPlayable);
    public ZazereProgressPanel ZazereProgressPanel { get; } = new();

    protected override MinigamePanelBase Panel => ZazereProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override MissionType? Mission => MissionType.Zazere;
    protected override int StartLives => 4;

    /// <summary>A candle has landed.</summary>
    /// <param name="seconds">Since the one before.</param>
    public void PlacedNeedle(float seconds)
    {
        HiderTop.Hide(now: false, removeClones: true);
        float most = FirebaseHelper.GetInt("ZazereMaxPerNeedle", 100);
        float earned = Easings.Apply(most, 1, seconds, SlowestNeedle, EaseFunc.SineEaseOut);
        AddPoints(PointStep * (int)MathF.Ceiling(earned / PointStep));
    }

    public void AddRoundCoins() =>
        AddCoins(FirebaseHelper.GetInt("ZazereBaseCoinsL1", 10) + CurrentRoundIndex * FirebaseHelper.GetInt("ZazereBaseCoinsAdd", 5));

    protected override void StartRound()
    {
        var round = LevelSet.Round(CurrentRoundIndex);
        ZazereProgressPanel.Show(round, ShowIndex);
        Game.StartRound(round, ShowIndex);
    }

    protected override void Clear() => Game.Clear();
}
