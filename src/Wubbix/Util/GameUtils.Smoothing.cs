namespace Wubbix.Util;

/// <summary>Smooth steps, and blends per frame that run equally fast at every frame rate.</summary>
public static partial class GameUtils
{
    /// <summary>The frame rate for which blend rates per frame are tuned.</summary>
    public static float ReferenceFPS
    {
        get => Stage.Current.One<FrameReference>().Rate;
        set => Stage.Current.One<FrameReference>().Rate = value;
    }

    /// <summary>An S-curve from 0 to 1, as steep as <paramref name="steepness"/> says, with its middle at <paramref name="centre"/>.</summary>
    public static float EaseSigmoid(float t, float steepness, float centre)
    {
        float start = Logistic(0), end = Logistic(1);
        return (Logistic(t) - start) / (end - start);

        float Logistic(float x) => 1 / (1 + MathF.Exp(-steepness * (x - centre)));
    }

    /// <summary>The share to blend in this frame, for a rate that was tuned per frame of the reference rate.</summary>
    public static float LerpTimeFactor(float rate, float referenceFrameRate = -1, float frameTime = -1) =>
        rate is 0 or 1 ? rate : 1 - MathF.Pow(1 - rate, ReferenceFrames(referenceFrameRate, frameTime));

    /// <summary>The remainder, never negative for a positive <paramref name="m"/>.</summary>
    public static float Mod(float x, float m) => (x % m + m) % m;

    private static float ReferenceFrames(float frameRate, float frameTime) =>
        (frameRate < 0 ? ReferenceFPS : frameRate) * (frameTime < 0 ? Stage.Current.Clock.Delta : frameTime);

    private sealed class FrameReference
    {
        public float Rate = 60;
    }
}
