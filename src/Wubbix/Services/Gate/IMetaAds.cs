namespace Wubbix.Services;

/// <summary>The ad network behind <see cref="MetaAdsSettings"/>.</summary>
public interface IMetaAds
{
    void SetDataProcessingOptions(string[] options);
    void SetDataProcessingOptions(string[] options, int country, int state);
}
