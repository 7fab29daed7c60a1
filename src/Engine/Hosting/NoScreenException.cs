/*
 * Tells that SDL's video could not start, so no window can open.
 */
namespace Engine;

public sealed class NoScreenException(string message) : Exception(message);
