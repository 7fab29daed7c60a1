namespace Wubbix.Ads.Platforms.Android;

/// <summary>The plugin's names, and its forms for what we have.</summary>
public static class KAdsAndroidUtils
{
    private const string Package = "com.corvane.kadsgameplugin.";

    public const string SdkWrapper = Package + "KAdsSDKWrapper";
    public const string InitialisationCallback = Package + "KAdsSDKInitialisationCallback";
    public const string AdsManagementWrapper = Package + "KAdsAdsManagementWrapper";
    public const string AdEventCallback = Package + "KAdsAdsAdEventCallback";

    /// <summary>An empty map travels as null.</summary>
    public static IReadOnlyDictionary<string, string>? ConvertDictionaryToHashMap(IReadOnlyDictionary<string, string>? map) => map is { Count: > 0 } ? map : null;
}
