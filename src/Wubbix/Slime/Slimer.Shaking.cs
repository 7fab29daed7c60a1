using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Shaking the device wakes the slime up: for a while it moves at full speed, whatever its own is.</summary>
public partial class Slimer
{
    private const float LeastShake = 2; // g
    private const float AccelerometerUpdateInterval = 1 / 60f, LowPassKernelWidthInSeconds = 1;

    /// <summary>How the device is held: what changes slowly is no shaking.</summary>
    private Vector3 lowPassValue;

    private void FeelShaking()
    {
        var acceleration = Stage.Platform.Accelerometer.Acceleration;
        lowPassValue = Vector3.Lerp(lowPassValue, acceleration, AccelerometerUpdateInterval / LowPassKernelWidthInSeconds);
        if (Vector3.Distance(acceleration, lowPassValue) < LeastShake) return;
        targetSlimeMoveAudioVol = .4f;
        currentPhysicsSpeed = 1;
    }
}
