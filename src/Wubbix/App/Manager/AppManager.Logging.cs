using System.Runtime.CompilerServices;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>What the crash reporter learns.</summary>
public sealed partial class AppManager
{
    /// <summary>Leaves a breadcrumb, to be read beside a later crash.</summary>
    public static void CrashlyticsLog(string msg) => OutsideServices.Current.CrashReporter.Log(msg);

    /// <summary>For steps that don't need each other: one that fails is reported, and the next ones still come.</summary>
    public static void Try(Action step, [CallerArgumentExpression(nameof(step))] string what = "")
    {
        try { step(); }
        catch (Exception e) { LogException($"{what} failed; the game goes on without it.", e); }
    }

    /// <summary>Reports an error that the game has survived.</summary>
    public static void LogException(string message, Exception? e = null, object? context = null)
    {
        var report = new InvalidOperationException(message, e);
        Log.Exception(report, context is null ? message : $"{context}: {message}");
        OutsideServices.Current.CrashReporter.LogException(report);
    }
}
