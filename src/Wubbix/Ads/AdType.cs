namespace Wubbix.Ads;

public enum AdType
{
    /// <summary>A film that the player has chosen to watch; only its end is rewarded.</summary>
    Rewarded = 0,

    /// <summary>Fills the screen between two others.</summary>
    Interstitial = 1,

    /// <summary>A strip at the upper or lower edge.</summary>
    Banner = 2,

    /// <summary>Fills the screen when the game is opened or comes back.</summary>
    AppOpen = 3,
}
