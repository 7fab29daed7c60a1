namespace Engine;

/// <summary>The last touch on every sound: no hum, no hiss, the right loudness, clean ends.</summary>
public static class Mastering
{
    private const double Silence = 0.001;
    private const double LongPiece = 10; // seconds

    /// <param name="loudness">LUFS: of the loudest 0.4 s for an effect, of the whole for music</param>
    public static float[] Finish(float[] samples, double loudness, bool loops, int channels = 1)
    {
        Round(samples, channels, loops);
        for (int pass = 0; pass < 3; pass++) // rounding the peaks costs some loudness, so look again
        {
            float gain = (float)Math.Pow(10, (loudness - Loudness(samples, channels)) / 20);
            for (int i = 0; i < samples.Length; i++)
                samples[i] = SoftCeiling.Apply(samples[i] * gain);
        }
        return loops ? samples : Trim(samples, channels);
    }

    /// <summary>Loudness as the ear weighs it (ITU-R BS.1770): long pieces by the mean of what isn't near silence, short ones by their loudest 0.4 s.</summary>
    public static double Loudness(ReadOnlySpan<float> samples, int channels = 1)
    {
        const int Window = Synth.Rate * 4 / 10, Hop = Window / 4;
        int count = samples.Length / channels;
        int loudspeakers = channels == 1 ? 2 : 1; // that play each channel
        var hops = new double[count / Hop + 4];
        for (int c = 0; c < channels; c++)
        {
            var ear = new Ear();
            for (int i = 0; i < count; i++)
            {
                double heard = ear.Hear(samples[i * channels + c]);
                hops[i / Hop] += heard * heard * loudspeakers / Window;
            }
        }
        double[] windows = [.. Enumerable.Range(0, hops.Length - 3).Select(i => hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3])];
        double nearSilence = 0.1 * windows.Average();
        double loud = count > LongPiece * Synth.Rate ? windows.Where(w => w >= nearSilence).Average() : windows.Max();
        return -0.691 + 10 * Math.Log10(loud + 1e-12);
    }

    /// <summary>Takes away what a small loudspeaker only rattles with and what would sound sharp.</summary>
    private static void Round(float[] samples, int channels, bool loops)
    {
        int count = samples.Length / channels;
        for (int c = 0; c < channels; c++)
        {
            var deep = new SoundFilter(FilterKind.High, 0.7);
            SoundFilter sharp = new(FilterKind.Low, 0.7), sharper = new(FilterKind.Low, 0.7);
            float Next(float sample) => (float)sharper.Next(sharp.Next(deep.Next(sample, 35), 7500), 7500);

            for (int i = loops ? Math.Max(count - Synth.Rate, 0) : count; i < count; i++)
                Next(samples[i * channels + c]); // a loop's filters start as its end leaves them
            for (int i = 0; i < count; i++)
                samples[i * channels + c] = Next(samples[i * channels + c]);
        }
    }

    private static float[] Trim(float[] samples, int channels)
    {
        int end = Array.FindLastIndex(samples, s => Math.Abs(s) > Silence) / channels * channels + channels;
        int fade = Math.Min(end, Synth.Samples(8) * channels);
        for (int i = 0; i < fade; i++)
            samples[end - 1 - i] *= (float)i / fade;
        return samples[..end];
    }

    /// <summary>The two filters that stand for the head and the ear.</summary>
    private struct Ear
    {
        private double head1, head2, bass1, bass2;

        public double Hear(double sample)
        {
            double head = 1.53512485958697 * sample + head1; // the head lifts the treble
            head1 = -2.69169618940638 * sample + 1.69065929318241 * head + head2;
            head2 = 1.19839281085285 * sample - 0.73248077421585 * head;
            double heard = head + bass1; // the ear is deaf to the deepest bass
            bass1 = -2 * head + 1.99004745483398 * heard + bass2;
            bass2 = head - 0.99007225036621 * heard;
            return heard;
        }
    }
}
