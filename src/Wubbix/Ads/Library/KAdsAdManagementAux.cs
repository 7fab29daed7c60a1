namespace Wubbix.Ads;

/// <summary>Who handles the ads of each format: from the first use until it is disposed of. For any thread.</summary>
public sealed class KAdsAdManagementAux
{
    private readonly Dictionary<AdFormat, KAdsAdHandler> handlers = [];

    public KAdsAdHandler? GetAdHandler(AdFormat format)
    {
        lock (handlers) return handlers.GetValueOrDefault(format);
    }

    public KAdsAdHandler GetOrAddAdHandler(AdFormat format, Func<KAdsAdHandler> create)
    {
        lock (handlers) return handlers.TryGetValue(format, out var handler) ? handler : handlers[format] = create();
    }

    public void RemoveAdHandler(AdFormat format)
    {
        lock (handlers) handlers.Remove(format);
    }
}
