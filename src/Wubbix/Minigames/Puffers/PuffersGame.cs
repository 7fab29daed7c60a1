using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The jar: puffers fall in, chains of one colour pop, until the goals are reached or no move is left.</summary>
public sealed partial class PuffersGame : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Waits for a touch and fills the jar up.</summary>
        PLAY_IDLE = 1,

        /// <summary>A chain is being drawn.</summary>
        PLAY_CONNECT = 2,

        /// <summary>The round is decided, but something still pops.</summary>
        PLAY_DONE = 3,

        CONTINUE_POPUP = 4,
        POP_ALL = 5,
        RESHUFFLE = 6,
    }

    /// <summary>Balls in a full jar.</summary>
    private const int MaxPuffers = 30;

    // Seconds for each ball.
    private const float SpawnInterval = .02f, PopAllInterval = .07f;

    /// <summary>Seconds that the pet laughs about a won round.</summary>
    private const float Joy = 2;

    /// <summary>Seconds until a player who does nothing gets a tip.</summary>
    private const float TipDelay = 4;

    private readonly PuffersManager manager;
    private readonly Pool<PufferBall> puffersPool;

    /// <summary>All that will still be there in a moment: what is bound to pop isn't among them.</summary>
    private readonly List<PufferBall> gamePuffers = new(MaxPuffers);

    private readonly List<PufferBall> poppingPuffers = new(MaxPuffers);

    /// <summary>Scratch paper of chains, bombs and searches.</summary>
    private readonly List<PufferBall> workPuffers = new(MaxPuffers);

    private PuffersRound round = new(new(), 1);
    private float timer;
    private bool win;

    public State Now { get; private set; }
    public IReadOnlyList<PufferBall> Puffers => gamePuffers;

    public bool IsPlaying() => Now is State.PLAY_IDLE or State.PLAY_CONNECT or State.RESHUFFLE;

    // ---- the manager's side

    public void StartRound(PuffersRound round)
    {
        this.round = round;
        lastFoundSolution = null;
        SetState(State.PLAY_IDLE);
    }

    public void ClearAll()
    {
        // Whoever leaves while the last puffers pop has won the round all the same.
        if (win && Now == State.PLAY_DONE) manager.AddRoundCoins();
        ClearChain();
        gamePuffers.Clear();
        workPuffers.Clear();
        poppingPuffers.Clear();
        JarHider.Hide(now: true, removeClones: false);
        foreach (var ball in puffersPool.All) ball.Remove();
        SetState(State.OFF);
    }

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        switch (Now)
        {
            case State.PLAY_IDLE when gamePuffers.Count >= MaxPuffers:
                CheckSolutions();
                if (Now == State.PLAY_IDLE && timer >= TipDelay) ShowTip();
                break;
            case State.PLAY_IDLE when poppingPuffers.Count == 0:
                SpawnMore();
                break;
            case State.PLAY_CONNECT:
                CheckFingerMove();
                break;
            case State.PLAY_DONE when IsCalm:
                if (win) EndRound();
                else OfferContinue();
                break;
            case State.POP_ALL when IsCalm:
                SetState(State.OFF);
                manager.RoundEnded(win);
                break;
            case State.RESHUFFLE:
                ShuffleStep();
                break;
        }
    }

    private bool IsCalm => poppingPuffers.Count == 0 && !manager.PuffersProgressPanel.IsBusy();

    // ---- filling up

    private void SpawnMore()
    {
        int count = MaxPuffers - gamePuffers.Count;
        var area = spawnSource.Rect!;
        float curtain = manager.PuffersProgressPanel.Curtain;
        for (int i = 0; i < count; i++)
        {
            var ball = SpawnOne(round.GetRandomType(), BombType.NONE);
            RandomizeLock(ball);
            ball.AppearFall(area.InWorld(Stage.Random.NextSingle(), Stage.Random.NextSingle()), Easings.Apply(0, SpawnInterval * count, i, count, EaseFunc.SineEaseOut), curtain);
        }
        timer = 0;
    }

    private void RandomizeLock(PufferBall ball) => ball.SetLocked(round.IsGoal(ball.Type) && Stage.Random.NextSingle() < round.Data.LockProb);

    private PufferBall SpawnOne(int type, BombType bomb)
    {
        var ball = puffersPool.Take();
        ball.SetType(type, bomb);
        ball.SetLocked(false);
        gamePuffers.Add(ball);
        return ball;
    }

    // ---- popping

    /// <param name="tryUnlock">A locked ball only loses its lock.</param>
    private bool PopPuffer(PufferBall ball, float delay, bool sfx, bool tryUnlock)
    {
        if (tryUnlock && ball.RemoveLock(delay)) return false;
        if (!ball.Pop(delay, sfx)) return false;
        gamePuffers.Remove(ball);
        poppingPuffers.Add(ball);
        return true;
    }

    private void PufferPopped(PufferBall ball)
    {
        if (Now != State.POP_ALL && !ball.IsBomb) manager.Popped(ball.Type);
        poppingPuffers.Remove(ball);
    }

    // ---- the end of a round

    /// <summary>What pops already counts: the move that reaches the goals wins, even if it is the last one.</summary>
    private void PreCheckChallenge()
    {
        win = true;
        foreach (var goal in round.Goals) win &= CountPopping(goal.Type) >= goal.Left;
        if (!win && round.MovesLeft > 0) return;
        SetState(State.PLAY_DONE);
        manager.PuffersProgressPanel.RefreshMove();
        if (win) pet.Cheer();
        else pet.Wince();
    }

    private int CountPopping(int type)
    {
        int count = 0;
        foreach (var ball in poppingPuffers)
            if (!ball.IsBomb && ball.Type == type) count++;
        return count;
    }

    private void OfferContinue()
    {
        SetState(State.CONTINUE_POPUP);
        CommonUIManager.GameContinuePopup!.Show(manager.GameID, GoOn, EndRound);
    }

    private void GoOn()
    {
        round.AddMoves();
        SetState(State.PLAY_IDLE);
        manager.PuffersProgressPanel.RefreshMove();
    }

    private void EndRound()
    {
        PopAll();
        manager.PuffersProgressPanel.GoalsDisappear();
    }

    /// <summary>The jar empties from the bottom up.</summary>
    private void PopAll()
    {
        workPuffers.Clear();
        workPuffers.AddRange(gamePuffers);
        workPuffers.Sort(PufferBall.CompareByPosY);
        int count = workPuffers.Count;
        for (int i = 0; i < count; i++) PopPuffer(workPuffers[i], Easings.Apply(0, PopAllInterval * (i + 1), i, i + 1, EaseFunc.CubicEaseOut), sfx: false, tryUnlock: false);
        if (count > 0) AudioManager.Instance.Play(win ? "PufferRoundEndGood" : "PufferRoundEndBad");
        if (win)
        {
            manager.AddRoundCoins();
            pet.React("joy", Joy);
        }
        SetState(State.POP_ALL);
    }

    private void SetState(State state) => (Now, timer) = (state, 0);
}
