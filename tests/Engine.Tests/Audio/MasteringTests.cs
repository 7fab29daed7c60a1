/*
 * Measures one second of a sine as mono and again with each sample doubled into interleaved
 * stereo; both loudness values must agree within .01.
 */
namespace Engine.Tests;

public class MasteringTests
{
    /// <summary>Both loudspeakers play a single channel.</summary>
    [Fact]
    public void ASoundIsAsLoudInOneChannelAsTheSameInTwo()
    {
        float[] tone = [.. Enumerable.Range(0, Synth.Rate).Select(static i => .1f * MathF.Sin(i * .1f))];
        float[] both = [.. tone.SelectMany(static sample => new[] { sample, sample })];
        Assert.Equal(Mastering.Loudness(both, channels: 2), Mastering.Loudness(tone), .01);
    }
}
