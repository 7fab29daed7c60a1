using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Wubbix.Util;

/// <summary>Small readers and cleaners of text.</summary>
public static partial class GameUtils
{
    private const char Joiner = '\u200D';
    private const char EmojiLook = '\uFE0F';

    public static string ReplaceNewlinesWithSpaces(string text) => LineBreak().Replace(text, " ");

    /// <summary>Drops emoji, and what is joined to them. Plain signs such as a lone heart stay.</summary>
    public static string RemoveEmojis(string? text)
    {
        if (string.IsNullOrEmpty(text)) return "";
        var kept = new StringBuilder(text.Length);
        bool isInEmoji = false, isAfterJoiner = false;
        for (int at = 0, length; at < text.Length; at += length)
        {
            length = ElementLength(text, at);
            char first = text[at];
            bool isDropped = char.IsSurrogate(first) || isInEmoji && (first is Joiner or EmojiLook || isAfterJoiner);
            if (!isDropped) kept.Append(text, at, length);
            isAfterJoiner = isDropped && isInEmoji && first == Joiner;
            isInEmoji = isDropped;
        }
        return kept.ToString();
    }

    /// <summary>One by one, as players count them: an accent belongs to its letter.</summary>
    public static string[] LettersOf(string text)
    {
        var letters = new StringInfo(text);
        return [.. Enumerable.Range(0, letters.LengthInTextElements).Select(at => letters.SubstringByTextElements(at, 1))];
    }

    /// <summary>What follows the question mark of a link. A later part takes the place of an earlier one with the same name.</summary>
    public static Dictionary<string, string> GetUriQueryParams(string link)
    {
        var parameters = new Dictionary<string, string>();
        int query = link.IndexOf('?');
        if (query < 0) return parameters;
        foreach (string part in link[(query + 1)..].Split('#')[0].Split('&'))
        {
            string[] pieces = part.Split('=');
            parameters[Unescape(pieces[0])] = pieces.Length > 1 ? Unescape(pieces[1]) : "";
        }
        return parameters;
    }

    // A plus is a space only as it stands in the link; an escaped one is a plus.
    private static string Unescape(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));

    /// <summary>Reads "#FF8000" or "FF800080" (red, green, blue, alpha).</summary>
    public static SKColorF HexToColor(string text)
    {
        string digits = text.StartsWith('#') ? text[1..] : text;
        if (digits.Length == 6) digits += "FF";
        uint rgba = Convert.ToUInt32(digits, 16);
        return new SKColorF((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);
    }

    public static string FileUrlToPath(string text)
    {
        if (!text.StartsWith("file:", StringComparison.Ordinal)) return text;
        string path = text["file:".Length..];
        return path.StartsWith("//", StringComparison.Ordinal) ? path[2..] : path;
    }

    /// <summary>A character with the marks that sit on it.</summary>
    private static int ElementLength(string text, int start)
    {
        int end = start + CharacterLength(text, start);
        while (end < text.Length && IsMark(text, end)) end += CharacterLength(text, end);
        return end - start;
    }

    private static int CharacterLength(string text, int at) => char.IsSurrogatePair(text, at) ? 2 : 1;

    private static bool IsMark(string text, int at) => CharUnicodeInfo.GetUnicodeCategory(text, at)
        is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;

    [GeneratedRegex("\r\n|\r|\n")]
    private static partial Regex LineBreak();
}
