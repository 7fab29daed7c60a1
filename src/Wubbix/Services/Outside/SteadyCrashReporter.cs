namespace Wubbix.Services;

/// <summary>Keeps the failures of a crash reporter away from the game, which has trouble enough when it calls.</summary>
internal sealed class SteadyCrashReporter(ICrashReporter reporter) : ICrashReporter, IDisposable
{
    public void Log(string breadcrumb) => Try(() => reporter.Log(breadcrumb));
    public void LogException(Exception exception) => Try(() => reporter.LogException(exception));
    public void Dispose() => Try(() => (reporter as IDisposable)?.Dispose());

    private static void Try(Action call) => OutsideCall.Try("The crash reporter", call);
}
