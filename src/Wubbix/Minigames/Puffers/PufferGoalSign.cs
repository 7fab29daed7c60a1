/*
 * Shows a goal's number and plays its countdown at a pace the eye can follow. SetGoal starts a
 * round and drops whatever was queued; RefreshGoal shows a lower number at once when the sign is
 * idle, and otherwise queues it. Update waits until the current step has been seen, then takes the
 * next number from the queue. Both ways end in SetGoalNow, which alone changes Goal and the look
 * that goes with it. Build must run before any of this, as it makes the node and the place for the
 * effects.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>One goal of the round: a colour, and how many of it are still to pop. Quick pops are counted down one by one.</summary>
public sealed class PufferGoalSign : Component, IUpdated
{
    public const float Width = 108, Height = 64;

    private const string RESET = "Reset", APPEAR = "Appear", DISAPPEAR = "Disappear", CHANGE = "Change", CHANGE_LAST = "ChangeLast";

    // Seconds that a step is shown; each one of a run is a little shorter.
    private const float ChangeInterval = .05f, LastChange = .2f, Quicker = .9f;

    /// <summary>
    /// APPEAR calls StopFade by name just as its scaling ends. Without that call IsBusy would stay
    /// true after a delayed SetGoal.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(RESET)
        .On(RESET)
        .On(APPEAR, new Clip().Scale(0, 0).Scale(.16f, 1.12f, EaseFunc.QuadraticEaseOut).Scale(.26f, 1).Call(nameof(StopFade), .26f))
        .On(DISAPPEAR, new Clip().Scale(.08f, 1.08f).Scale(.24f, 0, EaseFunc.QuadraticEaseIn))
        .On(CHANGE, new Clip().Scale(0, 1.12f).Scale(.14f, 1))
        .On(CHANGE_LAST, new Clip().Scale(0, 1.25f).Turn(.08f, 5).Turn(.16f, -4).Scale(.24f, 1, EaseFunc.BackEaseOut).Turn(.24f, 0));

    private static readonly PaperStyle Open = Slip(Palette.Paper), Done = Slip(new(0xFFEEF3D6));

    private readonly Paper paper = new(Open);
    private readonly PufferColorSprite puffer = new(PictureStyle.WithEdge(3, 47));
    private readonly Label goalText = new("", TextStyle.Number with { Size = 23, Weight = 150 });
    private readonly Node completedIcon = new Node("CompletedIcon", Rect.Centre(40, 40).Shift(24, 0)) { new Image("marks/check") }.Hidden();
    private readonly Particles highlight = new("goal-twinkles");
    private readonly Animator animator = new(Moves);
    private readonly List<int> pendingGoals = [];
    private Node locVfx = null!;
    /// <summary>
    /// Steps taken from the queue in the present run; it sets how much shorter the next wait is,
    /// and returns to 0 when the queue is empty.
    /// </summary>
    private int aggCtr;
    private float timer, appearDelay;
    private bool isBusy, isFading, inHighlight;

    public int Goal { get; private set; }
    public int Type { get; private set; }

    internal Node Build()
    {
        locVfx = new("LocVFX", Rect.Centre(0, 0).Shift(24, 0)) { highlight };
        return new("PufferGoalSign", Rect.Centre(Width, Height))
        {
            this, animator, paper, new Node("Puffer", Rect.Centre(47, 47).Shift(-25, 0)) { puffer, puffer.Picture },
            new Node("GoalText", Rect.Centre(50, 40).Shift(24, 1)) { goalText }, completedIcon, locVfx,
        };
    }

    /// <summary>Something still moves that the player should see.</summary>
    public bool IsBusy() => isBusy || isFading;

    /// <param name="delay">Seconds until it appears; 0 shows it at once.</param>
    public void SetGoal(int type, int goal, float delay)
    {
        Type = type;
        Node.Active = true;
        pendingGoals.Clear();
        (isBusy, aggCtr, appearDelay, isFading) = (false, 0, delay, delay > 0);
        SetHighlight(false);
        puffer.SetType(type);
        animator.Fire(RESET);
        // A delayed sign is active but has no size until AppearAnim restores it, and isFading
        // keeps IsBusy true all that time.
        if (isFading) Node.Scale = 0;
        SetGoalNow(goal, vfx: false);
    }

    /// <summary>Counts down to it, after whatever is still to be counted.</summary>
    public void RefreshGoal(int goal)
    {
        if (isBusy || pendingGoals.Count > 0)
        {
            // Not compared with Goal here, since Goal may fall before this number's turn comes;
            // CountOn makes that check.
            if (!pendingGoals.Contains(goal)) pendingGoals.Add(goal);
        }
        else if (goal < Goal) SetGoalNow(goal, vfx: true);
    }

    public void SetHighlight(bool show) => inHighlight = show;

    public void DisappearAnim() => animator.Fire(DISAPPEAR);
    public void Hide() => Node.Active = false;

    /// <summary>It has appeared.</summary>
    public void StopFade() => isFading = false;

    public void Update()
    {
        ShowHighlight();
        // The first test lets this fire only once: after the delay has run out, appearDelay is no
        // longer above 0.
        if (appearDelay > 0 && (appearDelay -= Clock.Delta) <= 0) AppearAnim();
        timer += Clock.Delta;
        // With Goal above 0 the waits are .05, .045, .0405 seconds and so on. The step to 0 is
        // held for .2, so that its longer clip can be seen.
        if (isBusy && timer < (Goal <= 0 ? LastChange : ChangeInterval * MathF.Pow(Quicker, aggCtr))) return;
        isBusy = false;
        if (pendingGoals.Count == 0) aggCtr = 0;
        else CountOn();
    }

    private void AppearAnim()
    {
        Node.Scale = 1;
        animator.Fire(APPEAR);
    }

    private void CountOn()
    {
        // The highest comes first, so 4 and 3 waiting behind a 5 are shown in that order. A number
        // that is not below Goal is dropped, and the next one is tried in the following frame.
        int next = pendingGoals.Max();
        pendingGoals.Remove(next);
        if (next >= Goal) return;
        SetGoalNow(next, vfx: true);
        aggCtr++;
    }

    private void SetGoalNow(int goal, bool vfx)
    {
        Goal = goal;
        if (vfx)
        {
            VFXManager.Instance?.Show("GoalCountPop", locVfx.Position).SetStartColor(PufferKind.All[Type].Colour, keepAlpha: true);
            // Only a counted step makes the sign busy and restarts the timer; the number set at
            // the start of a round needs no wait.
            animator.Fire(goal > 0 ? CHANGE : CHANGE_LAST);
            (isBusy, timer) = (true, 0);
        }
        bool isDone = goal <= 0;
        paper.Style = isDone ? Done : Open;
        goalText.Node.Active = !isDone;
        completedIcon.Active = isDone;
        goalText.Show(goal);
    }

    /// <summary>Glitters as long as the hand shows where to pop this colour.</summary>
    private void ShowHighlight()
    {
        // No finger panel counts as an inactive one. The comparison below keeps Play and Stop to
        // the moments when the answer changes.
        bool isWanted = inHighlight && Goal > 0 && FingerPanel.Instance?.IsActive(false) == true;
        if (isWanted == highlight.IsEmitting) return;
        if (isWanted) highlight.Play();
        else highlight.Stop();
    }

    private static PaperStyle Slip(SKColor colour) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 26), colour));
}
