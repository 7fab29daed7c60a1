namespace Wubbix.Ads;

/// <summary>The library's own log: what goes wrong is always written, all else only for those who test the ads.</summary>
public sealed class KUAdsDebug
{
#if DEBUG
    public bool IsLoggingEnabled { get; set; } = true;
#else
    public bool IsLoggingEnabled { get; set; }
#endif

    public void Log(string text)
    {
        if (IsLoggingEnabled) Engine.Log.Message(text);
    }

    public static void LogError(string text) => Engine.Log.Error(text);
}
