/*
 * Ranks log lines by severity, numbered upward from Message, which is 0.
 */
namespace Engine;

public enum LogLevel
{
    Message,
    Warning,
    Error,
}
