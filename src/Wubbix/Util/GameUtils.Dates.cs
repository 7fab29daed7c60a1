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

    /// <summary>The stored date. A missing one gives the default; a damaged one too, and is reported.</summary>
    public static DateTime GetPrefsDate(string key, DateTime defaultDate, string? complaint = null)
    {
        if (!Stage.Current.Preferences.Has(key)) return defaultDate;
        try
        {
            return StrToDate(Stage.Current.Preferences.GetText(key));
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Log.Exception(e, complaint ?? $"The stored date {key} is damaged; it counts as missing.");
            return defaultDate;
        }
    }

    /// <summary>
    /// When something last happened. A date that is yet to come was stored while the device's clock was wrong: it is set to now,
    /// or whatever waits for it would wait until that day.
    /// </summary>
    /// <param name="ahead">How far in the future the date may rightly lie.</param>
    public static DateTime GetPastDate(string key, DateTime defaultDate, TimeSpan ahead = default, string? complaint = null)
    {
        var date = GetPrefsDate(key, defaultDate, complaint);
        var clock = Stage.Current.Clock;
        var latest = (date.Kind == DateTimeKind.Utc ? clock.UtcNow : clock.Now) + ahead;
        if (date <= latest) return date;
        SetPrefsDate(key, latest);
        return latest;
    }
}
