namespace Engine;

/// <summary>A clip on its way through the mixer, from one start to its end. A source that starts again gets a new one.</summary>
internal sealed class Voice(SoundClip clip, AudioBus? bus, double position, long? startAt)
{
    // The source writes these, the mixer reads them.
    public volatile float Volume, Pitch;
    public volatile bool Loops, IsEnding;

    private readonly double ratePerFrame = (double)clip.Rate / Synth.Rate;
    private double position = position;
    private float gain;
    private bool hasBegun;

    /// <summary>In frames of the clip.</summary>
    public double Position => Volatile.Read(ref position);

    public bool IsOver { get; private set; }

    /// <summary>Plays the next block.</summary>
    /// <param name="block">left and right in turns; empty when nobody listens</param>
    /// <param name="now">the mixer's time in frames at the start of the block</param>
    public void Play(Span<float> block, long now)
    {
        int first = startAt is { } start && start > now ? (int)Math.Min(start - now, Mixer.Block) : 0;
        if (clip.HasFailed || (IsEnding && !hasBegun)) IsOver = true;
        if (IsOver || first == Mixer.Block) return;

        if (block.IsEmpty) Pass(Mixer.Block - first);
        else if (clip.Samples is { Length: > 0 } samples) Mix(samples, block, first);
        else if (startAt != null) position += (Mixer.Block - first) * Pitch * ratePerFrame; // joins in step with the others as soon as it can
        else if (clip.IsLoaded) IsOver = true;
        if (IsEnding) IsOver = true;
    }

    /// <summary>Lets the time pass without a sound.</summary>
    private void Pass(int frames)
    {
        hasBegun = true;
        if (clip.Frames == 0 && !clip.TryLoad()) return;
        position += frames * Pitch * ratePerFrame;
        if (position < clip.Frames) return;
        if (Loops && clip.Frames > 0) position %= clip.Frames;
        else IsOver = true;
    }

    private void Mix(short[] samples, Span<float> block, int first)
    {
        float target = IsEnding ? 0 : Volume * (bus?.Gain ?? 1) / 32768;
        if (!hasBegun && position == 0) gain = target; // its own beginning is meant to be heard, any other place fades in
        hasBegun = true;
        float change = (target - gain) / (Mixer.Block - first);

        int channels = clip.Channels, right = channels > 1 ? 1 : 0, length = samples.Length / channels;
        double at = position, step = Pitch * ratePerFrame;
        for (int i = first; i < Mixer.Block; i++)
        {
            if (at >= length)
            {
                if (!Loops)
                {
                    IsOver = true;
                    break;
                }
                at %= length;
            }
            int frame = (int)at, next = frame + 1;
            if (next == length) next = Loops ? 0 : frame;
            float part = (float)(at - frame);
            int here = frame * channels, there = next * channels;
            gain += change;
            block[2 * i] += gain * (samples[here] + part * (samples[there] - samples[here]));
            block[2 * i + 1] += gain * (samples[here + right] + part * (samples[there + right] - samples[here + right]));
            at += step;
        }
        gain = target;
        Volatile.Write(ref position, at);
    }
}
