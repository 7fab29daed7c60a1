namespace Wubbix.Ads;

/// <summary>The client of an ad network that is asked for its ads without a mediation. It may answer from any thread.</summary>
public interface IDirectAdClient
{
    /// <param name="appId">Under which the network knows the game.</param>
    /// <param name="isForChildren">None leaves it open.</param>
    void Initialize(string appId, bool? isForChildren, ContentRating maxRating, Action ready);

    /// <param name="extras">What goes along with the request.</param>
    IDirectAd Load(AdType type, string adUnit, IReadOnlyDictionary<string, string> extras, IDirectAdListener listener);

    /// <param name="isAdaptive">As wide as the screen.</param>
    IDirectAd LoadBanner(string adUnit, IReadOnlyDictionary<string, string> extras, BannerPosition position, bool isAdaptive, IDirectAdListener listener);
}
