/*
 * Keeps the things still there in a list and a count of blockers for each, so that IsFree is a
 * mere lookup. Adding recounts everything; removing only lowers the counts of what the thing lay
 * on.
 */
namespace Wubbix.Minigames;

/// <summary>Counts for each thing how many others lie on it.</summary>
public sealed class DependenciesStructure<T> : IDependenciesStructure<T> where T : notnull
{
    private readonly Func<T, T, bool> isBlocking;
    private readonly List<T> left;
    private readonly Dictionary<T, int> blockers = [];

    /// <param name="isBlocking">Whether the first thing lies on the second.</param>
    public DependenciesStructure(IEnumerable<T> items, Func<T, T, bool> isBlocking)
    {
        this.isBlocking = isBlocking;
        left = [.. items];
        Recalculate();
    }

    public void AddItem(T item)
    {
        left.Add(item);
        Recalculate();
    }

    public void RemoveItem(T item)
    {
        // Relies on nothing having moved since the last Recalculate: the blocking asked for now
        // must match what was counted then.
        if (!left.Remove(item)) return;
        foreach (var other in left)
            if (isBlocking(item, other)) blockers[other]--;
    }

    public void Recalculate()
    {
        foreach (var item in left) blockers[item] = left.Count(other => !other.Equals(item) && isBlocking(other, item));
    }

    public bool IsFree(T item) => blockers.GetValueOrDefault(item) == 0;

    public List<T> GetPossibleItems() => left.FindAll(IsFree);

    public List<T> GetPossibleSequence(Random random)
    {
        // Works on a copy, so this structure keeps its things. With A on B and B on C, only A is
        // free at first, and the order is A, B, C.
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
