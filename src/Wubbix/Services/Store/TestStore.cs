/*
 * Plays a store whose purchases outlive a restart. Initialize fills the products, reports success
 * and then delivers what the file still holds; InitiatePurchase lets the test panel choose between
 * buying, deferring and failing. A bought or deferred id stays in the file until ConfirmPurchase
 * takes it out, so an unconfirmed one is delivered again at the next successful Initialize.
 */
using System.Text.Json;

namespace Wubbix.Services;

/// <summary>A toy shop, as long as no real one is connected: it asks the tester what should happen, and takes no money.</summary>
public sealed class TestStore : LocalService, IStore
{
    private readonly Dictionary<string, StoreProduct> products = [];
    private IStoreListener? listener;

    public bool IsAsking => TestPurchasePanel.Instance is { Node.Active: true };

    /// <summary>Bought, but not confirmed yet.</summary>
    private static string DeliveriesFile => Path.Combine(Stage.Current.DataFolder, "test-store.json");

    public void Initialize(IReadOnlyList<string> productIds, IStoreListener listener)
    {
        // Kept before the trouble checks, so that a purchase tried after a failed start can still
        // be reported as failed.
        this.listener = listener;
        if (Trouble == Trouble.NeverAnswers) return;
        if (Trouble == Trouble.Fails)
        {
            listener.OnInitializeFailed("StoreUnavailable");
            return;
        }
        foreach (string id in productIds) products[id] = new(id, "$0.00", 0, "USD");
        listener.OnInitialized();
        // The products must be filled by now, as Deliver skips ids it can't find. The ids are an
        // array already read, so a listener may confirm, and rewrite the file, during the loop.
        foreach (string id in ReadDeliveries()) Deliver(id);
    }

    public StoreProduct? Find(string productId) => products.GetValueOrDefault(productId);

    /// <summary>
    /// Without trouble and with a panel, the id must be one that Initialize was given: the indexer
    /// throws for others.
    /// </summary>
    public void InitiatePurchase(string productId)
    {
        if (Trouble == Trouble.NeverAnswers) return;
        if (Trouble == Trouble.Fails || TestPurchasePanel.Instance is not { } panel) listener?.OnPurchaseFailed(productId, "PurchasingUnavailable");
        else panel.Show(products[productId], () => Buy(productId), () => Defer(productId), reason => listener?.OnPurchaseFailed(productId, reason));
    }

    public void ConfirmPurchase(string productId) => WriteDeliveries(ReadDeliveries().Where(id => id != productId));

    public void Clear() => WriteDeliveries([]);

    private void Buy(string productId)
    {
        // Written first, because the listener may confirm inside Deliver. The other way round, the
        // confirmation would find nothing to remove, and the id added afterwards would be
        // delivered again.
        AddDelivery(productId);
        Deliver(productId);
    }

    /// <summary>Comes at the next start.</summary>
    private void Defer(string productId)
    {
        AddDelivery(productId);
        listener?.OnPurchaseDeferred(productId);
    }

    private static void AddDelivery(string productId) => WriteDeliveries(ReadDeliveries().Append(productId).Distinct());

    private void Deliver(string productId)
    {
        // The token is new for each delivery, even when the same purchase comes again.
        if (Find(productId) is { } product) listener?.ProcessPurchase(product, $"test-{Guid.NewGuid():N}");
    }

    private static string[] ReadDeliveries()
    {
        try
        {
            return File.Exists(DeliveriesFile) ? JsonSerializer.Deserialize<string[]>(File.ReadAllText(DeliveriesFile)) ?? [] : [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The test store's deliveries can't be read and count as none. {e.Message}");
            return [];
        }
    }

    private static void WriteDeliveries(IEnumerable<string> productIds) =>
        OutsideCall.Try("The test store", () => SafeFile.Write(DeliveriesFile, JsonSerializer.SerializeToUtf8Bytes(productIds.ToArray())));
}
