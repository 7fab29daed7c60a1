using Wubbix.Ads.Platforms;

namespace Wubbix.Ads;

/// <summary>Finds the plugin of the platform, and what it can be given.</summary>
public static class KAdsSDK
{
    private const string Android = "KAds.Platforms.Android.KAdsInstanceFactory,KUAds";
    private const string Editor = "KAds.Platforms.Editor.KAdsInstanceFactory,KUAds";

    /// <param name="typeName">Who builds the way to the plugin. One that is unknown gives no ads, and the game goes on.</param>
    public static IKAdsInstanceFactory GetInstanceFactory(string typeName, IJavaBridge bridge, Configurator library)
    {
        if (typeName == Android) return new Platforms.Android.KAdsInstanceFactory(bridge, library);
        if (typeName != Editor) KUAdsDebug.LogError($"There is no ads plugin \"{typeName}\", so no ads will come. The build's ad settings may name {Android} or {Editor}.");
        return new Platforms.Editor.KAdsInstanceFactory();
    }

    public static IReadOnlyList<string> ValidateList(IEnumerable<string?>? list) => list?.OfType<string>().ToArray() ?? [];

    public static IReadOnlyDictionary<string, string> ValidateDictionary(IReadOnlyDictionary<string, string>? map) =>
        map?.Where(static entry => entry.Value is not null).ToDictionary() ?? [];
}
