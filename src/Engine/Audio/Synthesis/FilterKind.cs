/*
 * Tells a SoundFilter which part of the sound to let through.
 */
namespace Engine;

internal enum FilterKind { Low, High, Band }
