namespace Wubbix.Ads.Platforms;

/// <summary>Builds the way to the ads plugin of a platform.</summary>
public interface IKAdsInstanceFactory
{
    IKAdsSdkFacade BuildKAdsSdkFacade();
    IKAdsAdFacade BuildKAdsAdFacade();
}
