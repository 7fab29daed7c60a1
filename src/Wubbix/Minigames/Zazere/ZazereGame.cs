/*
 * Plays one round as a chain of states that Update moves along by timer. StartRound enters PLAY,
 * where a tap goes to TryShoot and Update offers the next candle. A shot candle reports back
 * through ReachedTarget, on arrival and again once it counts, while FindCrashes looks for
 * collisions each frame. End closes play either way: a win goes through END_DELAY, CLEAR_CAKE and
 * ROUND_END to Manager.RoundEnded, while a loss waits in CONTINUE_POPUP until GoOn or GiveUp is
 * called.
 */
using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Minigames;

/// <summary>The rules of a round: candles are shot into the turning cake, and none may hit another.</summary>
public sealed partial class ZazereGame : Component, IUpdated, IPressed
{
    public enum State
    {
        OFF = 0,
        PLAY = 1,
        END_DELAY = 2,
        CONTINUE_POPUP = 3,
        CLEAR_CAKE = 4,
        ROUND_END = 5,
    }

    /// <summary>
    /// Taps that come within MIN_SHOOT_GAP of the last shot are kept up to this number, and Update
    /// shoots them one by one as the gap allows. A tap while no candle waits is dropped.
    /// </summary>
    public const int MAX_CASHED_TAPS = 4;
    public const float MIN_SHOOT_GAP = .3f;

    // Seconds.
    private const float EndDelay = .7f, ClearingCake = .4f, Celebration = 1.7f;

    private readonly Pool<ZazereNeedle> needlesPool;
    /// <summary>
    /// A candle is in flyingNeedles from its shot until it counts, so also while it settles in the
    /// cake; targetNeedles holds the start candles and the counted ones.
    /// </summary>
    private readonly List<ZazereNeedle> flyingNeedles = [], targetNeedles = [];
    private ZazereRoundData round = new();
    private ZazereNeedle? waitingNeedle;
    private int showIndex, needlesCorrect, needlesCount, cashedTaps;
    private float timer, needleTimer;
    private double shootTime;
    private bool win;

    /// <summary>None while the game isn't open.</summary>
    public static ZazereGame? Instance => (AppManager.CurrentGame as ZazereGameManager)?.Game;

    public State Now { get; private set; }

    /// <summary>How many candles of this round are in the cake.</summary>
    public int NeedlesCorrect => needlesCorrect;

    private static ZazereGameManager Manager => (ZazereGameManager)AppManager.CurrentGame!;

    // ---- the manager's side

    /// <param name="showIndex">The round's number for the player, from 1.</param>
    public void StartRound(ZazereRoundData round, int showIndex)
    {
        (this.round, this.showIndex) = (round, showIndex);
        (needlesCorrect, needlesCount, needleTimer) = (0, 0, 0);
        // Adds to the list without emptying it, so the cake must have been cleared before. Start
        // candles don't count towards the goal.
        for (int i = 0; i < round.StartNeedles; i++) targetNeedles.Add(SpawnNeedle(round.GetStartNeedlePrefab(i)));
        zazereCylinder.SpreadStartNeedles(targetNeedles);
        zazereCylinder.StartRound(round.Speed, showIndex);
        pet.LookAt(zazereCylinder.Node);
        SetState(State.PLAY);
    }

    /// <summary>
    /// Celebrate pays the coins just before ROUND_END, so a win is paid here only in the two states
    /// before that; paying in ROUND_END too would pay twice.
    /// </summary>
    public void Clear()
    {
        // Whoever leaves before the cake is eaten has won the round all the same.
        if (win && Now is (State.END_DELAY or State.CLEAR_CAKE)) Manager.AddRoundCoins();
        ClearCakeNeedles();
        // Crashed and fading candles are in neither list, so the whole pool is gone through.
        foreach (var needle in needlesPool.All) needle.Remove();
        flyingNeedles.Clear();
        waitingNeedle = null;
        zazereCylinder.Clear();
        flightArrow.Node.Active = false;
        SetState(State.OFF);
    }

    public void ClearCakeNeedles()
    {
        foreach (var needle in targetNeedles) needle.Remove();
        targetNeedles.Clear();
    }

    // ---- playing

    void IPressed.OnPress(Touch touch) => OnTapOrSwipe();

    public void OnTapOrSwipe()
    {
        FingerPanel.Instance?.Hide();
        if (Now == State.PLAY && waitingNeedle is not null && !TryShoot()) cashedTaps = Math.Min(cashedTaps + 1, MAX_CASHED_TAPS);
    }

    /// <returns>False when no candle is ready, or the last one has only just left.</returns>
    public bool TryShoot()
    {
        if (waitingNeedle is not { } needle || Clock.RealTime - shootTime < MIN_SHOOT_GAP) return false;
        waitingNeedle = null;
        shootTime = Clock.RealTime;
        needle.Node.MoveTo(flight);
        needle.Fly(zazereCylinder.Target);
        flyingNeedles.Add(needle);
        pet.LookAt(needle.Node);
        pet.Node.Play(Flick);
        UserData.SetTutorialDone(Manager.GameID);
        return true;
    }

    /// <summary>A candle has arrived and turns with the cake; a moment later it counts.</summary>
    public void ReachedTarget(ZazereNeedle needle, bool final)
    {
        // The first call comes when the flight ends. The candle now turns with the cake but stays
        // in flyingNeedles and can still crash in the .1 s before the second call.
        if (!final)
        {
            needle.Node.MoveTo(zazereCylinder.Candles);
            return;
        }
        VFXManager.Instance?.Show("PlaceVFX", zazereCylinder.Target.Position + new Vector3(0, .4f, 0));
        AudioManager.Instance.Play("ItemAppear");
        zazereCylinder.Shake();
        if (Now == State.PLAY) Count(needle);
    }

    private void Count(ZazereNeedle needle)
    {
        // Taken out before End may run, which fades all that is left in flyingNeedles and would
        // take the winning candle with it.
        flyingNeedles.Remove(needle);
        targetNeedles.Add(needle);
        needlesCorrect++;
        Manager.ZazereProgressPanel.SetProgress(needlesCorrect);
        Manager.PlacedNeedle(needleTimer);
        needleTimer = 0;
        // The candle that reaches the goal doesn't turn the cake round. For the others a
        // probability of 0 never does and 1 does each time, as NextSingle stays below 1.
        if (needlesCorrect >= round.Goal) End(won: true);
        else if (round.ChangeDirectionProb > Stage.Random.NextSingle()) zazereCylinder.SwapDirection();
    }

    private void Crashed(ZazereNeedle needle)
    {
        flyingNeedles.Remove(needle);
        pet.Wince();
        if (Now == State.PLAY && !Manager.LostLife()) End(won: false);
    }

    private void End(bool won)
    {
        win = won;
        SetState(State.END_DELAY);
        flightArrow.Fire(DISAPPEAR);
        waitingNeedle?.Fade();
        waitingNeedle = null;
        foreach (var needle in flyingNeedles) needle.Fade();
        flyingNeedles.Clear();
        if (won) pet.Cheer();
    }

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        needleTimer += Clock.Delta;
        FindCrashes();
        switch (Now)
        {
            case State.PLAY:
                if (cashedTaps > 0 && TryShoot()) cashedTaps--;
                if (IsNeedleWanted()) OfferNeedle();
                break;
            case State.END_DELAY when timer > EndDelay:
                if (win) ServeCake();
                else OfferContinue();
                break;
            case State.CLEAR_CAKE when timer > ClearingCake:
                if (win) Celebrate();
                SetState(State.ROUND_END);
                break;
            case State.ROUND_END when !win || timer > Celebration:
                // OFF comes first, so that a state set in the course of RoundEnded isn't
                // overwritten.
                SetState(State.OFF);
                Manager.RoundEnded(win);
                break;
        }
    }

    private void FindCrashes()
    {
        // Backwards, since Crashed takes the candle out of the list; End may even empty it, and
        // then the loop must stop.
        for (int i = flyingNeedles.Count - 1; i >= 0; i--)
        {
            var needle = flyingNeedles[i];
            if (!needle.CanFail || FindHit(needle) is not { } other) continue;
            // A settling candle already hangs in the turning cake, so it is taken out before Fail
            // notes where its fall begins.
            needle.Node.MoveTo(flight);
            needle.Fail(other);
            Crashed(needle);
            // The last life takes all that fly.
            if (Now != State.PLAY) return;
        }
    }

    /// <summary>
    /// Goes through the pool because a settling candle is an obstacle though it isn't in
    /// targetNeedles yet. If two settling ones touch, the later shot is tested first and fails, and
    /// then no longer counts as an obstacle for the earlier one.
    /// </summary>
    private ZazereNeedle? FindHit(ZazereNeedle needle)
    {
        foreach (var other in needlesPool.All)
            if (other != needle && other.IsOnTarget && needle.Touches(other)) return other;
        return null;
    }

    /// <summary>
    /// With a goal of 5 and 3 counted, one flying candle allows another (1 &lt; 2), but two don't:
    /// a new one then comes only if one crashes.
    /// </summary>
    private bool IsNeedleWanted() =>
        zazereCylinder.IsPlaying() && waitingNeedle is null && needlesCorrect < round.Goal && flyingNeedles.Count < round.Goal - needlesCorrect;

    private void OfferNeedle()
    {
        flightArrow.Node.Active = true;
        waitingNeedle = SpawnNeedle(round.GetGoalNeedlePrefab(needlesCount++));
        waitingNeedle.AppearOnSource(needleSource);
        SetTutorial("");
    }

    private ZazereNeedle SpawnNeedle(int type)
    {
        var needle = needlesPool.Take();
        needle.Reset(type, Manager.LevelSet.Needles[type]);
        return needle;
    }

    // ---- the end of a round

    /// <summary>The pet gets the cake, with all its candles.</summary>
    private void ServeCake()
    {
        AudioManager.Instance.Play("ZazereRoundEndGood");
        zazereCylinder.StopRound(eater: mouth);
        pet.React("ah", ClearingCake);
        SetState(State.CLEAR_CAKE);
    }

    private void Celebrate()
    {
        Manager.AddRoundCoins();
        winEffect.Play();
        Run(Chew());
    }

    private IEnumerator<Wait> Chew()
    {
        crumbs.Play();
        AudioManager.Instance.Play("Munch_Sound_1");
        for (int i = 0; i < 3; i++)
        {
            pet.React("chew", 1, Flick);
            yield return Wait.Seconds(.2f);
            pet.React("nibble", 1);
            yield return Wait.Seconds(.16f);
        }
        pet.React("savour", .8f);
    }

    private void OfferContinue()
    {
        SetState(State.CONTINUE_POPUP);
        CommonUIManager.GameContinuePopup!.Show(Manager.GameID, GoOn, GiveUp);
    }

    private void GoOn()
    {
        Manager.AddLives(2);
        SetState(State.PLAY);
    }

    /// <summary>
    /// win is still false, so CLEAR_CAKE leads past Celebrate and the round ends as lost.
    /// </summary>
    private void GiveUp()
    {
        AudioManager.Instance.Play("PufferRoundEndBad");
        zazereCylinder.StopRound(eater: null);
        SetState(State.CLEAR_CAKE);
    }

    /// <summary>
    /// Clearing the kept taps stops those made before a loss from shooting after GoOn.
    /// </summary>
    private void SetState(State state) => (Now, timer, cashedTaps) = (state, 0, 0);

    // ---- the first candle is explained

    protected override void OnEnable() => ModalPanel.OnDisableAction += SetTutorial;
    protected override void OnDisable() => ModalPanel.OnDisableAction -= SetTutorial;

    /// <param name="popupName">Of the popup that has just been closed, if any.</param>
    private void SetTutorial(string popupName)
    {
        if (showIndex != 1 || waitingNeedle is null || needlesCount != 1 || Now != State.PLAY) return;
        float delay = UserData.GetTutorialDone(Manager.GameID) ? 4 : .8f;
        FingerPanel.Instance?.Point(needleSource, delay, FingerPanel.PointType.PointDown, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
    }
}
