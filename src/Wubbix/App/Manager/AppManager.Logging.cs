using Wubbix.Services;

namespace Wubbix.App;

/// <summary>What the crash reporter learns. It can't make things worse: its own failures end here.</summary>
public sealed partial class AppManager
{
    /// <summary>Leaves a breadcrumb, to be read beside a later crash.</summary>
    public static void CrashlyticsLog(string msg)
    {
        try { OutsideServices.Current.CrashReporter.Log(msg); }
        catch (Exception e) { Log.Error("Caught Exception in AppManager.CrashlyticsLog: " + e.Message); }
    }

    /// <summary>Reports an error that the game has survived.</summary>
    public static void LogException(string message, Exception? e = null, object? context = null)
    {
        try
        {
            var report = new InvalidOperationException(message, e);
            Log.Exception(report, context is null ? message : $"{context}: {message}");
            OutsideServices.Current.CrashReporter.LogException(report);
        }
        catch (Exception failure)
        {
            Log.Error("Caught Exception in AppManager.LogException: " + failure.Message);
        }
    }
}
