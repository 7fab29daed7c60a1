namespace Engine;

/// <summary>Another game keeps its progress there.</summary>
public sealed class FolderInUseException(string message, Exception inner) : IOException(message, inner);
