using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>Sells the one thing that the game sells: to be without ads, for good.</summary>
public sealed class IAPManager : Component, IStoreListener
{
    public const string PRODUCT_NO_ADS = "com.velmora.wubbix.noads01";

    /// <summary>Sold elsewhere; whoever has it has no ads either.</summary>
    public const string PRODUCT_NO_ADS_STARTER = "com.velmora.wubbix.noads02";

    /// <summary>Followed by a product: how often it was bought.</summary>
    public const string CountKey = "IAP-";

    private const string TransactionKey = "IAP-TXID-";

    /// <summary>Marks of the reading direction, which some stores put round their prices.</summary>
    private const char RightToLeft = '\u200F', LeftToRight = '\u200E';

    /// <summary>Seconds after which a silent store holds nobody up any longer. What it says later still counts.</summary>
    private const float LongestWait = 20;

    private readonly BusyHold busy = new();
    private bool isInitialized;
    private string currentPurchaseProduct = "";

    private sealed class Listeners
    {
        public Action<string?>? Store;
    }

    public static IAPManager? Instance => Stage.Current.Scenes.Get<IAPManager>();

    /// <summary>Each of these takes the ads away for good.</summary>
    public static IReadOnlyList<string> NoAdsProducts { get; } = [PRODUCT_NO_ADS, PRODUCT_NO_ADS_STARTER];

    /// <summary>Raised with the product that was bought, or without one when anything else has changed.</summary>
    public static event Action<string?> OnStoreUpdate
    {
        add => Stage.Current.One<Listeners>().Store += value;
        remove => Stage.Current.One<Listeners>().Store -= value;
    }

    /// <summary>The player has bought the game without ads.</summary>
    public static bool NoAds => CheckIfProductPurchased(PRODUCT_NO_ADS) || CheckIfProductPurchased(PRODUCT_NO_ADS_STARTER);

    /// <summary>The store can be reached.</summary>
    public static bool Ready => Instance is { isInitialized: true } && OutsideServices.Current.InternetReachability != NetworkReachability.NotReachable;

    private static IStore Store => OutsideServices.Current.Store;
    private static Preferences Stored => Stage.Current.Preferences;

    // ---- what the player has

    /// <summary>How often the product was granted.</summary>
    public static int LoadProductStock(string productID) => Stored.GetInt(CountKey + productID);

    public static bool CheckIfProductPurchased(string productID) => LoadProductStock(productID) > 0;

    public static void ResetProduct(string productID) => Stored.Delete(CountKey + productID);

    public void ClearAll()
    {
        foreach (string product in NoAdsProducts) ResetProduct(product);
        OutsideCall.Try("The store", Store.Clear);
        Notify(null);
    }

    /// <summary>As the store writes it; empty for what it doesn't sell.</summary>
    public static string GetPrice(string productID) =>
        Find(productID)?.Price.Replace(RightToLeft.ToString(), "").Replace(LeftToRight.ToString(), "") ?? "";

    public static decimal GetPriceValue(string productID) => Find(productID)?.PriceValue ?? 0;

    private static StoreProduct? Find(string productID) => Ready ? OutsideCall.Try("The store", null, () => Store.Find(productID)) : null;

    // ---- buying

    /// <param name="screen">Where the player has pressed; for analytics.</param>
    public void PurchaseProduct(string productID, string screen)
    {
        if (CheckIfProductPurchased(productID)) return;
        AppManager.CrashlyticsLog("Purchase " + productID);
        busy.Set(true);
        if (!Ready)
        {
            Notify(null);
            return;
        }
        currentPurchaseProduct = productID;
        AppManager.AnalyticsEvent("IAP_InitiatePurchase", new() { ["productID"] = productID, ["screen"] = screen });
        try
        {
            Store.InitiatePurchase(productID);
            Run(WaitForStore(productID));
        }
        catch (Exception e)
        {
            AppManager.LogException("The store can't sell anything.", e);
            OnPurchaseFailed(productID, "Unknown");
        }
    }

    /// <summary>The store gives back by itself what a player owns.</summary>
    public static void RestorePurchases(Action? callback = null) { }

    // ---- what the store says

    public void OnInitialized()
    {
        isInitialized = true;
        Log.Message("IAP OnInitialized");
        AppManager.AnalyticsEvent("IAP_OnInitialized");
        Notify(null);
    }

    public void OnInitializeFailed(string error)
    {
        Log.Error("IAPManager.OnInitializeFailed: " + error);
        AppManager.AnalyticsEvent("IAP_OnInitializeFailed", new() { ["error"] = error });
        Notify(null);
    }

    public void ProcessPurchase(StoreProduct product, string transactionId)
    {
        AppManager.CrashlyticsLog("Process purchase " + product.Id);
        Log.Message("IAPManager.ProcessPurchase " + product.Id);
        AppManager.AnalyticsEvent("IAP_ProcessPurchase", new() { ["productID"] = product.Id });
        if (currentPurchaseProduct == product.Id) AppManager.Try(() => Report(product), "Reporting a purchase");
        SaveProductPurchase(product.Id, transactionId);
        Notify(product.Id);
        currentPurchaseProduct = "";
        OutsideCall.Try("The store", () => Store.ConfirmPurchase(product.Id));
    }

    public void OnPurchaseDeferred(string productId)
    {
        AppManager.CrashlyticsLog("Purchase deferred: " + productId);
        busy.Set(false);
        CommonUIManager.NoAdsPopup?.Hide();
        if (CommonUIManager.DeferredPurchasePopup is { } notice) notice.Active = true;
    }

    public void OnPurchaseFailed(string productId, string reason)
    {
        AppManager.CrashlyticsLog("Purchase failed: " + reason);
        currentPurchaseProduct = "";
        Log.Message("IAPManager.OnPurchaseFailed: " + reason);
        AppManager.AnalyticsEvent("IAP_PurchaseFailed", new() { ["error"] = reason, ["productID"] = productId });
        Notify(null);
    }

    protected override void OnStart()
    {
        try
        {
            Store.Initialize(NoAdsProducts, this);
        }
        catch (Exception e)
        {
            AppManager.LogException("The store can't be opened.", e);
            OnInitializeFailed("Unknown");
        }
    }

    private IEnumerator<Wait> WaitForStore(string productID)
    {
        for (float waited = 0; waited < LongestWait; waited += Clock.Delta)
        {
            if (!busy.IsHeld) yield break;
            if (OutsideCall.Try("The store", fallback: false, static () => Store.IsAsking)) waited = 0;
            yield return Wait.Frame;
        }
        OnPurchaseDeferred(productID);
    }

    private static void Report(StoreProduct product)
    {
        TrackingManager.TrackPurchaseEvent(product);
        AppManager.AnalyticsEvent("IAP_Done", new()
        {
            // In millionths, which no 32 bits hold in every currency.
            ["productID"] = product.Id, ["price"] = (double)product.PriceValue, ["currency"] = product.Currency, ["value"] = (long)(product.PriceValue * 1_000_000),
        });
    }

    private void SaveProductPurchase(string productID, string transactionId)
    {
        Stored.SetInt(CountKey + productID, LoadProductStock(productID) + 1);
        Stored.SetText(TransactionKey + productID, transactionId);
        Stored.Flush();
        UserData.SetDirty();
        AppManager.Try(AdManager.RegisterIAP);
    }

    /// <param name="productID">What has been bought; none for any other change.</param>
    public static void Notify(string? productID)
    {
        Instance?.busy.Set(false);
        Stage.Current.One<Listeners>().Store?.Invoke(productID);
    }
}
