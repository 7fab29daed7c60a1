/*
 * Passes credit changes to analytics: MOVE sums gather per type in aggregatedCredits until a limit
 * is passed, while other types go straight to Send.
 */
namespace Wubbix.Progress;

/// <summary>Tells analytics what credits come from and go to. Many small sums are told as one.</summary>
public sealed partial class Economics
{
    private const string MOVE = "move";
    private const int MOST_AGGREGATED = 30;

    private readonly Dictionary<string, (int Count, int Sum)> aggregatedCredits = [];

    private void Report(int count, string type)
    {
        if (type != MOVE)
        {
            Send(count, type);
            return;
        }
        var (times, sum) = aggregatedCredits.GetValueOrDefault(type);
        aggregatedCredits[type] = (times + 1, sum + count);
        foreach (var (waiting, total) in aggregatedCredits.ToArray())
        {
            // With awards of 10, the 31st brings the count past 30 and sends 310; a sum larger
            // than CreditsCreate goes out sooner. Clearing the entry then starts the next batch
            // from zero.
            if (total.Count <= MOST_AGGREGATED && Math.Abs(total.Sum) <= Math.Abs(CreditsCreate)) continue;
            Send(total.Sum, waiting);
            aggregatedCredits[waiting] = default;
        }
    }

    private void Send(int count, string type)
    {
        if (count != 0)
            AppManager.AnalyticsEvent("Credits", new() { ["isCredit"] = count > 0, ["amount"] = count, ["total"] = Credits, ["type"] = type });
    }
}
