/*
 * Stands in for an attribution service by writing each call as a line with its UTC time to a text
 * file. Sharing, start, events and purchases go through Write, which throws while any trouble is
 * set, so callers meet the failures of a real service.
 */
namespace Wubbix.Services;

/// <summary>Writes down what an attribution service would be told; nothing leaves the machine.</summary>
public sealed class LocalAttribution(string dataFolder) : LocalService, IAttribution, IDisposable
{
    public const string FileName = "attribution.txt";

    private readonly LogFile file = new(Path.Combine(dataFolder, FileName));

    /// <summary>
    /// Null until sharing is first told, so the first setting is written whatever it is.
    /// </summary>
    private (string?, bool)? sharing;
    private bool isDebug;

    public void SetDebug(bool isOn) => isDebug = isOn;

    public void SetSharing(string? partner, bool isAnonymous)
    {
        if (sharing == (partner, isAnonymous)) return;
        Write($"Shared with {partner ?? "all partners"}{(isAnonymous ? " without an advertising id" : "")}");
        // Remembered only after Write has succeeded: a setting that failed is written when it is
        // told again.
        sharing = (partner, isAnonymous);
    }

    public void Start(string appId, string devKey, IAttributionListener listener)
    {
        Write($"Started for {appId}");
        // Both answers come before Start returns.
        listener.OnLaunched(status: 200, error: null);
        listener.OnConversionDataFail("no attribution service is connected");
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
        Write($"{name} {string.Join(", ", values.Select(static value => $"{value.Key}: {value.Value}"))}");

    public void ReportPurchase(string productId, string price, string currency) => Write($"Purchase of {productId} for {price} {currency}");

    public void Dispose() => file.Dispose();

    private void Write(string text)
    {
        if (Trouble != Trouble.None) throw new IOException("The attribution is told to fail.");
        if (isDebug) Log.Message("Attribution: " + text);
        // An event without values would end in a space; TrimEnd drops it.
        file.Write($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} {text.TrimEnd()}");
    }
}
