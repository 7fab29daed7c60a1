namespace Wubbix.Ads;

/// <summary>The plugin's names, and its forms for what we have.</summary>
public static class KAdsAndroidUtils
{
    private const string Package = "com.corvane.kadsgameplugin.";

    public const string SdkWrapper = Package + "KAdsSDKWrapper";
    public const string InitialisationCallback = Package + "KAdsSDKInitialisationCallback";
    public const string AdsManagementWrapper = Package + "KAdsAdsManagementWrapper";
    public const string AdEventCallback = Package + "KAdsAdsAdEventCallback";

    /// <summary>An empty map travels as null, and so does what has no value.</summary>
    public static IReadOnlyDictionary<string, string>? ConvertDictionaryToHashMap(IReadOnlyDictionary<string, string>? map) =>
        map?.Where(static entry => entry.Value is not null).ToDictionary() is { Count: > 0 } known ? known : null;

    public static string[] ValidateList(IEnumerable<string?>? list) => list?.OfType<string>().ToArray() ?? [];
}
