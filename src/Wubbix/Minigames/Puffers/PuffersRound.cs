namespace Wubbix.Minigames;

/// <summary>A round that is being played: its colours, and what is left of its goals and moves.</summary>
public sealed class PuffersRound
{
    /// <summary>For a video.</summary>
    private const int ExtraMoves = 5;

    private readonly int[] types;
    private readonly PufferGoal[] goals;

    public PuffersRound(PufferRoundData data, int showIndex)
    {
        (Data, ShowIndex, MovesLeft) = (data, showIndex, data.Moves);
        types = InitTypes(data.TypeCount);
        goals = [.. data.Goals.Select((count, i) => new PufferGoal(types[i], count))];
    }

    public PufferRoundData Data { get; }

    /// <summary>For the player, from 1.</summary>
    public int ShowIndex { get; }

    public int MovesLeft { get; private set; }
    public IReadOnlyList<PufferGoal> Goals => goals;

    public int GetRandomType() => types[Stage.Current.Random.Next(types.Length)];

    /// <summary>How many of a colour are still to pop.</summary>
    public int Left(int type)
    {
        foreach (var goal in goals)
            if (goal.Type == type) return goal.Left;
        return 0;
    }

    public bool IsGoal(int type) => Left(type) > 0;

    public void Popped(int type) => Array.Find(goals, goal => goal.Type == type)?.Popped();

    public void Moved() => MovesLeft = Math.Max(0, MovesLeft - 1);

    public void AddMoves() => MovesLeft += ExtraMoves;

    private static int[] InitTypes(int typeCount)
    {
        int[] all = [.. Enumerable.Range(0, PufferKind.All.Count)];
        GameUtils.Shuffle(all);
        return all[..typeCount];
    }
}
