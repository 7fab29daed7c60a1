namespace Wubbix.Util;

/// <summary>Random choice from lists, drawn from the game's shared generator.</summary>
public static partial class GameUtils
{
    internal static Random Dice => Stage.Current.Random;

    public static T? RandomItem<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[Dice.Next(list.Count)];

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
}
