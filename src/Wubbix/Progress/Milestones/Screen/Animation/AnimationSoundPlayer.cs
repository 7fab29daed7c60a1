namespace Wubbix.Progress;

/// <summary>Plays the sounds of one run of an animation, each at most once.</summary>
public sealed class AnimationSoundPlayer(AnimationSoundData[] sounds)
{
    private readonly AudioSource?[] sources = new AudioSource?[sounds.Length];
    private int started;

    /// <param name="normalizedTime">How far the animation has come; sounds are told in the order in which they begin.</param>
    public void Tick(float normalizedTime)
    {
        while (started < sounds.Length && normalizedTime >= sounds[started].NormalizedTime) Start(started++);
        for (int i = 0; i < started; i++)
            if (sounds[i].NormalizedStopTime < 1 && normalizedTime >= sounds[i].NormalizedStopTime) End(i);
    }

    public void Stop()
    {
        for (int i = 0; i < started; i++) End(i);
    }

    private void Start(int i)
    {
        if (sounds[i].Loop) sources[i] = AudioManager.Instance.PlayLoop(sounds[i].SoundName);
        else AudioManager.Instance.Play(sounds[i].SoundName);
    }

    /// <summary>Only repeated sounds are kept; the others run out by themselves.</summary>
    private void End(int i)
    {
        sources[i]?.Stop();
        sources[i] = null;
    }
}
