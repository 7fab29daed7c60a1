namespace Wubbix.App;

/// <summary>Lets features that don't know each other exchange small events: everyone who listens to a kind of signal is called at once.</summary>
public sealed class SignalBus
{
    private readonly Dictionary<Type, SignalListeners> signals = [];

    public static SignalBus Instance => Stage.Current.One<SignalBus>();

    /// <summary>Knows every kind of signal of the game from now on, with nobody listening yet.</summary>
    public void Initialize()
    {
        foreach (var type in typeof(ISignal).Assembly.GetTypes())
            if (!type.IsAbstract && type.IsAssignableTo(typeof(ISignal)))
                signals[type] = new SignalListeners();
    }

    public void DefineSignal<T>() where T : struct, ISignal => signals.TryAdd(typeof(T), new SignalListeners());

    public void AddListener<T>(Action<T> callback) where T : struct, ISignal
    {
        if (!signals.ContainsKey(typeof(T)))
        {
            Log.Warning($"Signal with type {typeof(T).FullName} was not defined and will added to cache.");
            DefineSignal<T>();
        }
        signals[typeof(T)].Add(callback);
    }

    /// <summary>Takes away one entry of the callback; one that isn't there is ignored.</summary>
    public void RemoveListener<T>(Action<T> callback) where T : struct, ISignal => signals.GetValueOrDefault(typeof(T))?.Remove(callback);

    public void Fire<T>() where T : struct, ISignal => Fire(new T());
    public void Fire<T>(T payload) where T : struct, ISignal => signals.GetValueOrDefault(typeof(T))?.Call(payload);
}
