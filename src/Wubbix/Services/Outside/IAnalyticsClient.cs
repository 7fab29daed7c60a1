namespace Wubbix.Services;

/// <summary>The service that gathers what players do.</summary>
public interface IAnalyticsClient
{
    /// <param name="parameters">Texts, whole numbers and floating-point numbers.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);

    void SetUserProperty(string name, string value);
    void SetConsent(AnalyticsConsent consent);
    void SetCollectionEnabled(bool isEnabled);
}
