/*
 * Works out once per stage which version ran before this one, and answers whether a player's first
 * or last version is older than a given one. Init reads the stored version into Memory and only
 * then lets VersionUpgrade overwrite it, so PREV_VERSION keeps the old value for the rest of the
 * run. Versions compare as System.Version does: 1.2 comes before 1.2.0, because a part left out
 * counts as lower than zero.
 */
using System.Reflection;

namespace Wubbix.Progress;

/// <summary>Remembers with which version a player began and which one ran last, so that old players keep what they are used to.</summary>
public static class VersionManager
{
    private const string FIRST_VER_KEY = "FirstAppVersion", CurrentKey = "CurAppVersion", OldestKey = "appVersion";

    private sealed class Memory
    {
        public Version? Previous;
    }

    public static string CURRENT_VERSION { get; } = Assembly.GetExecutingAssembly().GetName().Version!.ToString(2);

    /// <summary>The version that ran last; the current one in the first run.</summary>
    public static Version PREV_VERSION
    {
        get
        {
            Init();
            return Stage.Current.One<Memory>().Previous!;
        }
    }

    private static Preferences Preferences => Stage.Current.Preferences;

    /// <summary>Once a run.</summary>
    public static void Init()
    {
        // Order matters here: old keys are translated before CurrentKey is read, and CurrentKey is
        // read before VersionUpgrade replaces it. A text that is no version counts as 1.0, while a
        // missing one counts as the current version.
        var memory = Stage.Current.One<Memory>();
        if (memory.Previous is not null) return;
        Log.Message("CURRENT_VERSION = " + CURRENT_VERSION);
        BringOldestPlayersOver();
        memory.Previous = Version.TryParse(Preferences.GetText(CurrentKey, CURRENT_VERSION), out var previous) ? previous : new Version(1, 0);
        if (!Preferences.Has(FIRST_VER_KEY)) Preferences.SetText(FIRST_VER_KEY, memory.Previous.ToString());
        VersionUpgrade();
    }

    public static void VersionUpgrade()
    {
        Preferences.SetText(CurrentKey, CURRENT_VERSION);
        Preferences.Flush();
    }

    /// <summary>
    /// Doesn't call Init: until the first version is stored, the current one stands in for it. A
    /// text that can't be parsed gives false.
    /// </summary>
    public static bool IsFirstVersionBefore(string version) =>
        Version.TryParse(Preferences.GetText(FIRST_VER_KEY, CURRENT_VERSION), out var first) && Version.TryParse(version, out var other) && first < other;

    public static bool IsLastUsageVersionBefore(string version) => Version.TryParse(version, out var other) && PREV_VERSION < other;

    private static void BringOldestPlayersOver()
    {
        // A player who has CurrentKey needs no translation. Otherwise the old number becomes the
        // middle part: 3.7 is floored to 3 and stored as "0.3.0".
        if (Preferences.Has(CurrentKey)) return;
        if (Preferences.Has(OldestKey))
            Preferences.SetText(CurrentKey, $"0.{(int)MathF.Floor(Preferences.GetFloat(OldestKey))}.0");
        else if (Preferences.Has("slimeName"))
        {
            Preferences.SetText(CurrentKey, "0.1.0");
            GameUtils.SetPrefsDate("FirstRunTime", new DateTime(2018, 5, 1));
        }
    }
}
