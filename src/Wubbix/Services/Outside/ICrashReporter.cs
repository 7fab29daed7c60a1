namespace Wubbix.Services;

/// <summary>The service that tells the makers what went wrong, and what happened before.</summary>
public interface ICrashReporter
{
    void Log(string breadcrumb);
    void LogException(Exception exception);
}
