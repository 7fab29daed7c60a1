using System.Globalization;

namespace Wubbix.Util;

/// <summary>Dates as the preferences store keeps them: the binary form, ticks and kind in one whole number, as decimal text.</summary>
public static partial class GameUtils
{
    public static string DateToStr(DateTime date) => date.ToBinary().ToString(CultureInfo.InvariantCulture);

    public static DateTime StrToDate(string text)
    {
        try
        {
            return DateTime.FromBinary(long.Parse(text, CultureInfo.InvariantCulture));
        }
        catch (FormatException e)
        {
            throw new FormatException("Unable to Parse date string: " + text, e);
        }
    }
}
