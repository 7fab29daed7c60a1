namespace Engine;

/// <summary>After their life in the open, particles fly to a target in an arc, one after the other.</summary>
/// <param name="Seconds">How long each flies.</param>
/// <param name="Apart">Seconds between two departures.</param>
/// <param name="Arc">How far the way bends out, as a part of its length.</param>
public sealed record ParticleFlight(float Seconds = .45f, float Apart = .04f, float Arc = .25f);
