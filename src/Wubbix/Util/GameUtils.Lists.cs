using System.Globalization;

namespace Wubbix.Util;

/// <summary>Lists with one number per level or step, as remote configuration sends them: "10,30,100".</summary>
public static partial class GameUtils
{
    /// <summary>The parts that are whole numbers, in order; the others are dropped.</summary>
    public static List<int> SplitToInts(string text, char delimiter = ',')
    {
        var numbers = new List<int>();
        foreach (string part in text.Split(delimiter))
            if (int.TryParse(part, CultureInfo.InvariantCulture, out int number))
                numbers.Add(number);
        return numbers;
    }

    /// <summary>The parts that are numbers, in order; the others, and what is too large, are dropped.</summary>
    public static List<float> SplitToFloats(string text, char delimiter = ',')
    {
        var numbers = new List<float>();
        foreach (string part in text.Split(delimiter))
            if (float.TryParse(part, NumberStyles.Any, CultureInfo.InvariantCulture, out float number) && !IsOverflow(number, part))
                numbers.Add(number);
        return numbers;
    }

    /// <summary>The entry at the index, or the nearest one: the last value holds for all higher levels.</summary>
    public static T? GetClamped<T>(IReadOnlyList<T>? list, int index) =>
        list is { Count: > 0 } ? list[Math.Clamp(index, 0, list.Count - 1)] : default;

    // "1e99" parses as infinity; only the word itself means it.
    private static bool IsOverflow(float number, string text) => float.IsInfinity(number) && text.Any(char.IsAsciiDigit);
}
