/*
 * Makes one sample per call by moving a phase on by hertz / Synth.Rate, so the pitch may change at
 * each sample without a break in the wave. Corner smooths the jumps of saw and square; only the
 * sine uses Bend, whose walk moves on one step per sample.
 */
namespace Engine;

internal sealed class Oscillator(Wave wave) : ITone
{
    private double phase, bendPhase;

    /// <summary>How far a second sine bends the first.</summary>
    public CourseWalk? Bend { get; init; }
    public double BendRatio { get; init; }

    public double Next(double hertz)
    {
        double step = hertz / Synth.Rate;
        phase = Wrap(phase + step);
        bendPhase = Wrap(bendPhase + step * BendRatio);
        return wave switch
        {
            Wave.Saw => 1 - 2 * phase + Corner(phase, step),
            Wave.Square => (phase < 0.5 ? 1 : -1) + Corner(phase, step) - Corner(Wrap(phase + 0.5), step),
            Wave.Triangle => phase < 0.25 ? 4 * phase : phase < 0.75 ? 2 - 4 * phase : 4 * phase - 4,
            _ => Math.Sin(Math.Tau * phase + (Bend == null ? 0 : Bend.Next() * Math.Sin(Math.Tau * bendPhase))),
        };
    }

    private static double Wrap(double phase) => phase - Math.Floor(phase);

    /// <summary>Rounds the jump of a saw or square, which would otherwise ring at pitches of its own.</summary>
    private static double Corner(double phase, double step)
    {
        // Just after the jump: at phase 0 this gives -1, which pulls the saw's 1 down to 0.
        if (phase < step)
        {
            double after = phase / step - 1;
            return -after * after;
        }
        // Just before it: near phase 1 this nears 1 and lifts the saw's -1 to 0, so both sides
        // meet.
        if (phase > 1 - step)
        {
            double before = (phase - 1) / step + 1;
            return before * before;
        }
        return 0;
    }
}
