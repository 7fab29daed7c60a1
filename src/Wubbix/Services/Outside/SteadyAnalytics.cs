/*
 * Wraps another client and runs each call through OutsideCall.Try, which turns an exception into a
 * warning. OutsideServices puts this wrapper around any client assigned to Analytics.
 */
namespace Wubbix.Services;

/// <summary>Keeps the failures of an analytics client away from the game.</summary>
internal sealed class SteadyAnalytics(IAnalyticsClient client) : IAnalyticsClient, IDisposable
{
    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Try(() => client.LogEvent(name, parameters));
    public void SetUserProperty(string name, string value) => Try(() => client.SetUserProperty(name, value));
    public void SetConsent(AnalyticsConsent consent) => Try(() => client.SetConsent(consent));
    public void SetCollectionEnabled(bool isEnabled) => Try(() => client.SetCollectionEnabled(isEnabled));
    /// <summary>
    /// The wrapper is what OutsideServices disposes, so it passes that on to a client that can be
    /// disposed.
    /// </summary>
    public void Dispose() => Try(() => (client as IDisposable)?.Dispose());

    private static void Try(Action call) => OutsideCall.Try("Analytics", call);
}
