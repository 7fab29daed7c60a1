using System.Globalization;

namespace Wubbix.Services;

/// <summary>
/// The player's state as a backup keeps it: a flat list of keys and texts. What is taken back from a backup only ever adds to
/// what the player has.
/// </summary>
public sealed partial class WubbixRestoreData : IRestoreData
{
    private const string FORMAT_VERSION = "1.0";

    /// <summary>Which installation a backup comes from. Its own one knows everything that is in it.</summary>
    private const string INSTALLATION_KEY = "installationID";

    private const string FORMAT_KEY = "formatVersion", ONBOARDING_KEY = "OnBoardingDone";

    private Dictionary<string, string>? pendingData;
    private long transactionID;
    private bool dataError;
    private string errorMessage = "";

    private static Preferences Stored => Stage.Current.Preferences;

    public void SetData(Dictionary<string, string>? data) => (pendingData, dataError) = (data, false);
    public void SetDataError(string error) => (pendingData, dataError, errorMessage) = (null, true, error);
    public Version GetFormatVersion() => Version.Parse(FORMAT_VERSION);
    public long GetTransactionID() => transactionID;

    public bool HasError => dataError;

    /// <summary>There is a game to go on with, or one that can't be read.</summary>
    public bool NeedsRestore() => dataError || pendingData?.ContainsKey(ONBOARDING_KEY) == true;

    /// <summary>False for the backup of a newer game.</summary>
    public bool IsDataCompatible() => !Version.TryParse(GetString(FORMAT_KEY, "0.0"), out var version) || version <= GetFormatVersion();

    // ---- what can't be read is 0 or no, what is missing the default

    public string GetString(string key, string defaultValue) => pendingData?.GetValueOrDefault(key) ?? defaultValue;

    public bool GetBool(string key, bool defaultValue) => Read(key, defaultValue, static text => bool.TryParse(text, out bool value) && value);

    public int GetInt(string key, int defaultValue) => Read(key, defaultValue, ParseInt);

    public float GetFloat(string key, float defaultValue) => Read(key, defaultValue,
        static text => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : 0);

    public DateTime GetDateTime(string key, DateTime defaultValue) => Read(key, defaultValue,
        text => DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var value) ? value : defaultValue);

    private static int ParseInt(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;

    private T Read<T>(string key, T defaultValue, Func<string, T> parse) => pendingData?.GetValueOrDefault(key) is { } text ? parse(text) : defaultValue;

    private static string GetInstallationID()
    {
        if (!Stored.Has(INSTALLATION_KEY)) Stored.SetText(INSTALLATION_KEY, Guid.NewGuid().ToString("N"));
        return Stored.GetText(INSTALLATION_KEY);
    }
}
