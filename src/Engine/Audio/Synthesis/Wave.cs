/*
 * Selects a layer's source of sound; Sine, being zero, is the default.
 */
namespace Engine;

public enum Wave { Sine, Triangle, Saw, Square, Noise, Pluck }
