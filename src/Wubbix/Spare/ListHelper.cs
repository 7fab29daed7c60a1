namespace Wubbix.Util;

/// <summary>Random choice from a part of a list. A wrong range is logged and gives nothing.</summary>
public static class ListHelper
{
    /// <param name="from">The first index that may come up; -1 for the start.</param>
    /// <param name="to">The last one; -1 for the end.</param>
    public static int GetRandomIndex<T>(IReadOnlyList<T> list, int from = -1, int to = -1)
    {
        ArgumentNullException.ThrowIfNull(list);
        int start = from == -1 ? 0 : from, end = to == -1 ? list.Count - 1 : to;
        if (FaultOf(list.Count, start, end) is not { } fault) return GameUtils.Dice.Next(start, end + 1);
        Log.Error(fault);
        return -1;
    }

    public static T? GetRandom<T>(IReadOnlyList<T> list, int from = -1, int to = -1)
    {
        int index = GetRandomIndex(list, from, to);
        return index < 0 ? default : list[index];
    }

    /// <summary>Shuffles from the back; <see cref="GameUtils.Shuffle"/> does it from the front and draws differently.</summary>
    public static void Shuffle<T>(IList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        for (int i = source.Count - 1; i > 0; i--)
        {
            int j = GameUtils.Dice.Next(i + 1);
            (source[i], source[j]) = (source[j], source[i]);
        }
    }

    private static string? FaultOf(int count, int start, int end)
    {
        if (count == 0) return "Collection is empty.";
        if (start < 0 || start >= count) return $"Start index is out of range [{start}], collection size is {count}.";
        if (end < 0 || end >= count) return $"End index is out of range [{end}], collection size is {count}.";
        return end < start ? "'from' must be less than or equal to 'to'." : null;
    }
}
