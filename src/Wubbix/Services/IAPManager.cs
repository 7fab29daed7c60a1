using Engine;

namespace Wubbix.Services;

/// <summary>The store.</summary>
public sealed partial class IAPManager : Component
{
    /// <summary>Each of these takes the ads away for good.</summary>
    public static readonly IReadOnlySet<string> NoAdsProducts = new HashSet<string> { "no_ads", "no_ads_offer" };

    private sealed class Listeners
    {
        public Action<string?>? Store;
    }

    /// <summary>Raised with the product that was bought, or without one when anything else has changed.</summary>
    public static event Action<string?> OnStoreUpdate
    {
        add => Stage.Current.One<Listeners>().Store += value;
        remove => Stage.Current.One<Listeners>().Store -= value;
    }

    /// <summary>The player has bought the game without adverts.</summary>
    public static bool NoAds => false;
}
