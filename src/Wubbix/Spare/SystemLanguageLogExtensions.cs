/*
 * Logs the given language beside the current culture and UI culture, since the three can differ.
 */
using System.Globalization;

namespace Wubbix.Util;

public static class SystemLanguageLogExtensions
{
    public static void LogInfo(this CultureInfo language) => Log.Message(
        $"SystemLanguage:={language.EnglishName}, CurrentCulture={CultureInfo.CurrentCulture.Name}, CurrentUICulture={CultureInfo.CurrentUICulture.Name}");
}
