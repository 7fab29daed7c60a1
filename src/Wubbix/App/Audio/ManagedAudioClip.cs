namespace Wubbix.App;

/// <summary>A sound of the catalogue.</summary>
public sealed class ManagedAudioClip
{
    public required string Name { get; init; }
    public SoundClip? Clip { get; init; }
    public float Volume { get; init; } = 1;
    public float Pitch { get; init; } = 1;

    /// <summary>How many may play at once; below 0 any number.</summary>
    public int Limit { get; init; } = -1;

    /// <summary>The sound of which this is a variant, picked at random.</summary>
    public string OptionFor { get; init; } = "";

    public string GroupId { get; internal set; } = "";

    /// <summary>Empty, or the sound itself followed by its variants.</summary>
    public List<ManagedAudioClip> Options { get; } = [];

    /// <summary>Whether the source plays this sound or one of its variants.</summary>
    public bool IsPlayedBy(AudioSource source)
    {
        if (!source.IsPlaying) return false;
        if (source.Clip == Clip) return true;
        foreach (var option in Options)
            if (source.Clip == option.Clip) return true;
        return false;
    }
}
