namespace Wubbix.Slime;

/// <summary>A sound that is a little different each time a finger causes it.</summary>
internal sealed class TouchSound(AudioSource source)
{
    private const float LowestPitch = .3f;
    private const float HighestPitch = 3;

    private float volume = source.Volume;
    private float pitch = source.Pitch;
    private bool isVaried;

    public AudioSource Source => source;

    /// <summary>Takes the source's present volume and pitch as its plain ones.</summary>
    public void Remember() => (volume, pitch) = (source.Volume, source.Pitch);

    /// <summary>Not while it still sounds.</summary>
    public void Play(Random random)
    {
        if (source.IsPlaying) return;
        isVaried = true;
        source.Volume = volume * (.8f + .4f * random.NextSingle());
        source.Pitch = Math.Clamp(pitch * (.85f + .3f * random.NextSingle()), LowestPitch, HighestPitch);
        source.Play();
    }

    public void ResetWhenOver()
    {
        if (isVaried && !source.IsPlaying) Reset();
    }

    public void Reset()
    {
        source.Stop();
        isVaried = false;
        source.Volume = volume;
        source.Pitch = Math.Clamp(pitch, LowestPitch, HighestPitch);
    }
}
