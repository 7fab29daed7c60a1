using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>Counting sheep, which the pet does to fall asleep.</summary>
public sealed class SheepGameManager : GameManagerBase
{
    private const int BaseCoins = 10, MoreCoins = 5, CoinsPerCrown = 10;
    private const float MostPoints = 100, LeastPoints = 10;

    public SheepGameManager() : base(MinigameTable.Sheep) { }

    public SheepGame Game { get; } = new();
    public SheepProgressPanel SheepProgressPanel { get; } = new();

    protected override MinigamePanelBase Panel => SheepProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override float ResetDelay => 0;
    protected override int? ReportedRound => null;

    public override int GetGameCrowns() => GetGameCoins() / CoinsPerCrown;

    public override void OnRetry() => RetryAfterAd(AdFlow.GameRound, base.OnRetry);

    /// <param name="seconds">That the player has hesitated.</param>
    /// <param name="slowest">Seconds after which an answer brings the least points.</param>
    public void CountRight(float seconds, float slowest)
    {
        HiderTop.Hide(now: false, removeClones: true);
        AddQuickPoints(seconds, MostPoints, LeastPoints, slowest);
        UserData.SetTutorialDone(GameID);
    }

    /// <summary>Every second round brings more.</summary>
    public void AddRoundCoins(SheepAnswer answer)
    {
        SheepProgressPanel.RoundCoinsPlace = answer.CoinsSrc.Position;
        AddCoins(BaseCoins + MoreCoins * (CurrentRoundIndex / 2));
    }

    /// <summary>The same round with other sheep.</summary>
    public void PlayAgain() => PlayRound();

    protected override void StartRound()
    {
        SheepProgressPanel.Show(ShowIndex);
        Game.InitRound(CurrentRoundIndex);
    }

    protected override void Clear() => Game.Clear();

    /// <summary>However many rounds it had, a game counts once.</summary>
    protected override void ShowResult()
    {
        AppManager.AnalyticsEvent("QuestLevelDone", sendCountEvent: true);
        base.ShowResult();
    }
}
