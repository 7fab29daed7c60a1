namespace Wubbix.Minigames;

/// <summary>Knows which of many things are free, while they are taken away one by one.</summary>
public sealed class DependenciesStructure<T> where T : notnull
{
    private readonly Func<T, T, bool> isBlocking;
    private readonly List<T> left;
    private readonly Dictionary<T, int> blockers;

    /// <param name="isBlocking">Whether the first thing lies on the second.</param>
    public DependenciesStructure(IEnumerable<T> items, Func<T, T, bool> isBlocking)
    {
        this.isBlocking = isBlocking;
        left = [.. items];
        blockers = left.ToDictionary(item => item, item => left.Count(other => !other.Equals(item) && isBlocking(other, item)));
    }

    public bool IsFree(T item) => blockers.GetValueOrDefault(item) == 0;

    /// <summary>In the order in which the things were given.</summary>
    public List<T> GetPossibleItems() => left.FindAll(IsFree);

    public void RemoveItem(T item)
    {
        if (!left.Remove(item)) return;
        foreach (var other in left)
            if (isBlocking(item, other)) blockers[other]--;
    }

    /// <summary>A random order in which all can be taken, each while it is free. Things that block each other are missing.</summary>
    public List<T> GetPossibleSequence(Random random)
    {
        var rest = new DependenciesStructure<T>(left, isBlocking);
        var sequence = new List<T>(left.Count);
        while (rest.GetPossibleItems() is { Count: > 0 } free)
        {
            var next = free[random.Next(free.Count)];
            sequence.Add(next);
            rest.RemoveItem(next);
        }
        return sequence;
    }
}
