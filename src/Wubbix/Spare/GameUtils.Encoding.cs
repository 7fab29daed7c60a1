/*
 * Encodes the decimal digits of a text's KnuthHash as URI-safe Base64.
 */
using System.Globalization;
using System.Text;

namespace Wubbix.Util;

public static partial class GameUtils
{
    public static string Hash(string text) =>
        Base64UriSafeEncode(Encoding.ASCII.GetBytes(KnuthHash(text).ToString(CultureInfo.InvariantCulture)));
}
