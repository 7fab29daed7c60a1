/*
 * Turns the seconds left of a round into the length and colour of a bar, and into an alert that
 * rattles the icon and loops a ticking sound. SetTimeLeft is the way in: it works out the share,
 * then hands the alert to SetTimeAlert, which passes changes to the animator and to Tick. Update
 * calls Tick as well, because a modal panel can open or close while the alert itself stays the
 * same.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The time that is left of a round: a bar behind an alarm clock, which rattles and ticks when little is left.</summary>
public sealed class RoundClock : Component, IUpdated
{
    private const string LOW = "TimeLow", GOT_BONUS = "GotBonus";

    /// <summary>Shares of the round's time.</summary>
    private const float LowFrom = .25f, HalfFrom = .4f;

    private static readonly SKColor TimeColorFull = Palette.Marigold, TimeColorHalf = Palette.Apricot, TimeColorEmpty = Palette.Tomato;

    /// <summary>
    /// The rattle only turns the icon and the bonus only scales it, on a layer of its own, so a
    /// bonus can pulse while the clock rattles.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .While(LOW, new Clip().Of("TimerIcon").Turn(.04f, 8).Turn(.125f, -8).Turn(.167f, 0).Loop())
        .Layer("Bonus").On(GOT_BONUS, new Clip().Of("TimerIcon").Scale(.1f, 1.35f, EaseFunc.QuadraticEaseOut).Scale(.34f, 1));

    private readonly Bar roundTime = new() { Value = 1, Color = TimeColorFull };
    private readonly Animator animClock = new(Moves);
    private AudioSource? timerSound;
    private bool timeIsLow, isTicking;

    /// <summary>Where what brings more time flies to.</summary>
    public Node TimerIcon { get; } = new("TimerIcon", Rect.Left(66, 66).PivotAt(.5f, .5f).Shift(10, 2)) { new Image("minigames/clock") };

    public Node Build() => new("RoundClock", Rect.Top(440, 34).PivotAt(.5f, .5f).Shift(10, -170))
    {
        this, animClock, new Node("TimerSlider", Rect.Fill()) { roundTime }, TimerIcon,
    };

    /// <summary>Both in seconds.</summary>
    public void SetTimeLeft(float timeLeft, float total)
    {
        // 6 of 30 seconds give .2, which is below LowFrom and raises the alert; exactly .25
        // doesn't. A total of zero or less counts as no time left.
        roundTime.Value = total > 0 ? Math.Clamp(timeLeft / total, 0, 1) : 0;
        roundTime.Color = ColorAt(roundTime.Value);
        SetTimeAlert(roundTime.Value < LowFrom);
    }

    /// <summary>Full again, and quiet.</summary>
    public void ResetTime() => SetTimeLeft(1, 1);

    /// <summary>
    /// Set from outside, the alert holds only until the next SetTimeLeft decides anew.
    /// </summary>
    public void SetTimeAlert(bool on)
    {
        if (timeIsLow == on) return;
        timeIsLow = on;
        animClock.Set(LOW, on);
        Tick();
    }

    public void GotBonus() => animClock.Fire(GOT_BONUS);

    protected override bool IgnoresHold => true;

    public void Update() => Tick();

    protected override void OnDisable() => SetTimeAlert(false);

    /// <summary>Not while the game stands still.</summary>
    private void Tick()
    {
        // isTicking remembers what was last asked for, so the loop starts once per change and not
        // on every frame.
        bool ticks = timeIsLow && !ModalPanel.IsAnyActive();
        if (ticks == isTicking) return;
        isTicking = ticks;
        timerSound?.Stop();
        timerSound = ticks ? AudioManager.Instance.PlayLoop("TimerTicks") : null;
    }

    /// <param name="left">0..1</param>
    private static SKColor ColorAt(float left)
    {
        var (from, to, share) = left > .5f ? (TimeColorHalf, TimeColorFull, (left - HalfFrom) / (1 - HalfFrom)) : (TimeColorEmpty, TimeColorHalf, left / HalfFrom);
        return (SKColor)Easings.Blend(from, to, Math.Clamp(share, 0, 1));
    }
}
