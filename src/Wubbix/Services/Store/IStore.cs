namespace Wubbix.Services;

/// <summary>Where the game sells things. Answers come to the listener, on the game's own thread, whenever the store likes.</summary>
public interface IStore
{
    void Initialize(IReadOnlyList<string> productIds, IStoreListener listener);

    /// <summary>None as long as the store hasn't begun, and for what it doesn't sell.</summary>
    StoreProduct? Find(string productId);

    void InitiatePurchase(string productId);

    /// <summary>A window of the store's own waits for the player.</summary>
    bool IsAsking { get; }

    /// <summary>The player has got what was bought. Until the store hears this, it delivers the purchase at every start.</summary>
    void ConfirmPurchase(string productId);

    /// <summary>Forgets all purchases.</summary>
    void Clear();
}
