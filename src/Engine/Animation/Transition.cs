namespace Engine;

/// <summary>A way from one state of a layer to another.</summary>
public sealed record Transition(string To)
{
    /// <summary>States that it leaves; none means any.</summary>
    public IReadOnlyList<string> From { get; init; } = [];

    /// <summary>States that it doesn't leave.</summary>
    public IReadOnlyList<string> Unless { get; init; } = [];

    /// <summary>The trigger that it takes; without one it goes as soon as the rest fits.</summary>
    public string? Trigger { get; init; }

    /// <summary>Seconds that the state must have run.</summary>
    public float After { get; init; }

    /// <summary>Seconds of the next clip that are left out.</summary>
    public float Skip { get; init; }

    public IReadOnlyList<Condition> When { get; init; } = [];

    internal bool Leaves(string state) => (From.Count == 0 || From.Contains(state)) && !Unless.Contains(state);
}
