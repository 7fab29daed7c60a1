namespace Engine;

/// <summary>
/// Plays a <see cref="Choreography"/> on its node and those below. Code talks to it by parameters: triggers, flags and
/// numbers. Hidden, it forgets them and later begins anew; calls meanwhile do nothing.
/// </summary>
public class Animator : Component, IAnimated
{
    private readonly AnimatorLayer[] layers;
    private readonly Dictionary<string, float> numbers = [];
    private readonly List<string> fired = [];
    private readonly List<Mover> values = [];
    private readonly Dictionary<(string Node, Channel, string? Number), Mover?> known = [];
    private readonly ClipCaller caller;
    private bool isBound;

    public Animator(Choreography choreography)
    {
        Choreography = choreography;
        layers = [.. choreography.Layers.Select(l => new AnimatorLayer(this, l))];
        caller = new(this);
    }

    public Choreography Choreography { get; }

    /// <summary>1 is normal, 0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Parameters and states outlive being hidden.</summary>
    public bool KeepsState { get; set; }

    /// <summary>Raised with the name of a state that has been left, also when the node was hidden during it.</summary>
    public event Action<string>? Left;

    // ---- parameters

    /// <summary>Sets off whatever answers to the trigger, in this frame.</summary>
    public void Fire(string trigger)
    {
        if (!IsListening) return;
        if (!Array.Exists(layers, l => l.Knows(trigger))) Log.Warning($"Nothing in {this} answers to the trigger {trigger}.");
        else if (!fired.Contains(trigger)) fired.Add(trigger);
    }

    /// <summary>Takes back a trigger that nothing has answered yet.</summary>
    public void Unfire(string trigger) => fired.Remove(trigger);

    public void UnfireAll() => fired.Clear();

    public void Set(string parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Set(string parameter, float value)
    {
        if (IsListening) numbers[parameter] = value;
    }

    public bool Flag(string parameter) => Number(parameter) != 0;
    public float Number(string parameter) => numbers.GetValueOrDefault(parameter);

    // ---- layers

    public IReadOnlyList<AnimatorLayer> Layers => layers;
    public AnimatorLayer Base => layers[0];
    public AnimatorLayer? Layer(string name) => Array.Find(layers, l => l.Name == name);

    /// <summary>Name of what the lowest layer plays.</summary>
    public string State => Base.State;

    // ---- time

    public void Animate() => Advance(Clock.Delta * Speed);

    /// <summary>Obeys now and shows the result, without letting time pass.</summary>
    public void Refresh()
    {
        if (IsLive) Advance(0);
    }

    /// <summary>Fires a trigger at once, to be waited for: over when what it set off has ended, in whatever way.</summary>
    public Wait Perform(string trigger)
    {
        Span<int> runs = stackalloc int[layers.Length];
        for (int i = 0; i < runs.Length; i++) runs[i] = layers[i].Run;
        Fire(trigger);
        Refresh();
        for (int i = 0; i < runs.Length; i++)
            if (layers[i].Run != runs[i]) return End(layers[i]);
        return Wait.Frame;
    }

    /// <summary>Over when the layer's present run has ended, in whatever way.</summary>
    public Wait End(AnimatorLayer layer)
    {
        int run = layer.Run;
        return Wait.Until(() => layer.Run != run || layer.IsOver || !IsLive);
    }

    /// <summary>Clips call it to take their own node away; see <see cref="Clip.ThenHide"/>.</summary>
    public void HideNode() => Node.Active = false;

    /// <summary>Shows what the layers play. A player of other things than nodes, such as a face, brings its own and reads the layers' clips and times.</summary>
    protected virtual void Pose()
    {
        if (!isBound) Bind();
        foreach (var layer in layers) layer.Pose();
        foreach (var value in values) value.Apply();
    }

    /// <summary>Looks up what the clips move; again when the choreography has changed.</summary>
    private protected void Bind()
    {
        isBound = true;
        foreach (var layer in layers) layer.Bind(Find);
    }

    protected override void OnEnable() => Pose();

    protected override void OnDisable()
    {
        if (IsGone) return;
        if (KeepsState)
        {
            foreach (var layer in layers) layer.CallOwed();
            return;
        }
        // What was fired in this very frame begins, so that its calls come too.
        Obey();
        foreach (var layer in layers) layer.Reset();
        foreach (var value in values) value.Rest();
        fired.Clear();
        numbers.Clear();
    }

    internal void Call(ClipCall call) => caller.Call(call);

    internal void Leave(string state)
    {
        try { Left?.Invoke(state); }
        catch (Exception e) { Log.Exception(e, $"Whoever waited for {this} to leave {state} failed."); }
    }

    internal bool IsListening => KeepsState || (Node.ActiveInScene && Enabled);

    private void Advance(float seconds)
    {
        Obey();
        foreach (var layer in layers)
        {
            layer.Advance(seconds);
            if (!IsLive) return;
            layer.Follow();
        }
        if (IsLive) Pose();
    }

    private void Obey()
    {
        if (fired.Count == 0) return;
        // Calls of clips that end now may fire more, and even have it obeyed at once.
        string[] triggers = [.. fired];
        fired.Clear();
        var used = new List<string>();
        foreach (var layer in layers) layer.Obey(triggers, used);
        fired.InsertRange(0, triggers.Except(used));
    }

    private Mover? Find(Track track)
    {
        var key = (track.Node, track.Channel, track.Number);
        if (known.TryGetValue(key, out var value)) return value;
        var node = track.Node == "" ? Node : Node.Find(track.Node);
        known[key] = value = node is not null && RestingValue.Of(node, track.Channel, track.Number) is { } moved ? new Mover(moved) : null;
        if (value is not null) values.Add(value);
        else Log.Warning($"{this} can't move {track.Channel} {track.Number} of {(track.Node == "" ? "its node" : track.Node)}: there is no such thing below it.");
        return value;
    }
}
