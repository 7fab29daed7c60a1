using Engine;

namespace Wubbix.App;

/// <summary>Remote configuration: values by key, each read with the default of the feature that asks.</summary>
public static partial class FirebaseHelper
{
    private sealed class Activated
    {
        public IReadOnlyDictionary<string, string> Values = new Dictionary<string, string>();
    }

    /// <summary>Replaces all values at once.</summary>
    public static void Activate(IReadOnlyDictionary<string, string> values) => Stage.Current.One<Activated>().Values = values;

    public static int GetInt(string key, int defaultValue) => Values.GetValue(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => Values.GetValue(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue) => Values.GetValue(key, defaultValue);
    public static string GetString(string key, string defaultValue) => Values.GetValue(key, defaultValue);

    private static IReadOnlyDictionary<string, string> Values => Stage.Current.One<Activated>().Values;
}
