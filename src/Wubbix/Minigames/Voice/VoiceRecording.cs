namespace Wubbix.Minigames;

/// <summary>Listens to a microphone's looping clip, finds where somebody speaks, and cuts that out.</summary>
public sealed class VoiceRecording(SoundClip clip)
{
    public enum Event
    {
        None,

        /// <summary>Another moment, which has changed nothing.</summary>
        Heard,

        Began,
        Ended,
    }

    public const int SAMPLE_RATE = 44100, SAMPLE_SIZE = 1024;

    /// <summary>Seconds: of the looping clip, of silence that ends a recording, and of what was said before it was noticed.</summary>
    public const int MAX_RECORDING_DURATION = 8;
    private const float SILENCE_DURATION_FOR_STOPPING = 1.5f, LongestRecording = 7, Before = .5f;

    /// <summary>Seconds in which the noise of the room is measured.</summary>
    private const float Deaf = .2f;

    private const float RecordStartAverageFactor = .5f, RecordStartThresholdFactor = 2.5f, RecordStartMinThreshold = .01f, RecordStartMaxThreshold = .3f;

    /// <summary>Samples that are faded at both ends, so that nothing clicks.</summary>
    private const int Fade = 4410;

    private readonly float[] window = new float[SAMPLE_SIZE];
    private float min = 1;
    private int start, lastLoud, last;

    public bool IsRecording { get; private set; }

    /// <summary>Of the last moment, 0..1.</summary>
    public float Level { get; private set; }

    // How loud the last moment was, the loudest one, and the room while nobody speaks.
    public float Loudness { get; private set; }
    public float Max { get; private set; }
    public float Average { get; private set; } = .5f;

    /// <summary>Somebody still speaks.</summary>
    public bool IsLoud => Loudness > Math.Clamp(Math.Max(Average * 1.5f, Max * .2f), .002f, .25f);

    /// <param name="position">Where the microphone writes now, in samples.</param>
    /// <param name="seconds">Since it was switched on.</param>
    public Event Listen(int position, float seconds)
    {
        if (Distance(last, position) < SAMPLE_SIZE) return Event.None;
        clip.Read(last, window);
        last = position;
        Loudness = Mean(window);
        if (Loudness > 0) min = Math.Min(min, Loudness);
        Max = Math.Max(Max, Loudness);
        Level = Share(Loudness);
        if (seconds < Deaf) return Event.None;
        return IsRecording ? GoOn(position) : Wait(position);
    }

    /// <summary>What was said, from a little before it became loud.</summary>
    public float[] Cut()
    {
        var samples = new float[Distance(start, last)];
        clip.Read(start, samples);
        if (samples.Length <= 2 * Fade) return samples;
        for (int i = 0; i < Fade; i++)
        {
            samples[i] *= (float)i / Fade;
            samples[^(i + 1)] *= (float)i / Fade;
        }
        return samples;
    }

    /// <summary>How loud a window of samples is beside all that was heard, 0..1.</summary>
    public float LevelOf(ReadOnlySpan<float> samples) => Share(Mean(samples));

    private Event Wait(int position)
    {
        float threshold = Math.Clamp(Average * RecordStartThresholdFactor, RecordStartMinThreshold, RecordStartMaxThreshold);
        if (Loudness <= threshold)
        {
            Average += (Loudness - Average) * RecordStartAverageFactor;
            return Event.Heard;
        }
        Log.Message($"# Starting recording! {Figures}, startThreshold: {threshold:F4}");
        IsRecording = true;
        start = Wrap(position - (int)(Before * SAMPLE_RATE));
        lastLoud = position;
        return Event.Began;
    }

    private Event GoOn(int position)
    {
        if (IsLoud) lastLoud = position;
        float duration = Seconds(start, position);
        if (duration <= LongestRecording && Seconds(lastLoud, position) <= SILENCE_DURATION_FOR_STOPPING) return Event.Heard;
        IsRecording = false;
        Log.Message($"# Stopped recording! {Figures}, recordingDuration: {duration:F4}");
        // The pet's mouth then stays shut.
        if (Max <= min) Log.Warning($"_maxAmplitude <= _minAmplitude == {min}");
        return Event.Ended;
    }

    private string Figures => $"_minAmplitude: {min:F4}, _maxAmplitude: {Max:F4}, _averageAmplitude: {Average:F4}, currentAmplitude: {Loudness:F4}";

    private float Share(float loudness) => Max > min ? Math.Clamp((loudness - min) * 1.2f / (Max - min), 0, 1) : 0;

    private static float Mean(ReadOnlySpan<float> samples)
    {
        float sum = 0;
        foreach (float sample in samples) sum += Math.Abs(sample);
        return sum / samples.Length;
    }

    private float Seconds(int from, int to) => (float)Distance(from, to) / SAMPLE_RATE;

    private int Distance(int from, int to) => Wrap(to - from);

    private int Wrap(int position) => (position % clip.Frames + clip.Frames) % clip.Frames;
}
