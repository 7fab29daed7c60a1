/*
 * Turns links, lists, errors and language names into plain text, lookups or cultures.
 */
using System.Globalization;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static Dictionary<string, string> GetUriQueryParams(string link)
    {
        var parameters = new Dictionary<string, string>();
        int query = link.IndexOf('?');
        if (query < 0) return parameters;
        // The fragment is cut off first: "?a=1&b=2#top" yields a = 1 and b = 2.
        foreach (string part in link[(query + 1)..].Split('#')[0].Split('&'))
        {
            string[] pieces = part.Split('=');
            // Unescaping comes after the splitting, so an escaped "&" or "=" stays inside its name
            // or value.
            parameters[Unescape(pieces[0])] = pieces.Length > 1 ? Unescape(pieces[1]) : "";
        }
        return parameters;
    }

    public static string StringifyList<T>(IEnumerable<T> list) => string.Join(", ", list);

    /// <summary>
    /// Flatten unwraps nested aggregates, so the messages are those of the actual failures.
    /// </summary>
    public static string GetAggregatedExceptionMessage(AggregateException error) =>
        string.Join(", ", error.Flatten().InnerExceptions.Select(inner => inner.Message));

    /// <summary>
    /// Names match exactly, case included; others get "en-US".
    /// </summary>
    public static CultureInfo GetCultureInfoFromLanguage(string language) => new(language switch
    {
        "French" => "fr-FR",
        "German" => "de-DE",
        "Portuguese" => "pt-BR",
        "Spanish" => "es-419",
        _ => "en-US",
    });

    // A plus is a space only as it stands in the link; an escaped one is a plus.
    private static string Unescape(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));
}
