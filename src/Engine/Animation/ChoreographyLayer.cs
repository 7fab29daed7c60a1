namespace Engine;

/// <summary>The states of one layer, of which one plays at a time, and the ways between them.</summary>
public sealed class ChoreographyLayer(string name, float weight)
{
    internal readonly List<(string Name, Clip Clip)> StateList = [];
    internal readonly List<Transition> TransitionList = [];

    public string Name => name;

    /// <summary>0 to 1 of what the layer says; the rest stays as the layers below want it.</summary>
    public float Weight => weight;

    /// <summary>The state that a shown animator begins with.</summary>
    public string Start { get; internal set; } = "Idle";

    public IReadOnlyList<(string Name, Clip Clip)> States => StateList;
    public IReadOnlyList<Transition> Transitions => TransitionList;

    /// <summary>What a clip doesn't move keeps its last place instead of going back to rest.</summary>
    public bool IsHolding { get; internal set; }

    /// <summary>Of several triggers in a frame the topmost transition wins and the others are dropped; else each is taken, in the order of the calls.</summary>
    public bool IsTopFirst { get; internal set; }

    internal int Find(string state) => StateList.FindIndex(s => s.Name == state);
}
