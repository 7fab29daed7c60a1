using System.Globalization;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static bool CastLotByChance(float chance) => chance > 0 && Dice.NextSingle() <= chance;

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

    /// <summary>One number of a strict list: an entry that is no number fails.</summary>
    public static int GetRandomIntFromCSV(string text) =>
        RandomItem(Array.ConvertAll(text.Split(','), part => int.Parse(part, CultureInfo.InvariantCulture)));
}
