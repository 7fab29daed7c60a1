namespace Wubbix.Minigames;

/// <summary>Faces for the cards. Each round shows others, until too few are left.</summary>
public sealed class MemoryPictures(string[] names)
{
    private readonly string[] order = [.. names];
    private int next = names.Length;

    /// <summary>The next round may show any of them.</summary>
    public void Reset() => next = order.Length;

    public ReadOnlySpan<string> Draw(int count)
    {
        if (order.Length - next < count)
        {
            GameUtils.Shuffle(order);
            next = 0;
        }
        next += count;
        return order.AsSpan(next - count, count);
    }
}
