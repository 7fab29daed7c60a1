/*
 * Clip holds the very array that Write fills, so new samples are in the clip at once, without a
 * copy; after the last one Position returns to 0 and the oldest are overwritten.
 */
namespace Engine;

/// <summary>A clip over which a recording is written round and round.</summary>
internal sealed class LoopRecording
{
    private readonly short[] samples;

    public LoopRecording(int seconds, int rate)
    {
        samples = new short[seconds * rate];
        Clip = new SoundClip("Microphone", samples, channels: 1, rate);
    }

    public SoundClip Clip { get; }
    public int Position { get; private set; }

    public void Write(ReadOnlySpan<short> heard)
    {
        foreach (short sample in heard)
        {
            samples[Position] = sample;
            if (++Position == samples.Length) Position = 0;
        }
    }
}
