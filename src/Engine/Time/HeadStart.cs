namespace Engine;

/// <summary>
/// Work that another thread does while this one is busy with other things. It has to be optional, because nobody waits for what
/// hasn't been begun in time.
/// </summary>
public sealed class HeadStart(Action work) : IThreadPoolWorkItem
{
    private const int None = 0, Wanted = 1, Running = 2;

    private int state;

    public void Begin()
    {
        End();
        Volatile.Write(ref state, Wanted);
        ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>From here on the work no longer touches anything.</summary>
    public void End()
    {
        if (Interlocked.CompareExchange(ref state, None, Wanted) != Running) return;
        var pause = new SpinWait();
        while (Volatile.Read(ref state) == Running) pause.SpinOnce(sleep1Threshold: -1);
    }

    void IThreadPoolWorkItem.Execute()
    {
        if (Interlocked.CompareExchange(ref state, Running, Wanted) != Wanted) return;
        try { work(); }
        catch (Exception e) { Log.Exception(e, "What was begun ahead failed, and is done again when it is needed."); }
        finally { Volatile.Write(ref state, None); }
    }
}
