namespace Engine;

/// <summary>A piece of sound to be played by a source. The samples of a rendered one may still be on their way.</summary>
public sealed class SoundClip
{
    private readonly Lock loading = new();
    private readonly Func<short[]>? make;
    private readonly int plannedFrames;
    private volatile short[]? samples;
    private bool isRequested, isInLine;

    /// <param name="plannedFrames">the length, where it is known before the samples are; otherwise 0</param>
    internal SoundClip(string name, int channels, int plannedFrames, Func<short[]> make)
    {
        Name = name;
        Channels = channels;
        Rate = Synth.Rate;
        this.plannedFrames = plannedFrames;
        this.make = make;
    }

    /// <summary>A clip of given samples from -1 to 1; those of several channels take turns.</summary>
    public SoundClip(string name, ReadOnlySpan<float> samples, int channels, int rate)
        : this(name, ToShorts(samples), channels, rate) { }

    internal SoundClip(string name, short[] samples, int channels, int rate)
    {
        Name = name;
        Channels = channels;
        Rate = rate;
        this.samples = samples;
    }

    public string Name { get; }
    public int Channels { get; }

    /// <summary>Samples a second in each channel.</summary>
    public int Rate { get; }

    public bool IsLoaded => samples != null;

    /// <summary>The samples couldn't be made and never will be; the log says why.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Samples in each channel; 0 while not known.</summary>
    public int Frames => samples is { } known ? known.Length / Channels : plannedFrames;
    public double Seconds => (double)Frames / Rate;

    internal short[]? Samples => samples;

    /// <summary>Has the samples made beside the frames at once, whatever else is still waiting to be made.</summary>
    public void Request()
    {
        if (isRequested || IsLoaded) return;
        isRequested = true;
        Task.Run(Load);
    }

    /// <summary>Has the samples made when the work before them is done. Whoever plays the clip earlier waits for them.</summary>
    internal void Queue(BackgroundWork work)
    {
        isInLine = true;
        work.Add(Load);
    }

    /// <summary>Makes the samples now, unless that is somebody else's work.</summary>
    /// <returns>Whether they are there.</returns>
    internal bool TryLoad()
    {
        if (!isInLine) Load();
        return IsLoaded;
    }

    /// <summary>Makes the samples now, if that hasn't happened yet; this may take a while.</summary>
    public void Load()
    {
        lock (loading) samples ??= Make();
    }

    /// <summary>Has the samples made only for the folder that keeps them.</summary>
    internal void MakeAhead()
    {
        lock (loading)
            if (!IsLoaded) Make();
    }

    /// <summary>Copies samples from a frame on, going round at the end of the clip.</summary>
    public void Read(int frame, Span<float> target)
    {
        if (samples is not { Length: > 0 } source)
        {
            target.Clear();
            return;
        }
        int at = frame * Channels % source.Length;
        for (int i = 0; i < target.Length; i++)
        {
            target[i] = source[at] / 32768f;
            if (++at == source.Length) at = 0;
        }
    }

    private short[]? Make()
    {
        if (HasFailed) return null;
        try
        {
            return make!();
        }
        catch (Exception e)
        {
            HasFailed = true;
            Log.Exception(e, $"The sound {Name} stays silent; mend its recipe.");
            return null;
        }
    }

    internal static short[] ToShorts(ReadOnlySpan<float> samples)
    {
        var shorts = new short[samples.Length];
        for (int i = 0; i < samples.Length; i++)
            shorts[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * 32767);
        return shorts;
    }
}
