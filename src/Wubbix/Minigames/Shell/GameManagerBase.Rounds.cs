using Wubbix.Ads;
using Wubbix.Collections;

namespace Wubbix.Minigames;

/// <summary>Rounds, one after the other, until one is lost.</summary>
public abstract partial class GameManagerBase
{
    private int currentRoundIndex = -1;
    private bool isJudged;

    /// <summary>From 0; goes on counting when the last round's data repeats.</summary>
    public int CurrentRoundIndex => currentRoundIndex;

    /// <summary>The round's number for the player.</summary>
    protected int ShowIndex => currentRoundIndex + 1;

    /// <summary>None where moves don't count.</summary>
    protected virtual int? MovesLeft => null;

    /// <summary>The round's number in analytics; none where it isn't reported.</summary>
    protected virtual int? ReportedRound => ShowIndex;

    /// <summary>Shows the round on the display and begins it.</summary>
    protected abstract void StartRound();

    /// <summary>A new game in the same scene.</summary>
    public virtual void Reset()
    {
        ResetScores();
        currentRoundIndex = -1;
        GameContinuePopup.GameStarted();
        Panel.SetLives(Lives, anim: false);
        SetNextRound();
    }

    public virtual void SetNextRound()
    {
        currentRoundIndex++;
        PlayRound();
    }

    /// <summary>Begins the present round, for the first time or once more.</summary>
    protected void PlayRound()
    {
        isJudged = false;
        StartRound();
        ShowCoins();
        SetState(State.PLAY_ROUND);
    }

    /// <summary>Begins any round at once, for whoever builds or tunes it.</summary>
    /// <param name="index">From 0.</param>
    public void DebugPlayRound(int index)
    {
        if (Now == State.OFF) return;
        Clear();
        currentRoundIndex = index - 1;
        SetNextRound();
    }

    /// <summary>The game's verdict. Only the first one of a round counts.</summary>
    public virtual void RoundEnded(bool win)
    {
        if (isJudged || Now != State.PLAY_ROUND) return;
        isJudged = true;
        UserData.Instance.UserEndedGameRound();
        if (win) GoOn();
        else ShowResult();
    }

    /// <summary>The game is over: the result pays its coins.</summary>
    protected virtual void ShowResult()
    {
        Panel.Hide();
        CommonUIManager.GameSuccessPopup?.Show();
        ReportEnd();
        SetState(State.SHOW_WIN);
    }

    protected virtual void ReportEnd() =>
        AppManager.AnalyticsEvent(GameID + "GameEnded", new(RoundDetails()) { ["coins"] = GetGameCoins(), ["score"] = GetGamePoints() });

    private void GoOn()
    {
        BringMissionsForward();
        AppManager.AnalyticsEvent("QuestLevelDone", sendCountEvent: true);
        ReportRound();
        TakeBreak(SetNextRoundIfOpen);
    }

    /// <summary>A won round does so; games without rounds do it once, at their end.</summary>
    protected void BringMissionsForward()
    {
        DailyMissionsManager.MissionProgress(MissionType.Play, tryProgressMulti: true);
        if (row.Tile?.Mission is { } mission) DailyMissionsManager.MissionProgress(mission, tryProgressMulti: true);
    }

    /// <summary>Counts a round, after which there may be an ad.</summary>
    protected void TakeBreak(Action goOn)
    {
        if (UserData.Instance.GameRoundEnded(GameID)) FlowManager.SimpleAdShow(AdFlow.GameRound, goOn);
        else goOn();
    }

    /// <summary>A new game that begins with an ad. The player may leave while that is on its way.</summary>
    protected void RetryAfterAd(AdFlow placement, Action retry) => FlowManager.SimpleAdShow(placement, () =>
    {
        if (Now == State.SHOW_RETRY) retry();
    });

    private void ReportRound()
    {
        var details = RoundDetails();
        if (MovesLeft is { } moves) details["movesLeft"] = moves;
        details["duration"] = (int)MathF.Ceiling(Timer);
        AppManager.AnalyticsEvent(GameID + "RoundEnded", details, sendCountEvent: true);
    }

    private Dictionary<string, object> RoundDetails()
    {
        var details = new Dictionary<string, object>();
        if (ReportedRound is { } round) details["roundIndex"] = round;
        return details;
    }

    /// <summary>The player may have left while the ad was on its way.</summary>
    private void SetNextRoundIfOpen()
    {
        if (Now == State.PLAY_ROUND && isJudged) SetNextRound();
    }
}
