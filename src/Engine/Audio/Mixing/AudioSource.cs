namespace Engine;

/// <summary>Plays one clip at a time.</summary>
public sealed class AudioSource(Mixer mixer, AudioBus? bus = null)
{
    private Voice? voice;
    private double parked; // frames of the clip at which it starts or goes on
    private float volume = 1, pitch = 1;
    private bool loops;

    /// <summary>What the next start plays.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            Stop();
            field = value;
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null) voice.Volume = value;
        }
    }

    /// <summary>1 as recorded, 2 an octave higher and twice as fast.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = Math.Max(value, 0); // nothing plays backwards
            if (voice != null) voice.Pitch = pitch;
        }
    }

    public bool Loop
    {
        get => loops;
        set
        {
            loops = value;
            if (voice != null) voice.Loops = value;
        }
    }

    /// <summary>True from the start to the end, also while a planned start lies ahead.</summary>
    public bool IsPlaying => voice is { IsOver: false };

    /// <summary>Seconds into the clip.</summary>
    public double Time
    {
        get => Clip is { } clip ? Place / clip.Rate : 0;
        set
        {
            double place = Math.Max(value, 0) * (Clip?.Rate ?? 0);
            if (IsPlaying) Begin(place);
            else parked = place;
        }
    }

    private double Place => voice == null ? parked : voice.IsOver ? 0 : voice.Position;

    /// <summary>Starts where <see cref="Time"/> stands; while playing, from the beginning.</summary>
    public void Play() => Begin(IsPlaying ? 0 : Place);

    /// <summary>Starts at a time of the mixer, exactly together with all others planned for it.</summary>
    public void PlayAt(double mixerTime) => Begin(IsPlaying ? 0 : Place, (long)(mixerTime * Synth.Rate));

    public void Stop() => Park(0);

    /// <summary>Stops so that the next start goes on from here.</summary>
    public void Pause() => Park(Place);

    private void Begin(double place, long? startAt = null)
    {
        Park(0);
        if (Clip == null) return;
        if (mixer.IsHeard) Clip.Request();
        voice = new Voice(Clip, bus, place, startAt) { Volume = volume, Pitch = pitch, Loops = loops };
        mixer.Add(voice);
    }

    private void Park(double place)
    {
        parked = place;
        if (voice == null) return;
        voice.IsEnding = true;
        voice = null;
    }
}
