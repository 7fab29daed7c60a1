namespace Wubbix.Services;

public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(string error);

    /// <summary>Also called for purchases of an earlier run that haven't been confirmed.</summary>
    void ProcessPurchase(StoreProduct product, string transactionId);

    /// <summary>The store decides later, maybe in another run.</summary>
    void OnPurchaseDeferred(string productId);

    void OnPurchaseFailed(string productId, string reason);
}
