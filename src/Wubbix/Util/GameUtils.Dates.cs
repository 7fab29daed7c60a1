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

    public static void SetPrefsDate(string key, DateTime date) => Stage.Current.Preferences.SetText(key, DateToStr(date));

    /// <summary>The stored date, or the default when there is none. A damaged date fails.</summary>
    public static DateTime GetPrefsDate(string key, DateTime defaultDate) =>
        Stage.Current.Preferences.Has(key) ? StrToDate(Stage.Current.Preferences.GetText(key)) : defaultDate;

    /// <summary>The stored date. A damaged one is reported and counts as missing.</summary>
    public static DateTime GetPrefsDateSafely(string key, DateTime defaultDate, string? complaint = null)
    {
        try
        {
            return GetPrefsDate(key, defaultDate);
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Log.Exception(e, complaint ?? $"The stored date {key} is damaged; it counts as missing.");
            return defaultDate;
        }
    }

    public static bool IsNowBetweenDates(DateTime from, DateTime to)
    {
        var now = Stage.Current.Clock.Now;
        return from <= now && now <= to;
    }
}
