namespace Wubbix.App;

/// <summary>For developers: plays a sound as it is written, past all groups and limits.</summary>
public sealed class AudioManagerTester : Component
{
    private AudioSource? source;

    public void Play(ManagedAudioClip clip)
    {
        source ??= Stage.Sounds.NewSource();
        source.Clip = clip.Clip;
        source.Volume = Math.Clamp(clip.Volume, 0, 1);
        source.Pitch = Math.Clamp(clip.Pitch, 0.2f, 4);
        source.Loop = false;
        source.Play();
    }
}
