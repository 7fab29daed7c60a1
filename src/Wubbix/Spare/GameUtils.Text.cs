/*
 * Turns lists and exceptions into text, and language names into cultures.
 */
using System.Globalization;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static string StringifyList<T>(IEnumerable<T> list) => string.Join(", ", list);

    /// <summary>
    /// Flatten unpacks nested aggregates, so the messages listed are those of the actual errors
    /// inside.
    /// </summary>
    public static string GetAggregatedExceptionMessage(AggregateException error) =>
        string.Join(", ", error.Flatten().InnerExceptions.Select(inner => inner.Message));

    /// <summary>
    /// The match is exact, so "french" gives en-US like any unlisted name.
    /// </summary>
    public static CultureInfo GetCultureInfoFromLanguage(string language) => new(language switch
    {
        "French" => "fr-FR",
        "German" => "de-DE",
        "Portuguese" => "pt-BR",
        "Spanish" => "es-419",
        _ => "en-US",
    });
}
