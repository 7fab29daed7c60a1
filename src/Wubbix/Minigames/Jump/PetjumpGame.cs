using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The rules of a round: one tap, one bar higher, up to the friend. Whoever falls begins at the foot of the same tower.</summary>
public sealed partial class PetjumpGame : Component, IUpdated, IPressed
{
    public enum State
    {
        OFF = 0,
        PLAY = 1,
        FALL_PAUSE = 2,
        WIN_EFFECT = 3,
        CONTINUE_POPUP = 5,

        /// <summary>The tower is gone, and the next sky covers its place.</summary>
        CLEAR = 6,
    }

    /// <summary>Board units between two bars.</summary>
    private const float BarHeight = 152;

    // Seconds.
    private const float BarInterval = .2f, FallPause = .2f, Clearing = 1;

    /// <summary>The last bar stays clear of the friend's cloud.</summary>
    private const float LastRange = .45f;

    /// <summary>Half tones.</summary>
    private static readonly int[] Scale = [0, 2, 4, 5, 7, 9];

    private readonly List<PetjumpBar> gameBars = [];
    private PetjumpRoundData round = new();
    private int showIndex, currentBarIndex;
    private float timer;
    private bool win;

    /// <summary>None while the game isn't open.</summary>
    public static PetjumpGame? Instance => (AppManager.CurrentGame as PetjumpGameManager)?.Game;

    public static PetjumpGameManager Manager => (PetjumpGameManager)AppManager.CurrentGame!;

    public State Now { get; private set; }

    /// <summary>From the lowest to the highest.</summary>
    public IReadOnlyList<PetjumpBar> Bars => gameBars;

    /// <summary>The one to which the next tap leads.</summary>
    public PetjumpBar? NextBar => currentBarIndex < gameBars.Count ? gameBars[currentBarIndex] : null;

    /// <summary>The pet climbs a scale: do, re, mi ...</summary>
    public float LandingPitch => MathF.Pow(2, Scale[(currentBarIndex - 1) % Scale.Length] / 12f);

    // ---- the manager's side

    /// <param name="showIndex">The round's number for the player, from 1.</param>
    public void StartRound(PetjumpRoundData round, int showIndex)
    {
        RemoveTower();
        (this.round, this.showIndex, win) = (round, showIndex, false);
        var obstacles = round.DealObstacles();
        for (int i = 0; i < round.BarCount; i++)
        {
            bool isBetween = i > 0 && i < round.BarCount - 1;
            SpawnBar(i, isBetween ? obstacles[i - 1] : PetjumpObstacleType.None);
            if (isBetween && showIndex > 1 && Stage.Random.NextSingle() < FirebaseHelper.GetFloat("PetjumpCoinProb", .42f)) SpawnCoin(gameBars[i]);
        }
        Manager.PetjumpProgressPanel.ShowProgressBar(round.BarCount);
        Begin();
        SetTutorial("");
    }

    public void Clear()
    {
        RemoveTower();
        // Or a jump would end, and count, when the game is opened again.
        Player.Hide();
        Target.Rest();
        SetState(State.OFF);
    }

    // ---- playing

    void IPressed.OnPress(Touch touch) => OnTapOrSwipe();

    public void OnTapOrSwipe() => TryJump();

    /// <returns>False while the pet is in the air, or there is nowhere to go.</returns>
    public bool TryJump()
    {
        if (Now != State.PLAY || NextBar is not { } next || !Player.CanJump()) return false;
        Player.JumpTo(next);
        currentBarIndex++;
        if (showIndex == 1) FingerPanel.Instance?.Hide();
        return true;
    }

    /// <summary>Every bar stands still.</summary>
    public void Pause()
    {
        foreach (var bar in gameBars) bar.Pause();
    }

    /// <param name="seconds">How long the pet stood on the bar before.</param>
    public void OnLand(float seconds)
    {
        Manager.OnJumpSuccess(seconds);
        Manager.PetjumpProgressPanel.SetProgress(currentBarIndex);
        if (currentBarIndex >= gameBars.Count) OnSuccess1();
    }

    // ---- falling

    /// <param name="seconds">Until the pet is out of sight.</param>
    public void OnFall(float seconds)
    {
        Manager.PetjumpProgressPanel.SetProgress(0);
        Manager.LostLife();
        Target.Wince();
        Manager.LevelTransition(toNext: false, seconds);
    }

    public void AfterFall()
    {
        if (Manager.HasLives()) Manager.RoundFailed(RestartAfterFall);
        else OfferContinue();
    }

    private void RestartAfterFall()
    {
        if (Now != State.PLAY) return;
        Player.BackToStart();
        SetState(State.FALL_PAUSE);
    }

    private void OfferContinue()
    {
        Player.Hide();
        win = false;
        SetState(State.CONTINUE_POPUP);
        CommonUIManager.GameContinuePopup!.Show(Manager.GameID, GoOn, GiveUp);
    }

    private void GoOn()
    {
        Manager.AddLives(2);
        TryAgain();
    }

    private void GiveUp()
    {
        AudioManager.Instance.Play("PufferRoundEndBad");
        Manager.LevelTransition(toNext: false, 0);
        ClearRound();
    }

    /// <summary>The same bars, with the same obstacles.</summary>
    private void TryAgain()
    {
        foreach (var bar in gameBars) bar.Reset();
        Begin();
    }

    // ---- winning

    /// <summary>The pet stands on the last bar and jumps over to its friend.</summary>
    private void OnSuccess1()
    {
        win = true;
        SetState(State.WIN_EFFECT);
        gameBars[^1].Pause();
        Target.MakeRoom();
        Player.JumpToTarget(Target);
    }

    public void OnSuccess1a() => Target.PetReached();

    /// <summary>The two have met.</summary>
    /// <param name="place">Where the coins appear, in the world.</param>
    public void OnSuccess2(Vector3 place)
    {
        // The hand that shows the way home would lie over the coins.
        FingerPanel.Instance?.Hide();
        Manager.PetjumpProgressPanel.RoundCoinsPlace = place;
        Manager.AddRoundCoins();
    }

    /// <summary>They have had their time, and the next sky comes.</summary>
    public void OnSuccess3()
    {
        Manager.LevelTransition(toNext: true, 0);
        ClearRound();
    }

    /// <summary>The pet has left the tower.</summary>
    public void OnSuccess4() => ClearRound();

    private void ClearRound()
    {
        foreach (var bar in gameBars) bar.Hide();
        Manager.PetjumpProgressPanel.HideProgressBar();
        SetState(State.CLEAR);
    }

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.FALL_PAUSE && timer > FallPause) TryAgain();
        if (Now != State.CLEAR || timer <= Clearing) return;
        SetState(State.OFF);
        Manager.RoundEnded(win);
    }

    // ---- the tower

    private void SpawnBar(int index, PetjumpObstacleType type)
    {
        var bar = barPool[type].Take();
        // The lowest one stays in the light of the first hint.
        if (index == 0) bar.Node.MoveTo(lowestBar, keepWorldPlace: false);
        bar.Node.Name = $"Bar{index}_{type}";
        bar.Node.LocalPosition = new(0, BarHeight * (index + 1), 0);
        if (type is PetjumpObstacleType.Fence or PetjumpObstacleType.Canon) bar.Face(obstacleSide = -obstacleSide);
        float range = Vary(round.Range, round.RangeVariance);
        if (index == round.BarCount - 1) range = Math.Min(range, LastRange);
        bar.Set(range, Vary(round.Speed, round.SpeedVariance), index % 2 == 0 ? -1 : 1, BarInterval * (index + 1));
        gameBars.Add(bar);
    }

    private void SpawnCoin(PetjumpBar bar)
    {
        const float Spread = 90, Height = 94;
        float x = bar.ObstacleType == PetjumpObstacleType.Fence ? 0 : Vary(0, Spread);
        bar.AddCoin(barCoinsPool.Take(), new Vector2(x, Height));
    }

    private float Vary(float value, float variance) => value + variance * (2 * Stage.Random.NextSingle() - 1);

    /// <summary>The pet at the foot of the tower.</summary>
    private void Begin()
    {
        currentBarIndex = 0;
        Player.Reset();
        Target.Reset(BarHeight * round.BarCount);
        goalLight.LocalPosition = new(goalLight.LocalPosition.X, BarHeight * round.BarCount + LightHeight, 0);
        Manager.TransitionOut();
        SetState(State.PLAY);
    }

    private void RemoveTower()
    {
        foreach (var bar in gameBars) bar.Remove();
        gameBars.Clear();
        foreach (var coin in barCoinsPool.All) coin.Remove();
    }

    private void SetState(State state) => (Now, timer) = (state, 0);

    // ---- popups, and how the first jump is explained

    protected override void OnEnable()
    {
        ModalPanel.OnEnableAction += FallSilent;
        ModalPanel.OnDisableAction += SetTutorial;
    }

    protected override void OnDisable()
    {
        ModalPanel.OnEnableAction -= FallSilent;
        ModalPanel.OnDisableAction -= SetTutorial;
    }

    /// <summary>Nothing rattles on under a popup.</summary>
    private void FallSilent(string popupName)
    {
        foreach (var bar in gameBars) bar.StopLoopSFX();
    }

    /// <param name="popupName">Of the popup that has just been closed, if any.</param>
    private void SetTutorial(string popupName)
    {
        if (showIndex != 1 || Now != State.PLAY || UserData.GetTutorialDone(Manager.GameID)) return;
        FingerPanel.Instance?.Point(Player.PlayerObject, 1, FingerPanel.PointType.PointDown, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
    }
}
