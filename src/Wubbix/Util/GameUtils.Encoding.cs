/*
 * Turns text, as UTF-8, or bytes into Base64 and back, and hashes text. Each alphabet needs its
 * own decoder, because the swapped characters must be put back first.
 */
using System.Text;

namespace Wubbix.Util;

/// <summary>Base64 in three alphabets (plain, for file names, for links) and a text hash.</summary>
public static partial class GameUtils
{
    public static string Base64Encode(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
    public static string Base64Decode(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>
    /// Only the slash is swapped; plus signs and padding stay.
    /// </summary>
    public static string Base64NoSlashEncode(string text) => Base64Encode(text).Replace('/', '_');
    public static string Base64NoSlashDecode(string text) => Base64Decode(text.Replace('_', '/'));

    public static string Base64UriSafeEncode(byte[] bytes) =>
        Convert.ToBase64String(bytes).TrimEnd('=').Replace('/', '_').Replace('+', '-');

    public static byte[] Base64UriSafeDecode(string text)
    {
        // Restores the padding that encoding trimmed: "TQ" becomes "TQ==", "TWE" becomes "TWE=". A
        // remainder of 1 fits no Base64 text, so the conversion throws.
        string padding = (text.Length % 4) switch { 2 => "==", 3 => "=", _ => "" };
        return Convert.FromBase64String(text.Replace('_', '/').Replace('-', '+') + padding);
    }

    /// <summary>Knuth's multiplicative hash over the text's 16-bit units.</summary>
    public static ulong KnuthHash(string text)
    {
        ulong hash = 3074457345618258791;
        // Overflow wraps at 64 bits. Adding before multiplying makes the order of characters
        // count, and the result is the same in every run, unlike string.GetHashCode.
        foreach (char unit in text) hash = unchecked((hash + unit) * 3074457345618258799);
        return hash;
    }
}
