using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings the rest of an awaited method back to the frame loop's thread, once a frame and in order.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> calls = new();
    private readonly int id = Environment.CurrentManagedThreadId;

    public bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public override void Post(SendOrPostCallback call, object? state) => calls.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (!IsCurrent) throw new NotSupportedException("Waiting for the main thread from another one would stall both; post instead.");
        call(state);
    }

    internal void Drain()
    {
        // What a call posts runs in the next frame.
        for (int left = calls.Count; left > 0 && calls.TryDequeue(out var next); left--)
        {
            try { next.Call(next.State); }
            catch (Exception e) { Log.Exception(e, "Work that another thread handed to the main thread failed; the rest goes on."); }
        }
    }
}
