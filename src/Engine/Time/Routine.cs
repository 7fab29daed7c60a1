/*
 * Runs nested iterators as a stack of calls, where only the top one advances and the others wait
 * for it to end. The constructor runs the first steps; after that Update, meant to be called once
 * a frame, checks the current wait and lets Advance go on to the next one. The end, a Stop or an
 * exception all lead to Unwind, which disposes what is left on the stack.
 */
namespace Engine;

/// <summary>A running iterator. It runs to its first wait at once and ends with its owner; its finally blocks always run.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> calls = new();
    private readonly Clock clock;
    private Wait wait;
    /// <summary>
    /// A moment on the game or real clock for waits in seconds, but a count of frames still to pass
    /// for Frames.
    /// </summary>
    private double until;
    /// <summary>
    /// The frame in which the wait began; it can't end in that same frame.
    /// </summary>
    private int since;
    private bool isAdvancing;

    internal Component Owner { get; }
    public bool IsRunning { get; private set; } = true;

    internal Routine(Component owner, IEnumerator<Wait> steps, Clock clock)
    {
        Owner = owner;
        this.clock = clock;
        calls.Push(steps);
        Advance();
    }

    internal void Update()
    {
        if (!IsRunning) return;
        if (Owner.IsHeld) Delay();
        else if (clock.Frame > since) Advance();
    }

    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        // An iterator can't be disposed while its own code is on the stack; Advance does it on the way out.
        if (!isAdvancing) Unwind();
    }

    private bool IsWaitOver()
    {
        switch (wait.What)
        {
            // Counts down as it checks, so it may be asked only once a frame. Frames(3) starts at
            // 2 and goes on in the third frame; the default wait starts at 0, which lets the
            // constructor run at once.
            case Wait.Kind.Frames: return until-- <= 0;
            case Wait.Kind.Seconds: return clock.Time >= until;
            case Wait.Kind.RealSeconds: return clock.RealTime >= until;
            case Wait.Kind.Condition: return ((Func<bool>)wait.Subject!)();
            case Wait.Kind.Task: return ((Task)wait.Subject!).IsCompleted;
            default: return true;
        }
    }

    private void Advance()
    {
        isAdvancing = true;
        try
        {
            if (!IsWaitOver()) return;
            // Rethrows the task's own exception, which ends the whole routine below. A cancelled
            // task just lets it go on.
            if (wait is { What: Wait.Kind.Task, Subject: Task { IsFaulted: true } failed }) failed.GetAwaiter().GetResult();
            while (IsRunning && calls.TryPeek(out var current))
            {
                if (!current.MoveNext())
                {
                    calls.Pop().Dispose();
                    continue;
                }
                // The step itself may have called Stop; its new wait is then dropped.
                if (!IsRunning) break;
                wait = current.Current;
                if (wait.What != Wait.Kind.Routine)
                {
                    Begin(wait);
                    return;
                }
                // The loop starts the inner iterator in this same frame, and likewise returns to
                // the outer one without a pause.
                calls.Push((IEnumerator<Wait>)wait.Subject!);
            }
            IsRunning = false;
        }
        catch (Exception e)
        {
            IsRunning = false;
            Log.Exception(e, $"Mend a routine of {Owner}: it ended early. The rest goes on.");
        }
        finally
        {
            isAdvancing = false;
            if (!IsRunning) Unwind();
        }
    }

    private void Begin(Wait next)
    {
        since = clock.Frame;
        until = next.What switch
        {
            Wait.Kind.Seconds => clock.Time + next.Amount,
            Wait.Kind.RealSeconds => clock.RealTime + next.Amount,
            _ => next.Amount,
        };
    }

    /// <summary>The time in which the owner's scene stands still doesn't count.</summary>
    private void Delay() => until += wait.What switch
    {
        Wait.Kind.Seconds => clock.Delta,
        Wait.Kind.RealSeconds => clock.RealDelta,
        _ => 0,
    };

    private void Unwind()
    {
        Owner.Routines?.Remove(this);
        // Innermost first, as nested finally blocks would run; one that fails doesn't keep the
        // others from theirs.
        while (calls.TryPop(out var call))
        {
            try { call.Dispose(); }
            catch (Exception e) { Log.Exception(e, $"The clean-up of a routine of {Owner} failed."); }
        }
    }
}
