namespace Wubbix.Ads;

/// <summary>Who hears of the ads of a format: in their order, each once, on the main thread.</summary>
public sealed class AdListeners(CoreThreadDispatcher dispatcher)
{
    private readonly List<IKAdsListener> listeners = [];

    public IReadOnlyList<IKAdsListener> GetListeners() => listeners;

    public void AddListener(IKAdsListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void RemoveListener(IKAdsListener listener) => listeners.Remove(listener);
    public void RemoveAllListeners() => listeners.Clear();

    /// <summary>From any thread.</summary>
    public void Call(Action<IKAdsListener> tell) => dispatcher.Invoke(() =>
    {
        foreach (var listener in listeners.ToList()) tell(listener);
    }, runInline: true);
}
