using System.Globalization;

namespace Wubbix.App;

/// <summary>Reads a value as the kind of its default. What is missing or can't be read so gives the default.</summary>
public static class RemoteConfigValueExtensions
{
    /// <summary>Larger numbers are cut to their low 32 bits.</summary>
    public static int GetValue(this IReadOnlyDictionary<string, string> values, string key, int defaultValue) =>
        values.TryGetValue(key, out var text) && long.TryParse(text, CultureInfo.InvariantCulture, out long number) ? unchecked((int)number) : defaultValue;

    public static float GetValue(this IReadOnlyDictionary<string, string> values, string key, float defaultValue) =>
        values.TryGetValue(key, out var text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number
            : defaultValue;

    public static string GetValue(this IReadOnlyDictionary<string, string> values, string key, string defaultValue) =>
        values.GetValueOrDefault(key, defaultValue);

    public static bool GetValue(this IReadOnlyDictionary<string, string> values, string key, bool defaultValue) =>
        values.GetValueOrDefault(key)?.Trim().ToLowerInvariant() switch
        {
            "true" or "1" or "yes" or "on" => true,
            "false" or "0" or "no" or "off" => false,
            _ => defaultValue,
        };
}
