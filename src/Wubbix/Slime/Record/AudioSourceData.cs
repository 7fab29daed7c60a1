/*
 * Keeps a sound as clip name, pitch and volume: one constructor reads them from a live source, and
 * Apply sets them on a source again, looking up the clip by name in the current stage.
 */
namespace Wubbix.Slime;

/// <summary>A sound with its pitch and volume.</summary>
public sealed class AudioSourceData(string clipName, float pitch, float volume)
{
    public string? ClipName = clipName;
    public float Pitch = pitch;
    public float Volume = volume;
    public byte[]? Version = SlimeStorage.CurrentVersion;

    public AudioSourceData() : this("", pitch: 1, volume: 1) { }
    public AudioSourceData(AudioSource source) : this(source.Clip?.Name ?? "", source.Pitch, source.Volume) { }

    public void Apply(AudioSource source)
    {
        // With an empty name or an unknown clip the source ends up without one, unless the lookup
        // throws because missing elements are forbidden.
        source.Clip = LoadClip();
        GameUtils.SetAudioPitch(source, Pitch);
        source.Volume = Math.Clamp(Volume, 0, 1);
    }

    private SoundClip? LoadClip()
    {
        if (string.IsNullOrEmpty(ClipName)) return null;
        var clip = Stage.Current.Sounds.Clip(ClipName);
        if (clip is null) MissingSlimeElementException.ThrowIfEnabled($"Missing {nameof(SoundClip)}: {ClipName}");
        return clip;
    }
}
