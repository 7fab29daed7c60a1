namespace Wubbix.Ads.Platforms.Android;

/// <summary>Reaches the plugin by calling its classes by name.</summary>
public sealed class KAdsInstanceFactory(IJavaBridge bridge, Configurator library) : IKAdsInstanceFactory
{
    public IKAdsSdkFacade BuildKAdsSdkFacade() => new KAdsSdkFacade(bridge);
    public IKAdsAdFacade BuildKAdsAdFacade() => new KAdsAdFacade(bridge, new KAdsAdWrapperEventCallback(library));
}
