using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// What an <see cref="Animator"/> plays when, written once and shared by all that move alike:
/// <code>
/// static readonly Choreography Moves = new Choreography()
///     .On("Popup", new Clip().Y(0, -80).Y(.3f, 0, EaseFunc.BackEaseOut))
///     .On("Hide", new Clip().Y(.2f, -80).Call(nameof(DisableMole)))
///     .While("Low", new Clip().Turn(.5f, 4).Turn(1, 0).Loop());
/// </code>
/// Every layer starts in a state "Idle" in which all rests; <see cref="Start"/> gives it another one.
/// </summary>
public sealed class Choreography
{
    private readonly List<ChoreographyLayer> layers = [];
    private ChoreographyLayer layer;
    private string state;

    /// <param name="lowest">Name of the layer that what follows belongs to.</param>
    public Choreography(string lowest = "Base") => Begin(lowest, 1);

    public IReadOnlyList<ChoreographyLayer> Layers => layers;

    /// <summary>Reads a choreography written as JSON in the assets.</summary>
    public static Choreography Load(string path) => Parse(Stage.Current.Assets.ReadText(path));

    public static Choreography Parse(string json) => ChoreographyFile.Read(json);

    /// <summary>What follows belongs to a layer on top of those before it.</summary>
    public Choreography Layer(string name, float weight = 1)
    {
        Begin(name, weight);
        return this;
    }

    /// <summary>Names the state that the layer begins with, and what it does.</summary>
    public Choreography Start(string name, Clip? clip = null)
    {
        layer.StateList[0] = (layer.Start = state = name, clip ?? new Clip());
        return this;
    }

    /// <summary>A state that only transitions told by <see cref="Go"/> and <see cref="Then"/> lead to.</summary>
    public Choreography State(string name, Clip clip)
    {
        if (layer.Find(name) >= 0) throw new ArgumentException($"Layer {layer.Name} has a state {name} already.");
        layer.StateList.Add((state = name, clip));
        return this;
    }

    /// <summary>Plays a clip, from whatever state, when the trigger is fired. Without a clip it goes to the state of that name.</summary>
    /// <param name="name">The state's name when it isn't the trigger's.</param>
    /// <param name="when">What must hold besides, such as "TapIndex=2".</param>
    public Choreography On(string trigger, Clip? clip = null, string? name = null, params Condition[] when)
    {
        if (clip is not null) State(name ?? trigger, clip);
        return Go(new(state = name ?? trigger) { Trigger = trigger, When = when });
    }

    /// <summary>Plays a clip from the start state on for as long as the condition holds.</summary>
    public Choreography While(Condition condition, Clip clip, string? name = null)
    {
        State(name ?? condition.Parameter, clip);
        layer.TransitionList.Add(new(state) { From = [layer.Start], When = [condition] });
        layer.TransitionList.Add(new(layer.Start) { From = [state], When = [condition.Opposite] });
        return this;
    }

    /// <summary>What follows the state told last, once its clip has run to the end or for so many seconds.</summary>
    public Choreography Then(string next, float? after = null, params Condition[] when) =>
        Go(new(next) { From = [state], After = after ?? layer.StateList[layer.Find(state)].Clip.Length, When = when });

    public Choreography Go(Transition transition)
    {
        layer.TransitionList.Add(transition);
        return this;
    }

    /// <summary>In this layer, what a clip doesn't move keeps its last place instead of going back to rest.</summary>
    public Choreography Hold()
    {
        layer.IsHolding = true;
        return this;
    }

    /// <summary>In this layer, the topmost transition wins when several triggers come at once, and the other triggers are dropped.</summary>
    public Choreography TopFirst()
    {
        layer.IsTopFirst = true;
        return this;
    }

    [MemberNotNull(nameof(layer), nameof(state))]
    private void Begin(string name, float weight)
    {
        layers.Add(layer = new(name, weight));
        layer.StateList.Add((state = layer.Start, new Clip()));
    }
}
