using SDL;

namespace Engine;

/// <summary>Does one piece of work after the other on a thread of its own, which ends when nothing is left.</summary>
internal sealed class BackgroundWork
{
    private readonly LinkedList<Action> waiting = new();
    private bool isWorking;

    public void Add(Action work, bool first = false)
    {
        lock (waiting)
        {
            if (first) waiting.AddFirst(work);
            else waiting.AddLast(work);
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
            Action? next = waiting.First?.Value;
            if (next == null) isWorking = false;
            else waiting.RemoveFirst();
            return next;
        }
    }
}
