/*
 * Runs a dance from the countdown to the reward. Dance is a coroutine that waits for times in the
 * music and shows the arrows, while Update moves the timers and looks for swipes. Swipes and keys
 * meet in OnFingerSwipe, which raises currentProgress and draws the next direction for Dance to
 * show. A full bar sets finishOnNextInterval, and Dance ends with its group of four steps.
 * ShowStars then pays the coins and opens the panel, whose buttons lead through OnNextClicked to
 * GoOn.
 */
using System.Numerics;
using Wubbix.Collections;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>The dance itself: its clock is the music.</summary>
public sealed partial class RhythmGame
{
    /// <summary>
    /// A step is half an interval, or two beats; at 118 beats a minute 40 steps last about 41
    /// seconds.
    /// </summary>
    private const int Steps = 40, StepsOfABar = 4, RightSwipes = 20;

    /// <summary>Shares of the bar that bring a star.</summary>
    private static readonly float[] Stars = [.2f, .6f, 1];

    /// <summary>The first arrow comes a little before its beat, for those who swipe on it.</summary>
    private const float Early = .15f;

    /// <summary>Seconds for which an arrow stays after a right swipe.</summary>
    private const float AfterSwipe = .4f;

    /// <summary>Of the screen's height.</summary>
    private const float SwipeLength = .05f;

    private Direction expectedDirection = Direction.None;
    private Finger? lastSwipe;
    private float currentProgress, swipeTimer, blockTimer;

    /// <summary>0..1.</summary>
    public float Progress => currentProgress;

    private bool expectingSwipe, finishOnNextInterval;
    private bool claimEnabled;

    private IEnumerator<Wait> Dance()
    {
        float interval = Track.Interval;
        // With a delay of 8.136 and 118 beats, the first words go at 3.05 seconds, the digits come
        // at 5.09, 6.10 and 7.12, and the first arrow at 7.99.
        double next = Track.Delay;
        getReady.Fire(SHOW);
        while (!Reached(next - 2.5f * interval)) yield return Wait.Frame;
        getReady.Fire(HIDE);
        for (int k = 3; k > 0; k--)
        {
            while (!Reached(next - .5f * interval * k)) yield return Wait.Frame;
            digitText.Text = k.ToString();
            digit.Fire(SHOW);
        }
        // Moves all arrows, not just the first, as the later steps are added to next.
        next -= Early;
        while (!Reached(next)) yield return Wait.Frame;

        digit.Fire(HIDE);
        RandomizeDirection();
        swipeTimer = 0;
        expectingSwipe = true;
        // A bar filled during step 21 lets steps 22 and 23 pass without arrows and ends the dance
        // at 24.
        for (int i = 0; i < Steps && !(finishOnNextInterval && i % StepsOfABar == 0); i++)
        {
            if (blockTimer <= 0 && !finishOnNextInterval) ShowStep(interval);
            // Added to the planned time and not to the present one, so that late frames don't pile
            // up.
            next += .5f * interval;
            while (!Reached(next)) yield return Wait.Frame;
        }

        expectingSwipe = false;
        arrow.Fire(IDLE);
        FingerPanel.Instance?.Hide();
        bool isGood = currentProgress >= Stars[0] - .01f;
        if (isGood) Cheer();
        yield return Wait.For(Fade(userVolume, 0, isGood ? 1.75f : 1));
        // The player may be asked right now whether to leave.
        while (gamePaused) yield return Wait.Frame;
        fade?.Stop();
        musicPlayer.Stop();
        dance = null;
        ShowStars();
    }

    /// <summary>A track that has ended, or never began, holds nobody up.</summary>
    private bool Reached(double time) => !gamePaused && (musicPlayer.Time >= time || !musicPlayer.IsPlaying);

    private void ShowStep(float interval)
    {
        arrowHolder.Angle = (int)expectedDirection * 90;
        arrow.Fire(MOVE);
        // Wrong swipes don't reset swipeTimer, so help comes after two intervals without a right
        // one, about 4.1 seconds at 118 beats.
        if (swipeTimer > 2 * interval && currentProgress < .99f) FingerPanel.Instance?.SwipeSample(expectedDirection, 0, swipeFingerPos);
    }

    private void RandomizeDirection()
    {
        // Picks a direction other than the present one: a draw at or above it moves up by one, so
        // with 2 the draws 0, 1 and 2 give 0, 1 and 3.
        int direction = Stage.Random.Next(expectedDirection == Direction.None ? 4 : 3);
        expectedDirection = (Direction)(direction >= (int)expectedDirection ? direction + 1 : direction);
    }

    private static void Cheer()
    {
        if (Stage.Current.Random.NextSingle() < .4f) PetFace.Instance?.BeHappy();
        else PetFace.Instance?.DragAnim(stayHappy: false);
    }

    // ---- swipes

    public void Update()
    {
        swipeTimer += Clock.Delta;
        blockTimer -= Clock.Delta;
        if (expectingSwipe && !gamePaused) FindSwipe();
        LookAtTheStep();
    }

    /// <summary>A swipe counts as soon as it is long enough; its finger has to be lifted before the next.</summary>
    private void FindSwipe()
    {
        foreach (var finger in Stage.Fingers.Active)
        {
            var way = finger.Position - finger.StartPosition;
            if (finger == lastSwipe || finger.StartedOverInterface || way.Length() < SwipeLength * Stage.Screen.Height) continue;
            // Set for wrong swipes, too; otherwise a finger held down would be tried again in
            // every frame.
            lastSwipe = finger;
            OnFingerSwipe(DirectionOf(way));
        }
    }

    protected override void OnEnable() => Stage.Keys.Pressed += OnKey;
    protected override void OnDisable() => Stage.Keys.Pressed -= OnKey;

    /// <summary>The arrows of a keyboard are steps, too.</summary>
    private void OnKey(Key key)
    {
        if (gamePaused) return;
        OnFingerSwipe(key switch { Key.Left => Direction.Left, Key.Right => Direction.Right, Key.Up => Direction.Up, Key.Down => Direction.Down, _ => Direction.None });
    }

    private static Direction DirectionOf(Vector2 way) =>
        Math.Abs(way.X) > Math.Abs(way.Y) ? way.X > 0 ? Direction.Right : Direction.Left : way.Y > 0 ? Direction.Up : Direction.Down;

    /// <summary>Wrong swipes cost nothing, and there is no hurry.</summary>
    public void OnFingerSwipe(Direction direction)
    {
        if (!expectingSwipe || direction != expectedDirection) return;
        FingerPanel.Instance?.Hide();
        AudioManager.Instance.Play("RhythmSuccess");
        arrow.Fire(CORRECT);
        PetFace.Instance?.RhythmRight();
        DiscoVFX.Instance?.SpawnVFX();
        swipeTimer = 0;
        AddProgress();
        // The arrow on the screen keeps its angle until ShowStep turns it, so CORRECT still plays
        // in the old direction.
        RandomizeDirection();
        blockTimer = AfterSwipe;
    }

    private void AddProgress()
    {
        // Rounded to whole swipes so that float errors can't add up. Right swipes after the
        // twentieth still come here until Dance stops expecting them, hence the cap at 1.
        int done = (int)MathF.Round(currentProgress * RightSwipes) + 1;
        currentProgress = Math.Min(1, (float)done / RightSwipes);
        slider.Set(currentProgress, ease: true);
        // True at the 4th, 12th and 20th right swipe.
        if (Array.Exists(Stars, star => MathF.Abs(star - currentProgress) < .01f)) slider.Pop();
        if (done >= RightSwipes) finishOnNextInterval = true;
    }

    private void LookAtTheStep()
    {
        if (PetFace.Instance is not { } face || dance is null) return;
        face.LookAt(arrow.Node.Position * 1.8f, -10);
        if (FingerPanel.Instance is { } finger && finger.IsActive(delayCountsActive: false)) face.LookAt(finger.PointPos, -5);
    }

    // ---- the end

    private void ShowStars()
    {
        // The .01 absorbs rounding: 13 right swipes make .65 and two stars.
        int stars = Stars.Count(star => currentProgress >= star - .01f);
        PetStatus.AddHappiness(currentProgress);
        // The default list has four entries, as many as there are counts from 0 to 3 stars.
        int coins = GameUtils.GetClamped(FirebaseHelper.GetInts("RhythmCoins", "10,30,100,300"), stars);
        UserData.Instance.AddCoins(coins, "rhythm", showAnimation: false);
        DailyMissionsManager.MissionProgress(MissionType.Play, tryProgressMulti: true);
        DailyMissionsManager.MissionProgress(MissionType.Dance, tryProgressMulti: true);
        claimEnabled = true;
        levelDonePanel.Show(stars, coins);
    }

    /// <param name="quit">The player has danced enough.</param>
    public void OnNextClicked(bool quit)
    {
        if (!claimEnabled) return;
        // Both buttons come here; the first click locks out a second, which would start GoOn again
        // while it still waits.
        claimEnabled = false;
        AppManager.AnalyticsEvent("RhythmGameLevelDone");
        Run(GoOn(quit));
    }

    private IEnumerator<Wait> GoOn(bool quit)
    {
        levelDonePanel.SendCoin();
        yield return Wait.Seconds(1.2f);
        levelDonePanel.Hide();
        ShowInterstitial(quit || RhythmFinishMode == 0 ? FinalizeAfterAd : StartGame);
    }
}
