/*
 * Turns a text of letters with times into a voice. The constructor makes each column of Mouth into
 * a course over time; Next then takes one step along all of them per sample, and sends a filtered
 * saw and random breath through three moving band filters each. Since walks and filters keep their
 * state, an instance serves one stroke, from its start.
 */
using System.Globalization;

namespace Engine;

/// <summary>A small creature that speaks no language: a hum and some breath, shaped by the three resonances of its mouth.</summary>
internal sealed class Throat : ITone
{
    // Resonances in hertz, loudness of the hum, loudness of the breath.
    private static readonly Dictionary<char, double[]> Mouth = new()
    {
        ['a'] = [1050, 1600, 3300, 1.0, 0.05],
        ['e'] = [720, 2500, 3500, 1.0, 0.05],
        ['i'] = [420, 3000, 3700, 1.0, 0.05],
        ['o'] = [640, 1080, 3100, 1.0, 0.05],
        ['u'] = [440, 900, 2900, 0.9, 0.04],
        ['w'] = [350, 720, 2700, 0.5, 0.02],
        ['y'] = [330, 2900, 3700, 0.6, 0.03],
        ['l'] = [400, 1400, 3000, 0.6, 0.02],
        ['m'] = [300, 1000, 2500, 0.4, 0.00],
        ['n'] = [320, 1700, 2700, 0.4, 0.00],
        ['r'] = [550, 1300, 1900, 0.7, 0.10],
        ['h'] = [900, 1700, 3200, 0.0, 0.60],
        ['f'] = [1500, 3000, 4600, 0.0, 0.30],
        ['s'] = [3200, 4600, 6000, 0.0, 0.50],
        ['b'] = [300, 800, 2400, 0.0, 0.00],
        ['.'] = [600, 1500, 3000, 0.0, 0.00],
    };

    private static readonly double[] Share = [1, -0.65, 0.5]; // changing signs: neighbours would cancel out between their peaks

    private readonly CourseWalk[] resonances;
    private readonly CourseWalk voicing, breathing;
    private readonly SoundFilter[] hum = [new(FilterKind.Band, 6), new(FilterKind.Band, 8), new(FilterKind.Band, 10)];
    private readonly SoundFilter[] air = [new(FilterKind.Band, 3), new(FilterKind.Band, 3), new(FilterKind.Band, 3)];
    private readonly Oscillator cords = new(Wave.Saw), chest = new(Wave.Sine);
    private readonly Random random;
    private double waver, flesh;

    public Throat(string say, Random random)
    {
        this.random = random;
        var letters = say.Split(' ').Select(Letter).ToArray();
        // Picks one column of the table at each letter's time. A letter that isn't in Mouth throws
        // here, before any sample is made.
        CourseWalk Follow(int property) => new Course([.. letters.Select(l => (l.Sample, Mouth[l.Letter][property]))]).Line();
        resonances = [Follow(0), Follow(1), Follow(2)];
        voicing = Follow(3);
        breathing = Follow(4);
    }

    public double Next(double hertz)
    {
        // Drifts towards a new random value from -1 to 1 by 0.06 % per sample, so it changes
        // slowly and stays within that range; the pitch bends by less than half of it.
        waver += 0.0006 * (2 * random.NextDouble() - 1 - waver); // no living voice holds a pitch quite still
        hertz *= 1 + 0.5 * waver;
        // The random numbers come from the generator that the whole recipe shares, so drawing more
        // or fewer here changes the layers that follow for the same seed.
        double voice = voicing.Next(), breath = breathing.Next() * (2 * random.NextDouble() - 1);
        flesh += 0.15 * (cords.Next(hertz) - flesh); // soft lips take the buzz away
        double sum = 0.12 * voice * chest.Next(hertz);
        for (int k = 0; k < resonances.Length; k++)
        {
            double resonance = resonances[k].Next();
            // Higher resonances are made stronger: 500 Hz counts once, 2000 Hz twice, before the
            // share.
            double strength = Math.Sqrt(resonance / 500) * Share[k];
            sum += strength * (hum[k].Next(2 * voice * flesh, resonance) + 2 * air[k].Next(breath, resonance));
        }
        return sum;
    }

    /// <summary>
    /// "a@60" gives 'a' and 2880 samples, skipping the letter and the sign after it; a bare "a"
    /// gets 0.
    /// </summary>
    private static (char Letter, int Sample) Letter(string text) =>
        (text[0], text.Length > 1 ? Synth.Samples(double.Parse(text.AsSpan(2), CultureInfo.InvariantCulture)) : 0);
}
