using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>The catching game: one long round that pays after every third bite and ends with the last life.</summary>
public sealed class MuncherGameManager : GameManagerBase
{
    private const int PointsForFood = 100, CoinsPerCrown = 10;

    public MuncherGameManager() : base(MinigameTable.Muncher) => Game = new(this);

    public MuncherGame Game { get; }
    public MuncherProgressPanel MuncherProgressPanel { get; } = new();

    protected override MinigamePanelBase Panel => MuncherProgressPanel;
    protected override Hider HiderTop => Game.HiderTop;
    protected override int StartLives => 4;
    protected override int? ReportedRound => null;
    protected override float ResetDelay => 0;

    public override int GetGameCrowns() => GetGameCoins() / CoinsPerCrown;

    public override void OnRetry() => RetryAfterAd(AdFlow.GameRound, base.OnRetry);

    /// <summary>Food has been eaten.</summary>
    public void ItemCollected()
    {
        HiderTop.Hide(now: false, removeClones: true);
        FingerPanel.Instance?.Hide();
        AddPoints(PointsForFood);
        UserData.SetTutorialDone(GameID);
    }

    /// <param name="winner">Under whom the coins appear.</param>
    public void AddRoundCoins(int coins, Node winner)
    {
        MuncherProgressPanel.PutCoinsUnder(winner);
        AddCoins(coins);
    }

    protected override void StartRound()
    {
        MuncherProgressPanel.Show();
        Game.StartRound();
    }

    protected override void Clear() => Game.Clear();

    /// <summary>However many rounds it had, a game counts once.</summary>
    protected override void ShowResult()
    {
        BringMissionsForward();
        AppManager.AnalyticsEvent("QuestLevelDone", sendCountEvent: true);
        base.ShowResult();
    }
}
