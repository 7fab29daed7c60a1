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

    /// <summary>The store can be reached.</summary>
    public static bool Ready => OutsideServices.Current.InternetReachability != NetworkReachability.NotReachable;

    /// <summary>As the store writes it; empty for what it doesn't sell.</summary>
    public static string GetPrice(string productID) => "";

    /// <param name="productID">What has been bought; none for any other change.</param>
    public static void Notify(string? productID)
    {
        AppManager.BusyPanelHide();
        Stage.Current.One<Listeners>().Store?.Invoke(productID);
    }
}
