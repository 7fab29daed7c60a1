using System.Numerics;
using Wubbix.Services;

namespace Wubbix.Minigames;

/// <summary>Food and bombs fall from the awning, ever faster, until too much food has ended on the floor or too many bombs in the mouth.</summary>
public sealed partial class MuncherGame : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        PLAY = 1,
        CONTINUE_POPUP = 2,
        END_DELAY = 3,
        ROUND_END = 4,
    }

    /// <summary>So many eaten items end a round.</summary>
    private const int RoundLength = 3;

    private const int BonusLives = 2;

    /// <summary>Seconds from the last miss to the result.</summary>
    private const float EndDelay = 1.4f;

    /// <summary>Between the shortest and the longest pause, an item comes with this chance in each thirtieth of a second.</summary>
    private const float SpawnProb = .02f, ChancesASecond = 30;

    private readonly Pool<MuncherFallingItem> items;
    private MuncherPace pace;
    private float timer, lastSpawnTime;
    private int eaten;

    public State Now { get; private set; }

    /// <summary>From 0.</summary>
    public int Round => pace.Round;

    private bool IsLearning => !UserData.GetTutorialDone(manager.GameID);

    // ---- the manager's side

    public void StartRound()
    {
        Clear();
        Basket.Reset();
        eaten = 0;
        Play(round: 0);
    }

    public void Clear()
    {
        foreach (var item in items.All) item.Sleep();
        SetState(State.OFF);
    }

    /// <summary>What still falls fades away.</summary>
    private void SoftClear()
    {
        foreach (var item in items.All) item.Fade();
    }

    private void Play(int round)
    {
        SetRound(round);
        SetState(State.PLAY);
        lastSpawnTime = -pace.MaxInterval;
    }

    private void SetRound(int round)
    {
        pace = MuncherPace.Of(round);
        manager.MuncherProgressPanel.ShowRoundNum(round + 1);
    }

    // ---- what falls

    private void TrySpawnItem()
    {
        float pause = timer - lastSpawnTime;
        if (pause < pace.MinInterval) return;
        if (pause < pace.MaxInterval && Stage.Random.NextSingle() > 1 - MathF.Pow(1 - SpawnProb, Clock.Delta * ChancesASecond)) return;
        lastSpawnTime = timer;
        bool isBomb = Stage.Random.NextSingle() < pace.BombProb;
        int lane = IsLearning ? Lanes.Length - 1 : Stage.Random.Next(Lanes.Length);
        SpawnNow(isBomb, lane);
        if (IsLearning) PointAt(lane);
        else if (pace.BombProb > 0 && Stage.Random.NextSingle() < pace.TwoProb) SpawnBeside(lane, isBomb);
    }

    /// <summary>The mouth can't be in two places: beside food there is always a bomb.</summary>
    private void SpawnBeside(int taken, bool isBomb)
    {
        int lane = Stage.Random.Next(Lanes.Length - 1);
        SpawnNow(!isBomb || Stage.Random.NextSingle() < pace.BombProb, lane < taken ? lane : lane + 1);
    }

    public void SpawnNow(bool isBomb, int lane)
    {
        var (pictures, known) = isBomb ? (menu.Bombs, pace.Bombs) : (menu.Foods, pace.Foods);
        items.Take().Fall(pictures[Stage.Random.Next(Math.Min(known, pictures.Length))], isBomb, new(Lanes[lane], Awning, 0));
    }

    // ---- what happens to it

    /// <summary>Food has been eaten.</summary>
    public void ItemCollected()
    {
        manager.ItemCollected();
        if (++eaten < RoundLength) return;
        eaten = 0;
        manager.AddRoundCoins(pace.Coins, Basket.Node);
        SetRound(pace.Round + 1);
    }

    /// <summary>Food on the floor, or a bomb in the mouth.</summary>
    public void Fail()
    {
        if (Now != State.PLAY || IsLearning || manager.LostLife()) return;
        SoftClear();
        SetState(State.CONTINUE_POPUP);
        CommonUIManager.GameContinuePopup!.Show(manager.GameID, Continue, Stop);
    }

    public void Continue()
    {
        manager.AddLives(BonusLives);
        Basket.ResetAnims();
        Play(pace.Round);
    }

    private void Stop()
    {
        AudioManager.Instance.Play("PufferRoundEndBad", .8f);
        Basket.Miss("sad", EndDelay);
        SetState(State.END_DELAY);
    }

    /// <summary>What has landed lies on the jelly, not behind it.</summary>
    public void PutInFront(MuncherFallingItem item) => item.Node.MoveTo(front);

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.PLAY)
        {
            TrySpawnItem();
            LookAtTheNextItem();
        }
        else if (Now == State.END_DELAY && timer > EndDelay)
        {
            SetState(State.ROUND_END);
            manager.RoundEnded(win: false);
        }
    }

    protected override void OnEnable() => Stage.Keys.Pressed += OnKey;
    protected override void OnDisable() => Stage.Keys.Pressed -= OnKey;

    /// <summary>The arrows of a keyboard lead the head, too. The one that points up brings the next round, for whoever tunes the game.</summary>
    private void OnKey(Key key)
    {
        if (Now != State.PLAY || Node.Scene is { HoldCount: > 0 }) return;
        if (key == Key.Left) Basket.GoLeft();
        else if (key == Key.Right) Basket.GoRight();
        else if (key == Key.Up && DebugPanel.IsDeveloper) SetRound(Round + 1);
    }

    private void LookAtTheNextItem()
    {
        MuncherFallingItem? next = null;
        foreach (var item in items.All)
            if (item.Now == MuncherFallingItem.State.FALL && item.Node.LocalPosition.Y > Floor && (next is null || item.Node.LocalPosition.Y < next.Node.LocalPosition.Y)) next = item;
        Basket.Interest = next?.Node;
        if (next is { IsBomb: false } && Math.Abs(next.Node.LocalPosition.X - Basket.Node.LocalPosition.X) < LaneWidth / 2 && next.Node.LocalPosition.Y < Floor + MouthOpens) Basket.Expect();
    }

    private void SetState(State state) => (Now, timer) = (state, 0);

    private void PointAt(int lane)
    {
        if (FingerPanel.Instance is { } finger) finger.ShowPath([Basket.ItemDest, laneMarks[lane]], 1, 1.5f);
    }
}
