using System.Globalization;
using Engine;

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

    public static void SetPrefsDate(string key, DateTime date) => Stage.Current.Preferences.SetText(key, DateToStr(date));

    /// <summary>The stored date, or the default when there is none. A damaged date fails.</summary>
    public static DateTime GetPrefsDate(string key, DateTime defaultDate) =>
        Stage.Current.Preferences.Has(key) ? StrToDate(Stage.Current.Preferences.GetText(key)) : defaultDate;

    public static bool IsNowBetweenDates(DateTime from, DateTime to)
    {
        var now = Stage.Current.Clock.Now;
        return from <= now && now <= to;
    }
}
