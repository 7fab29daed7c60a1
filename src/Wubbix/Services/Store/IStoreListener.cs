namespace Wubbix.Services;

public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(string error);

    /// <summary>Also called for purchases of an earlier run that haven't been confirmed.</summary>
    void ProcessPurchase(StoreProduct product, string transactionId);

    void OnPurchaseFailed(string productId, string reason);
}
