using System.Numerics;

namespace Engine;

/// <summary>Feels how the device is moved.</summary>
public interface IAccelerometer
{
    /// <summary>In g.</summary>
    Vector3 Acceleration { get; }
}
