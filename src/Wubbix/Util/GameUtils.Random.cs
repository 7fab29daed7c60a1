using System.Globalization;

namespace Wubbix.Util;

/// <summary>Random choice from lists, drawn from the game's shared generator.</summary>
public static partial class GameUtils
{
    internal static Random Dice => Stage.Current.Random;

    public static bool CastLotByChance(float chance) => chance > 0 && Dice.NextSingle() <= chance;

    public static T? RandomItem<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[Dice.Next(list.Count)];

    /// <summary><paramref name="n"/> different places of the source, in the order drawn.</summary>
    public static IEnumerable<T> RandomItems<T>(IEnumerable<T> source, int n)
    {
        ArgumentNullException.ThrowIfNull(source);
        if (n < 0) throw new ArgumentOutOfRangeException(nameof(n), "n must be non-negative.");
        if (n == 0) return [];
        T[] items = [.. source];
        if (items.Length < n) throw new ArgumentException("n cannot be greater than the number of elements in the source.");

        var places = new List<int>(n);
        while (places.Count < n)
        {
            int place = Dice.Next(items.Length);
            if (!places.Contains(place)) places.Add(place);
        }
        return places.Select(place => items[place]);
    }

    /// <summary>Shuffles from the front; <see cref="ListHelper.Shuffle"/> does it from the back and draws differently.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int j = Dice.Next(i, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary><paramref name="m"/> different numbers from 0 to <paramref name="n"/> - 1.</summary>
    public static int[] GetUniqueRandomNumbers(int m, int n)
    {
        if (n < m) throw new ArgumentException("M must be less than or equal to N for unique numbers.");
        int[] numbers = [.. Enumerable.Range(0, n)];
        Shuffle(numbers);
        return numbers[..m];
    }

    /// <summary>One number of a strict list: an entry that is no number fails.</summary>
    public static int GetRandomIntFromCSV(string text) =>
        RandomItem(Array.ConvertAll(text.Split(','), part => int.Parse(part, CultureInfo.InvariantCulture)));
}
