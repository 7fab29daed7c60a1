/*
 * Splits a sound around a cutoff, one sample per call. The state in first and second carries over
 * from call to call, so each stream of samples needs its own instance.
 */
namespace Engine;

/// <summary>A two-pole filter that stays calm while its cutoff moves.</summary>
internal sealed class SoundFilter(FilterKind kind, double peak)
{
    private readonly double damping = 1 / peak;
    private double first, second, bend, share;
    private int time;

    public double Next(double sample, double cutoff)
    {
        if (time++ % 16 == 0) // often enough for any sweep
        {
            // The tangent would run to infinity at half the rate, 24000 Hz, hence the cap.
            bend = Math.Tan(Math.PI * Math.Min(cutoff, 20000) / Synth.Rate);
            share = 1 / (1 + bend * (bend + damping));
        }
        double band = share * (first + bend * (sample - second));
        double low = second + bend * band;
        first = 2 * band - first;
        second = 2 * low - second;
        // Times damping, the band passes its middle at strength 1 whatever the peak; low and high
        // reach peak at the cutoff.
        return kind switch
        {
            FilterKind.Low => low,
            FilterKind.High => sample - damping * band - low,
            _ => damping * band,
        };
    }
}
