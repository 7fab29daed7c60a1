namespace Engine.Tests;

internal static class Memory
{
    private const int Attempts = 5;

    /// <summary>Bytes that something leaves behind each time. The least of several counts: a collection that comes between is counted in.</summary>
    public static long AllocatedBy(Action action)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Attempts; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
