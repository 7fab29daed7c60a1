/*
 * Pairs a line's text with its level, immutable and compared by value.
 */
namespace Engine;

public readonly record struct LogEntry(LogLevel Level, string Text);
