namespace Engine;

/// <summary>Does one piece of work after the other on a few threads of its own, which end when nothing is left.</summary>
internal sealed class BackgroundWork
{
    private static readonly int MostWorkers = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly LinkedList<Action> waiting = new();
    private int workers;

    public void Add(Action work, bool first = false)
    {
        lock (waiting)
        {
            if (first) waiting.AddFirst(work);
            else waiting.AddLast(work);
            if (workers == MostWorkers) return;
            workers++;
        }
        new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Sounds" }.Start();
    }

    private void Work()
    {
        while (Next() is { } work)
            work();
    }

    private Action? Next()
    {
        lock (waiting)
        {
            Action? next = waiting.First?.Value;
            if (next == null) workers--;
            else waiting.RemoveFirst();
            return next;
        }
    }
}
