/*
 * Vibration as game code sees it; Platform falls back to NoVibration.
 */
namespace Engine;

public interface IVibration
{
    bool IsSupported { get; }

    /// <param name="strength">0..1</param>
    void Play(float strength, float seconds);
}
