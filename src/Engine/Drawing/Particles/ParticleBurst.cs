namespace Engine;

/// <param name="At">Seconds after the start.</param>
/// <param name="Cycles">How often it comes, every <paramref name="Interval"/> seconds.</param>
public sealed record ParticleBurst(Between Count, float At = 0, int Cycles = 1, float Interval = .1f);
