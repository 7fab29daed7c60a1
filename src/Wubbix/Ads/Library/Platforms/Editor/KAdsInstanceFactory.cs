namespace Wubbix.Ads.Platforms.Editor;

/// <summary>For machines without an ads plugin: it never starts, and no ad ever comes.</summary>
public sealed class KAdsInstanceFactory : IKAdsInstanceFactory
{
    public IKAdsSdkFacade BuildKAdsSdkFacade() => new KAdsSdkFacade();
    public IKAdsAdFacade BuildKAdsAdFacade() => new KAdsAdFacade();
}
