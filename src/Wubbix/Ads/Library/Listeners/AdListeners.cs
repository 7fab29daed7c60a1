namespace Wubbix.Ads;

/// <summary>Who hears of the ads of a format: in their order, each once, on the main thread.</summary>
public abstract class AdListeners<TListener>(Configurator library) where TListener : class
{
    private readonly List<TListener> listeners = [];

    protected Configurator Library => library;

    public IReadOnlyList<TListener> GetListeners() => listeners;

    public void AddListener(TListener listener)
    {
        if (listeners.Contains(listener)) library.Debug.Log($"This listener has already been added to the {GetType().Name} interface.");
        else listeners.Add(listener);
    }

    public void RemoveListener(TListener listener) => listeners.Remove(listener);
    public void RemoveAllListeners() => listeners.Clear();

    /// <summary>From any thread.</summary>
    protected void CallOnListeners(Action<TListener> tell) => library.Dispatcher.Invoke(() =>
    {
        foreach (var listener in listeners.ToList()) tell(listener);
    }, runInline: true);
}
