namespace Wubbix.Ads;

/// <summary>All that those need of the game who only have something to tell.</summary>
public interface IAnalyticsService
{
    void SendAnalyticsEvent(string eventName, Dictionary<string, object>? data = null, bool sendCountEvent = false);

    /// <param name="context">Whoever has caught it.</param>
    void LogException(string message, Exception? exception, object? context = null);
}
