namespace Engine;

/// <summary>Rounds off what would be too loud, so that nothing ever crackles.</summary>
internal static class SoftCeiling
{
    private const float Knee = 0.6f, Ceiling = 0.84f; // -1.5 dB

    public static float Apply(float sample)
    {
        float above = Math.Abs(sample) - Knee;
        return above <= 0 ? sample : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh(above / (Ceiling - Knee)), sample);
    }
}
