namespace Engine;

/// <summary>All that is heard: the library of clips, the mixer and where it plays, and the microphone.</summary>
public sealed class Sounds : IDisposable
{
    private readonly IAudioOutput output;

    public Sounds(SoundLibrary library, Func<Mixer, IAudioOutput> openOutput, IMicrophone microphone)
    {
        Library = library;
        output = openOutput(Mixer);
        Microphone = microphone;
    }

    /// <summary>Plays on the sound card and makes every sound ahead of time.</summary>
    public static Sounds Heard(SoundLibrary library)
    {
        library.PrepareAll();
        return new Sounds(library, SoundCard.Open, new Microphone());
    }

    /// <summary>Makes no sound, but lets all of them take their time.</summary>
    public static Sounds Unheard(SoundLibrary library) => new(library, mixer => new SilentOutput(mixer), new TestMicrophone());

    public SoundLibrary Library { get; }
    public Mixer Mixer { get; } = new();
    public IMicrophone Microphone { get; }

    /// <summary>Everything but music and the player's own voice.</summary>
    public AudioBus Effects { get; } = new();

    /// <summary>The clock by which sources start together, in seconds.</summary>
    public double Time => Mixer.Time;

    public bool IsPaused
    {
        get => Mixer.IsPaused;
        set => Mixer.IsPaused = value;
    }

    public SoundClip? Clip(string name) => Library.Effect(name);

    /// <param name="bus">a level to share with others; <see cref="Effects"/> for whatever the effects switch turns off</param>
    public AudioSource NewSource(AudioBus? bus = null) => new(Mixer, bus);

    internal void Step(double seconds) => output.Step(seconds);

    public void Dispose()
    {
        output.Dispose();
        Microphone.Dispose();
    }
}
