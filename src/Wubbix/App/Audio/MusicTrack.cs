namespace Wubbix.App;

/// <summary>A piece of music with the source that plays it.</summary>
public sealed class MusicTrack(string id, SoundClip clip, AudioSource audioSource)
{
    public string Id { get; } = id;
    public SoundClip Clip { get; } = clip;
    public AudioSource AudioSource { get; } = audioSource;

    /// <summary>The track's own factor.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Where the running cross-fade found it.</summary>
    public float StartVolume { get; set; }

    public void PlayFrom(double seconds)
    {
        AudioSource.Stop();
        AudioSource.Time = seconds;
        AudioSource.Play();
    }
}
