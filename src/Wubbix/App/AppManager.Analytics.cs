using Engine;

namespace Wubbix.App;

public sealed partial class AppManager
{
    /// <param name="sendCountEvent">Also sends copies that tell how often it has happened.</param>
    public static void AnalyticsEvent(string name, Dictionary<string, object>? eventData = null, bool sendCountEvent = false) =>
        Log.Message($"{name} {string.Join(", ", eventData ?? [])}");
}
