namespace Wubbix.Util;

/// <summary>Dates in the preferences store, in the form of <see cref="GameUtils.DateToStr"/>.</summary>
public static class PrefsUtils
{
    public static string ToStringDateTime(DateTime date) => GameUtils.DateToStr(date);
    public static DateTime ToDateTime(string value) => GameUtils.StrToDate(value);

    public static void SetDateTime(string key, DateTime value) => GameUtils.SetPrefsDate(key, value);
    public static DateTime GetDateTime(string key, DateTime defaultValue) => GameUtils.GetPrefsDate(key, defaultValue);

    /// <summary>The stored date; a missing one fails.</summary>
    public static DateTime GetDateTime(string key) => ToDateTime(Stage.Current.Preferences.GetText(key));
}
