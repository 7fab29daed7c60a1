namespace Wubbix.Ads;

/// <summary>Waits for the ads library, on the main thread.</summary>
public interface IConfiguratorListener
{
    /// <param name="error">The plugin's complaint if it can't start.</param>
    void OnKadsInitialized(bool isInitialized, string? error);
}
