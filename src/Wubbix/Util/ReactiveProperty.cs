namespace Wubbix.Util;

/// <summary>A value that tells its listeners when it changes.</summary>
public sealed class ReactiveProperty<T>
{
    private T value = default!;
    private T heldValue = default!;
    private bool isHeld;

    public event Action<T, T> ChangedFromToEvent = delegate { };
    public event Action<T> ChangedToEvent = delegate { };

    public T Value
    {
        get => value;
        set
        {
            if (AreEqual(this.value, value)) return;
            T old = this.value;
            this.value = value;
            if (!isHeld) Report(old);
        }
    }

    public void SetValueSilently(T newValue) => value = newValue;

    /// <param name="immediately">Calls the handler at once too, with the default as the old value.</param>
    public void Subscribe(Action<T, T> handler, bool immediately = false)
    {
        ChangedFromToEvent += handler;
        if (immediately) handler?.Invoke(default!, value);
    }

    /// <param name="immediately">Calls the handler at once too.</param>
    public void Subscribe(Action<T> handler, bool immediately = false)
    {
        ChangedToEvent += handler;
        if (immediately) handler?.Invoke(value);
    }

    public void Unsubscribe(Action<T, T> handler) => ChangedFromToEvent -= handler;
    public void Unsubscribe(Action<T> handler) => ChangedToEvent -= handler;

    /// <summary>Keeps quiet about changes until <see cref="Release"/> reports the net change once.</summary>
    public void Hold()
    {
        if (isHeld) return;
        isHeld = true;
        heldValue = value;
    }

    public void Release()
    {
        if (!isHeld) return;
        isHeld = false;
        T old = heldValue;
        heldValue = default!;
        if (!AreEqual(old, value)) Report(old);
    }

    private void Report(T old)
    {
        ChangedFromToEvent(old, value);
        ChangedToEvent(value);
    }

    private static bool AreEqual(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);
}
