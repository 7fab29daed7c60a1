/*
 * Ignores every Play and reports vibration as unsupported; Platform's default.
 */
namespace Engine;

public sealed class NoVibration : IVibration
{
    public bool IsSupported => false;

    public void Play(float strength, float seconds)
    {
    }
}
