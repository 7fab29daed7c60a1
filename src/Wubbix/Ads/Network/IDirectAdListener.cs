namespace Wubbix.Ads;

/// <summary>Hears what happens to one ad of the direct network.</summary>
public interface IDirectAdListener
{
    void OnLoaded();

    /// <summary>It couldn't be loaded, or not be shown.</summary>
    void OnFailed(string error);

    void OnClosed();
    void OnRewarded();

    /// <param name="micros">Millionths of the currency's unit.</param>
    void OnPaid(string currency, long micros);
}
