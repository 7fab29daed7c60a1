using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>One endless round of fruits that merge. Every larger one brings points and coins.</summary>
public sealed class FruitGameManager : GameManagerBase
{
    private const float CoinsPerCrown = 50;
    private const int PointsPerType = 5;

    /// <summary>Seconds.</summary>
    private const float Shaking = 2, FinishSound = .6f;

    private bool isOver;

    public FruitGameManager() : base(MinigameTable.Fruit) => Game = new(this);

    public FruitGame Game { get; }
    public FruitProgressPanel FruitProgressPanel { get; } = new();

    /// <summary>Fruits fall and merge; not so while they shake at the end.</summary>
    public bool IsPlaying => Now == State.PLAY_ROUND && !isOver;

    protected override MinigamePanelBase Panel => FruitProgressPanel;
    protected override float ResetDelay => 0;
    protected override int? ReportedRound => null;
    protected override string StateName => NameWithoutRounds(isOver);

    public override int GetGameCrowns() => (int)MathF.Ceiling(GetGameCoins() / CoinsPerCrown);

    public override void OnRetry() => RetryAfterAd(AdFlow.GameDone, Replay);

    /// <summary>Two fruits have become one.</summary>
    /// <param name="place">Over the new one, for what it brings.</param>
    /// <param name="type">Of the two.</param>
    public void ItemsMerged(Vector3 place, int type)
    {
        AddPoints(PointsPerType * type);
        if (CoinsFor(type) is not (> 0 and var coins)) return;
        FruitProgressPanel.PlaceCoins(place);
        AddCoins(coins);
    }

    /// <summary>The crate is full: all shake, and then the result pays.</summary>
    public void GameOver()
    {
        if (!IsPlaying) return;
        isOver = true;
        BringMissionsForward();
        Game.ShakeFruit(Shaking);
        AudioManager.Instance.Play("ShakeGems");
        AudioManager.Instance.Play("FinishGems", FinishSound);
        GameUtils.DelayedActionInvoke(this, ShowResult, Shaking);
    }

    protected override void StartRound()
    {
        isOver = false;
        FruitProgressPanel.Show();
        if (!UserData.GetTutorialDone(GameID)) Game.ShowHowTo();
        UserData.SetTutorialDone(GameID);
    }

    public override void SetNextRound()
    {
        base.SetNextRound();
        Game.StartGame();
    }

    /// <summary>Every game ends here, so there is nothing to tell.</summary>
    protected override void ReportEnd() { }

    protected override void Clear()
    {
        StopRoutines();
        Game.Clear();
    }

    private static int CoinsFor(int type) => type switch { <= 1 => 0, <= 3 => 5, <= 5 => 10, <= 7 => 20, _ => 40 };
}
