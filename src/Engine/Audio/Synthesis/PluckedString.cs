namespace Engine;

/// <summary>The kink left by the finger runs round a loop as long as the string and grows softer and duller.</summary>
internal sealed class PluckedString(Random random) : ITone
{
    private readonly double[] loop = new double[4096];
    private int time;
    private double last, kink;

    public double Next(double hertz)
    {
        double period = Synth.Rate / hertz - 0.5; // the averaging below takes half a sample
        double value = time < period ? Kink(period) : Return(time - period);
        loop[time++ % loop.Length] = value;
        return 2 * value;
    }

    private double Kink(double period)
    {
        double shape = (time < 0.2 * period ? 0.8 : -0.2) + 0.3 * (random.NextDouble() - 0.5);
        return kink += 0.4 * (shape - kink);
    }

    private double Return(double place)
    {
        int before = (int)place;
        double part = place - before;
        double value = loop[before % loop.Length] * (1 - part) + loop[(before + 1) % loop.Length] * part;
        double softer = 0.498 * (value + last);
        last = value;
        return softer;
    }
}
