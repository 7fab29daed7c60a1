using SDL;

namespace Engine;

/// <summary>Does one piece of work after the other on a thread of its own, which ends when nothing is left.</summary>
internal sealed class BackgroundWork
{
    private readonly Queue<Action> waiting = new();
    private bool isWorking;

    public void Add(Action work)
    {
        lock (waiting)
        {
            waiting.Enqueue(work);
            if (isWorking) return;
            isWorking = true;
        }
        new Thread(Work) { IsBackground = true, Name = "Sounds" }.Start();
    }

    private void Work()
    {
        // The thread's own Priority does nothing on Linux.
        SDL3.SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_LOW);
        while (Next() is { } work)
            work();
    }

    private Action? Next()
    {
        lock (waiting)
        {
            isWorking = waiting.TryDequeue(out var next);
            return next;
        }
    }
}
