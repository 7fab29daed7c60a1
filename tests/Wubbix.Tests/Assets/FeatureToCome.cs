/*
 * Reads the announced features from a text file with one "name: pattern pattern" to a line,
 * skipping empty lines and those that start with #.
 */
using System.Text.RegularExpressions;

namespace Wubbix.Tests.Assets;

/// <summary>A feature whose pictures and sounds are there before its screens.</summary>
internal sealed record FeatureToCome(string Name, Regex[] Assets)
{
    public static FeatureToCome[] ReadAll() =>
    [
        .. from line in File.ReadLines(Path.Combine(SaidTexts.Root, "tests/Wubbix.Tests/Assets/features-to-come.txt"))
           where line.Length > 0 && !line.StartsWith('#')
           let parts = line.Split(':')
           select new FeatureToCome(parts[0], [.. parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ToRegex)]),
    ];

    /// <summary>
    /// Escaping turns * into \*, which then becomes .*, so mud-* matches mud-3 but not old-mud-3.
    /// </summary>
    private static Regex ToRegex(string pattern) => new("^" + Regex.Escape(pattern).Replace(@"\*", ".*") + "$");
}
