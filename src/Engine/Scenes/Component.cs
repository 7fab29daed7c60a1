namespace Engine;

/// <summary>
/// Something that a node does. Life: created, enabled, started before its first frame, updated, disabled, destroyed.
/// A component of an inactive node is not created until the node is first active.
/// </summary>
public abstract class Component
{
    private bool isEnabled = true;
    internal bool IsCreated, IsStarted;
    internal List<Routine>? Routines;
    private Node? node;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} sits on no node yet.");
    public Stage Stage => Stage.Current;
    protected Clock Clock => Stage.Clock;

    /// <summary>True once the component has been destroyed; whoever still holds it must let go.</summary>
    public bool IsGone { get; internal set; }

    /// <summary>Components of one scene are created from the lowest number to the highest.</summary>
    public virtual int CreationOrder => 0;

    public bool Enabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (node is { ActiveInScene: true }) Life.Refresh(this);
        }
    }

    /// <summary>True while the component takes part in frames.</summary>
    public bool IsLive { get; internal set; }

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Runs the steps to their first wait now and goes on frame by frame, as long as this component's node is active.</summary>
    public Routine? Run(IEnumerator<Wait> steps)
    {
        if (IsGone || node is not { ActiveInScene: true })
        {
            Log.Error($"A routine can't start on {this}: it is inactive.");
            steps.Dispose();
            return null;
        }
        var routine = new Routine(this, steps, Clock);
        // Its first steps may have hidden this node.
        if (node is not { ActiveInScene: true }) routine.Stop();
        if (!routine.IsRunning) return routine;
        (Routines ??= []).Add(routine);
        Stage.Routines.Add(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (Routines is null) return;
        foreach (var routine in Routines.ToArray()) routine.Stop();
        Routines.Clear();
    }

    public void Destroy() => Stage.Destroy(this);

    public override string ToString() => $"{GetType().Name} [{node?.Name}]";

    /// <summary>True for what goes on in a scene that stands still.</summary>
    protected virtual bool IgnoresHold => false;

    internal bool IsHeld => !IgnoresHold && node?.Scene is { IsHeld: true };

    internal void SitOn(Node? place) => node = place;
    internal void Create() => OnCreate();
    internal void Enable() => OnEnable();
    internal void Start() => OnStart();
    internal void Disable() => OnDisable();
    internal void End() => OnDestroy();
}
