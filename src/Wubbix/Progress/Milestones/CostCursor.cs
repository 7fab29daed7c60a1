namespace Wubbix.Progress;

/// <summary>Hands out the prices of a list one by one; the last one repeats.</summary>
public sealed class CostCursor(IReadOnlyList<int> prices)
{
    private int position;

    public int Next() => GameUtils.GetClamped(prices, position++);
}
