using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Knows all that holds prints. Once those that have been seen take too much memory, the ones that were seen longest ago are given back.
/// What was made ahead still waits for its moment. Whatever nobody can show any more goes by itself.
/// </summary>
internal sealed class PrintStock(Clock clock, Screen screen)
{
    /// <summary>Counted in full screens, for a larger window has larger prints.</summary>
    private const int ScreensKept = 40;

    private const long BytesPerPixel = 4;

    /// <summary>Seconds. A screen that was left so recently opens as quickly as if it had never been closed.</summary>
    private const double Recent = 60, BetweenLooks = 10;

    private readonly ConditionalWeakTable<Prints, object?> holders = [];
    private double lookAt = BetweenLooks;

    /// <summary>Seconds that count for prints. An hour in which the computer slept is one frame.</summary>
    public double Now => clock.Time;

    public void Add(Prints holder) => holders.TryAdd(holder, null);

    public void Release(Predicate<Print> which)
    {
        foreach (var (holder, _) in holders) holder.Release(which);
    }

    /// <summary>To be called once a frame; the work is done beside the frames.</summary>
    public void TidyNowAndThen()
    {
        if (Now < lookAt) return;
        lookAt = Now + BetweenLooks;
        Task.Run(Tidy);
    }

    private void Tidy()
    {
        var seen = new List<(double LastUse, long Bytes)>();
        foreach (var (holder, _) in holders) holder.AddSeen(seen);
        long excess = seen.Sum(static print => print.Bytes) - ScreensKept * BytesPerPixel * screen.Width * screen.Height;
        double before = double.NegativeInfinity, recent = Now - Recent;
        foreach (var (lastUse, bytes) in seen.Order())
        {
            if (excess <= 0 || lastUse > recent) break;
            (before, excess) = (lastUse, excess - bytes);
        }
        foreach (var (holder, _) in holders) holder.GiveBack(before);
    }
}
