namespace Wubbix.Minigames;

/// <summary>What the pet has in its mouth, from left to right. Equal tiles lie side by side.</summary>
public sealed class Magazine
{
    public const int Size = 7;

    private readonly List<PickableItem> items = [];

    public IReadOnlyList<PickableItem> Items => items;

    /// <summary>How many aren't about to be eaten.</summary>
    public int Unmatched => items.Count(static item => !item.IsPartOfMatch);

    public bool IsFull => Unmatched >= Size;

    /// <returns>The three equal tiles that this one completes, if it does.</returns>
    public PickableItem[]? Add(PickableItem item)
    {
        int after = items.FindLastIndex(other => IsMate(other, item));
        items.Insert(after < 0 ? items.Count : after + 1, item);
        var mates = items.FindAll(other => IsMate(other, item));
        if (mates.Count < 3) return null;
        foreach (var mate in mates) mate.IsPartOfMatch = true;
        return [.. mates];
    }

    public int CountMates(PickableItem item) => items.Count(other => IsMate(other, item));

    public void Remove(PickableItem item) => items.Remove(item);
    public void Clear() => items.Clear();

    private static bool IsMate(PickableItem other, PickableItem item) => !other.IsPartOfMatch && other.Picture == item.Picture;
}
