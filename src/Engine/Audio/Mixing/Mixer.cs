using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Adds up all voices. One thread at a time asks for the next samples: that of the sound card, or the frame loop when
/// there is none. Voices are handed over through a queue, so neither ever waits for the other.
/// </summary>
public sealed class Mixer
{
    /// <summary>Frames that are mixed at once: 5 ms, over which every change of volume is spread.</summary>
    internal const int Block = Synth.Rate / 200;

    private readonly ConcurrentQueue<Voice> arriving = new();
    private readonly List<Voice> voices = new(128);
    private readonly Limiter limiter = new();
    private readonly float[] block = new float[2 * Block];
    private int used = 2 * Block;
    private double unheard;
    private bool isStanding;
    private long now;

    /// <summary>Seconds mixed so far: the clock by which sources start together.</summary>
    public double Time => (double)Volatile.Read(ref now) / Synth.Rate;

    /// <summary>While true, every voice stands still.</summary>
    public volatile bool IsPaused;

    /// <summary>Where nobody listens, no samples need to be made.</summary>
    public bool IsHeard { get; internal set; } = true;

    internal void Add(Voice voice) => arriving.Enqueue(voice);

    /// <summary>Fills the samples with the next sound, left and right in turns.</summary>
    public void Mix(Span<float> samples)
    {
        while (!samples.IsEmpty)
        {
            if (used == block.Length) MixBlock();
            int count = Math.Min(samples.Length, block.Length - used);
            block.AsSpan(used, count).CopyTo(samples);
            used += count;
            samples = samples[count..];
        }
    }

    /// <summary>Lets time pass without making a sound.</summary>
    public void Skip(double seconds)
    {
        if (IsPaused) return;
        for (unheard += seconds * Synth.Rate; unheard >= Block; unheard -= Block)
            PlayBlock([]);
    }

    private void MixBlock()
    {
        used = 0;
        Array.Clear(block);
        bool mustStand = IsPaused;
        if (!mustStand || !isStanding) PlayBlock(block);
        if (mustStand != isStanding) Fade(block, isOut: mustStand);
        isStanding = mustStand;
        limiter.Apply(block);
    }

    private static void Fade(Span<float> block, bool isOut)
    {
        for (int i = 0; i < block.Length; i++)
            block[i] *= (float)(isOut ? block.Length - i : i) / block.Length;
    }

    private void PlayBlock(Span<float> target)
    {
        while (arriving.TryDequeue(out Voice? voice)) voices.Add(voice);
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].Play(target, now);
            if (!voices[i].IsOver) continue;
            voices[i] = voices[^1];
            voices.RemoveAt(voices.Count - 1);
        }
        Volatile.Write(ref now, now + Block);
    }
}
