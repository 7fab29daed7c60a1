using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One flying bit, in the units of its emitter's node.</summary>
internal struct Particle
{
    public Vector2 Place, Speed, FlightStart;
    public float Age, Life, Size, Turn, Spin, Sway, SwayRate, SwayStart;
    public SKColor Colour;
}
