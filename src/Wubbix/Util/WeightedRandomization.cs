namespace Wubbix.Util;

/// <summary>Draws one item of a list, each as often as its weight says.</summary>
public static class WeightedRandomization
{
    private static readonly Random Rand = new();

    /// <summary>The drawn item, or none when the list is empty.</summary>
    public static T? Choose<T>(IReadOnlyList<T> list) where T : IWeighted => list.Count == 0 ? default : list[ChooseIndex(list)];

    public static int ChooseIndex<T>(IReadOnlyList<T> list) where T : IWeighted
    {
        if (list.Count == 0) throw new ArgumentException("Input list is empty");
        int total = 0;
        foreach (T item in list) total = checked(total + WeightOf(item));
        if (total == 0) throw new ArgumentException("Total weight is 0");
        return IndexAt(list, Rand.Next(total));
    }

    /// <summary>The item that a draw from 0 to the total weight - 1 falls on.</summary>
    public static int IndexAt<T>(IReadOnlyList<T> list, int draw) where T : IWeighted
    {
        int sum = 0;
        for (int i = 0; i < list.Count; i++)
        {
            sum += WeightOf(list[i]);
            if (sum > draw) return i;
        }
        throw new ArgumentException("weight total out of range");
    }

    private static int WeightOf(IWeighted item) => Math.Max(0, item.Weight);
}
