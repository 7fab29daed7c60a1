namespace Engine;

/// <summary>What one layer of an <see cref="Animator"/> plays now.</summary>
public sealed class AnimatorLayer
{
    private readonly Animator animator;
    private readonly ChoreographyLayer plan;
    private int state, nextCall, rounds;
    private float startedAt;
    private LayerPose? pose;

    internal AnimatorLayer(Animator animator, ChoreographyLayer plan)
    {
        (this.animator, this.plan) = (animator, plan);
        Weight = plan.Weight;
        state = plan.Find(plan.Start);
    }

    public string Name => plan.Name;

    /// <summary>0 to 1 of what the layer says.</summary>
    public float Weight { get; set; }

    public string State => plan.States[state].Name;
    public Clip Clip => plan.States[state].Clip;
    public float Length => Clip.Length;

    /// <summary>Seconds since the state began; goes on counting after the clip's end.</summary>
    public double Time { get; private set; }

    /// <summary>Time in lengths of the clip: 1 at its end, 2 after the second round.</summary>
    public float Progress => Length > 0 ? (float)(Time / Length) : 1;

    /// <summary>True when the clip has run to its end; never for one that repeats.</summary>
    public bool IsOver => Clip.LoopFrom is null && Time >= Length;

    /// <summary>Number of the present run: another one has begun when it changes.</summary>
    public int Run { get; private set; }

    /// <summary>Begins the present state again, at a share of its length.</summary>
    public void Restart(float from = 0)
    {
        if (animator.IsListening) Enter(state, from * Length);
    }

    /// <summary>Goes to a state at once, at a share of its length.</summary>
    public void Play(string name, float from = 0)
    {
        if (animator.IsListening && Find(name) is var at and >= 0) Enter(at, from * plan.States[at].Clip.Length);
    }

    internal void Bind(Func<Track, Mover?> find) => pose = new(plan, find);

    internal void Pose() => pose?.Want(state, Clip.Within(Time), (float)Time, Weight);

    /// <summary>Back to the beginning, as the choreography has it.</summary>
    internal void Reset()
    {
        Weight = plan.Weight;
        Enter(plan.Find(plan.Start), 0);
        pose?.Forget();
    }

    // ---- ways

    /// <summary>Takes the ways that fired triggers open, and notes which triggers that used up.</summary>
    internal void Obey(string[] triggers, List<string> used)
    {
        if (plan.IsTopFirst)
        {
            if (TopWay(triggers) is { } top) Take(top);
            foreach (string trigger in triggers)
                if (Knows(trigger)) used.Add(trigger);
            return;
        }
        foreach (string trigger in triggers)
        {
            if (Way(trigger) is not { } way) continue;
            used.Add(trigger);
            Take(way);
        }
    }

    /// <summary>Takes the ways that are open without a trigger.</summary>
    internal void Follow()
    {
        // Conditions that lead round in a circle must not hold up the frame.
        for (int i = 0; i < 8 && Way(null) is { } way; i++) Take(way);
    }

    internal bool Knows(string trigger)
    {
        foreach (var way in plan.TransitionList)
            if (way.Trigger == trigger) return true;
        return false;
    }

    private void Take(Transition way)
    {
        if (Find(way.To) is var at and >= 0) Enter(at, way.Skip);
    }

    private int Find(string name)
    {
        int at = plan.Find(name);
        if (at < 0) Log.Warning($"{animator} has no state {name} in its layer {Name}.");
        return at;
    }

    private Transition? Way(string? trigger)
    {
        foreach (var way in plan.TransitionList)
            if (way.Trigger == trigger && IsOpen(way)) return way;
        return null;
    }

    private Transition? TopWay(string[] triggers)
    {
        foreach (var way in plan.TransitionList)
            if (way.Trigger is not null && triggers.Contains(way.Trigger) && IsOpen(way)) return way;
        return null;
    }

    private bool IsOpen(Transition way)
    {
        if (Time < way.After || !way.Leaves(State)) return false;
        if (way.Trigger is null && way.From.Count == 0 && way.To == State) return false;
        for (int i = 0; i < way.When.Count; i++)
            if (!way.When[i].Fits(animator.Number(way.When[i].Parameter))) return false;
        return true;
    }

    // ---- runs and their calls

    private void Enter(int next, float time)
    {
        var (clip, left, call, isRepeated) = (Clip, State, nextCall, rounds > 0);
        pose?.Leave(state, (float)Time);
        state = next;
        (nextCall, rounds) = (0, 0);
        startedAt = MathF.Max(0, time);
        Time = startedAt;
        Run++;
        // The new run stands before the old one's last calls, so that they may begin yet another.
        if (!isRepeated) CallOwed(clip, call);
        animator.Leave(left);
    }

    internal void Advance(float seconds)
    {
        int run = Run;
        Time += seconds;
        if (Clip.LoopFrom is { } from && Length > from && RoundsAt(Time, from) is var now && now > rounds)
        {
            if (!CallUpTo(Length, run)) return;
            // After a long stall one round stands for all that were missed.
            (rounds, startedAt, nextCall) = (now, 0, FirstCallFrom(from));
        }
        CallUpTo(Clip.Within(Time), run);
    }

    /// <summary>Whatever the game still waits for in this run comes now; the run itself goes on.</summary>
    internal void CallOwed()
    {
        int call = nextCall;
        nextCall = Clip.Calls.Count;
        if (rounds == 0) CallOwed(Clip, call);
    }

    private void CallOwed(Clip clip, int from)
    {
        for (int i = from; i < clip.Calls.Count; i++)
            if (clip.Calls[i].IsOwed) animator.Call(clip.Calls[i]);
    }

    /// <summary>False when a call has led to another run.</summary>
    private bool CallUpTo(float time, int run)
    {
        var calls = Clip.Calls;
        while (nextCall < calls.Count && calls[nextCall].At <= time)
        {
            var call = calls[nextCall++];
            if (call.IsOwed || call.At >= startedAt) animator.Call(call);
            if (run != Run) return false;
        }
        return true;
    }

    private int RoundsAt(double time, float from) => time < Length ? 0 : 1 + (int)((time - Length) / (Length - from));

    private int FirstCallFrom(float time)
    {
        int first = 0;
        while (first < Clip.Calls.Count && Clip.Calls[first].At < time) first++;
        return first;
    }
}
