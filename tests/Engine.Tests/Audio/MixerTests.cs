/*
 * Drives a `Mixer` by hand and judges it by the samples it returns and the state of its sources.
 * No sound device or clock takes part: time moves on just when a test calls `Mix` or `Skip`, so
 * each place in a sound can be predicted. `Source` ties a clip to the test's own mixer, `Steady`
 * gives a constant level on which a click or an offset stands out, and `Tone` gives a sine for the
 * tests of loudness and allocation.
 */
namespace Engine.Tests;

public class MixerTests
{
    private const int Rate = Synth.Rate;
    private readonly Mixer mixer = new();

    [Fact]
    public void SourcesPlannedForOneMomentStartOnTheSameSample()
    {
        SoundClip up = Steady(0.25f), down = Steady(-0.25f);
        AudioSource first = Source(up), second = Source(down);
        double start = mixer.Time + 0.25;
        first.PlayAt(start);
        Mix(0.1);
        // Planned .1 s later than the first but for the same moment, which falls inside the next
        // block, .15 s after its beginning.
        second.PlayAt(start);

        Assert.All(Mix(0.3), sample => Assert.Equal(0, sample)); // they cancel out only when exactly together
        // Silence alone would also come from sources that never started.
        Assert.True(first.IsPlaying && second.IsPlaying);
        first.Stop();
        // Time for the first source to fade out, so that the second is heard alone.
        Mix(0.005);
        Assert.Equal(-0.25, Mix(0.01)[0], 0.001);
    }

    [Fact]
    public void AStoppedSoundFadesInsteadOfBreakingOff()
    {
        AudioSource source = Source(Steady(0.5f));
        source.Play();
        Mix(0.1);
        source.Stop();

        float[] end = Mix(0.02);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, end[^1]);
        // Starting from .5, the level of the last block, also catches a jump between the two
        // blocks.
        Assert.True(LargestStep(0.5f, end) < 0.01);
    }

    [Theory]
    [InlineData(1, 0.5)]
    [InlineData(2, 1.0)]
    [InlineData(0.2, 0.1)]
    public void PitchMovesThePlacePausingKeepsIt(float pitch, double place)
    {
        // Two seconds are enough for the fastest case, which gets to 1.2 s: .6 s of playing at
        // pitch 2.
        AudioSource source = Source(Steady(0.1f, seconds: 2));
        source.Pitch = pitch;
        source.Play();
        Mix(0.5);
        source.Pause();
        Mix(0.5);
        Assert.Equal(place, source.Time, 0.001);

        source.Play();
        Mix(0.1);
        Assert.Equal(place + 0.1 * pitch, source.Time, 0.001);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ClipsEndOrGoRoundWhetherSomeoneListensOrNot(bool isHeard)
    {
        AudioSource once = Source(Steady(0.1f, seconds: 1)), round = Source(Steady(0.1f, seconds: 1));
        round.Loop = true;
        once.Play();
        round.Play();
        if (isHeard) Mix(1.25);
        else mixer.Skip(1.25);

        // After 1.25 s the clip of one second is over and back at 0, while the looping one is .25
        // s into its second round.
        Assert.False(once.IsPlaying);
        Assert.Equal(0, once.Time);
        Assert.True(round.IsPlaying);
        Assert.Equal(0.25, round.Time, 0.001);
    }

    [Fact]
    public void ManyLoudSoundsNeverCrackle()
    {
        for (int i = 0; i < 32; i++) Source(Tone(440 + i)).Play();

        // 32 tones of .5 could add up to 16. The first block is checked by itself because the
        // mixer must hold back the sudden start too.
        Assert.True(Mix(0.1).Max(Math.Abs) < 0.85);
        float[] mix = Mix(1);
        Assert.True(mix.Max(Math.Abs) < 0.85);
        Assert.True(LargestStep(mix[0], mix) < 0.15);
    }

    [Fact]
    public void MixingAllocatesNothing()
    {
        for (int i = 0; i < 32; i++) Source(Tone(440 + i)).Play();
        var samples = new float[Rate / 10];
        // This first call isn't measured, so what the mixer sets up once doesn't count.
        mixer.Mix(samples);

        Assert.Equal(0, Memory.AllocatedBy(() => mixer.Mix(samples)));
    }

    private AudioSource Source(SoundClip clip) => new(mixer) { Clip = clip };

    private static SoundClip Steady(float level, double seconds = 10) =>
        new("steady", Enumerable.Repeat(level, (int)(seconds * Rate)).ToArray(), channels: 1, Rate);

    private static SoundClip Tone(double hertz) =>
        new("tone", Enumerable.Range(0, 10 * Rate).Select(i => (float)(0.5 * Math.Sin(Math.Tau * hertz * i / Rate))).ToArray(), channels: 1, Rate);

    private float[] Mix(double seconds)
    {
        // Frames are rounded before doubling, so the length is even and left and right stay in
        // pairs.
        var samples = new float[2 * (int)Math.Round(seconds * Rate)];
        mixer.Mix(samples);
        return samples;
    }

    /// <summary>
    /// Looks at the left channel, every second sample. `before` is the left sample that came ahead
    /// of the block; `samples` must not be empty.
    /// </summary>
    private static float LargestStep(float before, float[] samples)
    {
        float largest = Math.Abs(samples[0] - before);
        for (int i = 2; i < samples.Length; i += 2) largest = Math.Max(largest, Math.Abs(samples[i] - samples[i - 2]));
        return largest;
    }
}
