namespace Wubbix.App;

/// <summary>Who listens to one kind of signal. Listeners may come and go while one is being called.</summary>
internal sealed class SignalListeners
{
    private readonly List<Delegate?> callbacks = [];
    private int runningCalls;

    public void Add(Delegate callback) => callbacks.Add(callback);

    public void Remove(Delegate callback)
    {
        int at = callbacks.IndexOf(callback);
        if (at < 0) return;
        // A hole keeps running calls in step with the list.
        callbacks[at] = null;
        CloseHoles();
    }

    public void Call<T>(T payload)
    {
        runningCalls++;
        try
        {
            for (int i = 0; i < callbacks.Count; i++) 
                if (callbacks[i] is Action<T> callback) AppManager.Try(() => callback(payload), $"{callback.Method.DeclaringType?.Name}.{callback.Method.Name}");
        }
        finally
        {
            runningCalls--;
            CloseHoles();
        }
    }

    private void CloseHoles()
    {
        if (runningCalls == 0) callbacks.RemoveAll(static callback => callback is null);
    }
}
