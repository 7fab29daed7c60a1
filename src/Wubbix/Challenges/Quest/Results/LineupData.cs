namespace Wubbix.Challenges;

/// <summary>One step of a result that is revealed bit by bit.</summary>
internal sealed record LineupData(Node? Obj, string AnimationTrigger = "", float Delay = .8f)
{
    public string Sound { get; init; } = "";

    /// <summary>What else changes then.</summary>
    public Action? Then { get; init; }
}
