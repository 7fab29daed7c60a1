namespace Wubbix.App;

/// <summary>Scenes on their way, each with what is to happen once it is there.</summary>
internal sealed class PendingScenes
{
    private readonly Dictionary<string, Action?> callbacks = [];

    public PendingScenes() => Stage.Current.Scenes.Loaded += OnLoaded;

    public IEnumerable<string> Names => callbacks.Keys;

    public bool Contains(string name) => callbacks.ContainsKey(name);

    public void Add(string name, Action? callback)
    {
        if (!Contains(name)) Stage.Current.Scenes.Load(name);
        callbacks[name] = callback;
    }

    private void OnLoaded(string name)
    {
        // A scene that failed to load is reported too; whoever waits for it would only ask for it again.
        if (callbacks.Remove(name, out var callback) && Stage.Current.Scenes.IsLoaded(name)) callback?.Invoke();
    }
}
