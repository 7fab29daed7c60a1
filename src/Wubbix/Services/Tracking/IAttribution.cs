namespace Wubbix.Services;

/// <summary>The service that knows which advertisement a player came from. What it can't do it answers with an exception.</summary>
public interface IAttribution
{
    /// <summary>Holds from now on; to be told before the start.</summary>
    /// <param name="partner">The only one that may learn of this player; none for all.</param>
    /// <param name="isAnonymous">Without the device's advertising id.</param>
    void SetSharing(string? partner, bool isAnonymous);

    /// <summary>Nothing is told before.</summary>
    /// <param name="appId">The game's name at the service.</param>
    /// <param name="devKey">Opens the account there: never for the log.</param>
    /// <param name="onConversionData">Told what has brought the player, as soon as the service knows.</param>
    void Start(string appId, string devKey, Action<string> onConversionData);

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void ReportPurchase(string productId, string price, string currency);
}
