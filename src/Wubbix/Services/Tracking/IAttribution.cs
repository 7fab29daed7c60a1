namespace Wubbix.Services;

/// <summary>The service that knows which advertisement a player came from. What it can't do it answers with an exception.</summary>
public interface IAttribution
{
    /// <summary>For the team: more about its work in the log.</summary>
    void SetDebug(bool isOn);

    /// <summary>Holds from now on; to be told before the start.</summary>
    /// <param name="partner">The only one that may learn of this player; none for all.</param>
    /// <param name="isAnonymous">Without the device's advertising id.</param>
    void SetSharing(string? partner, bool isAnonymous);

    /// <summary>Nothing is told before.</summary>
    /// <param name="appId">The game's name at the service.</param>
    /// <param name="devKey">Opens the account there: never for the log.</param>
    void Start(string appId, string devKey, IAttributionListener listener);

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void ReportPurchase(string productId, string price, string currency);
}
