namespace Engine;

/// <summary>Turns the whole mix down for a moment when many sounds together get too loud.</summary>
internal sealed class Limiter
{
    private const float Loudest = 0.7f;
    private const float Recovery = 0.03f; // of what is missing, each block: back after about 0.3 s

    private float gain = 1;

    public void Apply(Span<float> block)
    {
        float peak = 0;
        foreach (float sample in block)
            peak = Math.Max(peak, Math.Abs(sample));
        float target = Math.Min(peak > Loudest ? Loudest / peak : 1, gain + Recovery * (1 - gain));
        float change = (target - gain) / block.Length;
        for (int i = 0; i < block.Length; i++)
        {
            gain += change;
            block[i] = SoftCeiling.Apply(block[i] * gain);
        }
        gain = target;
    }
}
