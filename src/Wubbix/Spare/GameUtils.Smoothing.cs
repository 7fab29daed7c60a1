namespace Wubbix.Util;

public static partial class GameUtils
{
    public static float EasePower(float t, float power)
    {
        float rise = MathF.Pow(Math.Clamp(t, 0, 1), power);
        return rise / (MathF.Pow(1 - t, power) + rise);
    }

    /// <summary>How many frames of the reference rate this frame lasts, within bounds.</summary>
    public static float ScaleTimeFactor(float min, float max, float referenceFrameRate = -1, float frameTime = -1) =>
        Math.Clamp(ReferenceFrames(referenceFrameRate, frameTime), min, max);
}
