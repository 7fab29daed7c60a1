/*
 * Plays a list of reveal steps one after another and calls the given action after the last. The
 * owner calls Start with at least one step and then Update in each frame, which waits out the
 * delay of the current step before revealing it.
 */
namespace Wubbix.Challenges;

/// <summary>Reveals a result step by step.</summary>
internal sealed class Lineup(Action ended)
{
    public enum State
    {
        OFF = 0,
        RENDER_ICON = 1,
        LINEUP_ANIMATION = 2,
        IDLE = 3,
        SHRINK = 4,
    }

    private IReadOnlyList<LineupData> steps = [];
    private int currentLineupIndex;
    private float timer;

    public State Current { get; private set; }

    /// <summary>Begins in the next frame, whatever was being shown.</summary>
    public void Start(IReadOnlyList<LineupData> steps)
    {
        (this.steps, currentLineupIndex) = (steps, 0);
        SetState(State.RENDER_ICON);
    }

    public void Shrink() => SetState(State.SHRINK);

    public void Update(float seconds)
    {
        timer += seconds;
        // The frame that leaves RENDER_ICON doesn't count towards the first delay, since each
        // change of state sets the timer to 0.
        if (Current == State.RENDER_ICON) SetState(State.LINEUP_ANIMATION);
        else if (Current == State.LINEUP_ANIMATION && timer >= steps[currentLineupIndex].Delay) Reveal(steps[currentLineupIndex]);
    }

    private void Reveal(LineupData step)
    {
        if (step.Obj is { } thing) Reveal(thing, step.AnimationTrigger);
        if (step.Sound.Length > 0) AudioManager.Instance.Play(step.Sound);
        step.Then?.Invoke();
        // Delays count from the previous step, and one Update reveals one step at most. Even a
        // delay of 0 therefore waits for the next frame.
        timer = 0;
        if (++currentLineupIndex < steps.Count) return;
        SetState(State.IDLE);
        ended();
    }

    private static void Reveal(Node thing, string trigger)
    {
        thing.Active = true;
        if (thing.Get<Group>() is { } group) group.Opacity = 1;
        foreach (var particles in thing.GetAllBelow<Particles>())
            if (particles.Node.ActiveInScene) particles.Play();
        // A trigger needs an Animator on the node itself. Without a trigger, a node that has an
        // Animator is merely switched on.
        if (trigger.Length > 0) thing.Get<Animator>()!.Fire(trigger);
        else if (thing.Get<Animator>() is null) thing.Play(Motions.SlapOn);
    }

    private void SetState(State next) => (Current, timer) = (next, 0);
}
