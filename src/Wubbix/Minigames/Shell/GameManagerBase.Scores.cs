namespace Wubbix.Minigames;

/// <summary>Points, coins and lives of the running game.</summary>
public abstract partial class GameManagerBase
{
    private const int PointStep = 5;

    private int gamePoints;
    private bool newHighScore, firstScore;

    /// <summary>How many the player begins with; 0 where something else runs out.</summary>
    protected virtual int StartLives => 0;

    protected int Lives { get; private set; }

    public virtual int GetGamePoints() => gamePoints;

    /// <summary>All of this game, whether paid already or not.</summary>
    public virtual int GetGameCoins() => CoinLedger.Instance.Earned;

    /// <summary>Only for show: never stored or paid.</summary>
    public virtual int GetGameCrowns() => Math.Max(0, currentRoundIndex);

    /// <summary>The player has beaten a record that was there before this game.</summary>
    public bool IsNewHighScore() => newHighScore && !firstScore;

    /// <summary>There was no record when this game began.</summary>
    public bool IsFirstScore() => firstScore;

    public int GetHighScore() => UserData.GetHighScore(GameID);

    /// <summary>Adds to the score.</summary>
    protected void AddPoints(int points)
    {
        gamePoints += points;
        RefreshRecord();
    }

    /// <summary>Shows the points. A record is stored as soon as it is beaten.</summary>
    protected void RefreshRecord()
    {
        if (GetGamePoints() > GetHighScore())
        {
            UserData.SetHighScore(GameID, GetGamePoints());
            newHighScore = true;
        }
        Panel.RefreshPoints();
    }

    /// <summary>The quicker the player, the more points.</summary>
    /// <param name="seconds">Since the success before.</param>
    /// <param name="slowest">Seconds after which a success brings the least points.</param>
    protected void AddQuickPoints(float seconds, float most, float least = 1, float slowest = 30)
    {
        float earned = Easings.Apply(most, least, seconds, slowest, EaseFunc.SineEaseOut);
        AddPoints(PointStep * (int)MathF.Ceiling(earned / PointStep));
    }

    /// <summary>The coins of a won round; later ones bring more.</summary>
    public void AddRoundCoins() => AddCoins(CalcCoins());

    private int CalcCoins() => FirebaseHelper.GetInt(BaseCoinsKey, 10) + currentRoundIndex * FirebaseHelper.GetInt(GameID + "BaseCoinsAdd", MoreCoinsEachRound);

    /// <summary>Of the remote value for the first round.</summary>
    protected virtual string BaseCoinsKey => GameID + "BaseCoinsL1";

    protected virtual int MoreCoinsEachRound => 5;

    /// <summary>Shows coins on the badge, from where they fly to the counter.</summary>
    protected void AddCoins(int coins)
    {
        Panel.ShowRoundCoins(coins);
        EarnCoins(coins);
    }

    /// <summary>Adds coins that are already on their way to the counter.</summary>
    protected void EarnCoins(int coins)
    {
        CoinLedger.Instance.Earn(coins);
        Panel.SetCoins(GetGameCoins(), wait: true);
    }

    protected virtual void ShowCoins() => Panel.SetCoins(GetGameCoins(), wait: false);

    /// <returns>Whether the game goes on. Who is still getting to know the pet loses none.</returns>
    public bool LostLife()
    {
        if (!UserData.OnBoardingDone) return true;
        Lives--;
        Panel.SetLives(Lives, anim: true);
        return Lives > 0;
    }

    public void AddLives(int count)
    {
        Lives += count;
        Panel.SetLives(Lives, anim: false);
    }

    private void ResetScores()
    {
        CoinLedger.Instance.Begin();
        gamePoints = 0;
        newHighScore = false;
        firstScore = GetHighScore() <= 0;
        Lives = StartLives;
    }
}
