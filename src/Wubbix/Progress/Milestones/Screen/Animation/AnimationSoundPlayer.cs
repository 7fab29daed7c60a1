namespace Wubbix.Progress;

/// <summary>Plays the sounds of one run of an animation, each at most once.</summary>
public sealed class AnimationSoundPlayer(AnimationSoundData[] sounds)
{
    private readonly AudioSource?[] sources = new AudioSource?[sounds.Length];
    private readonly bool[] started = new bool[sounds.Length];

    /// <param name="normalizedTime">How far the animation has come.</param>
    public void Tick(float normalizedTime)
    {
        for (int i = 0; i < sounds.Length; i++)
        {
            if (!started[i] && normalizedTime >= sounds[i].NormalizedTime) Start(i);
            if (sounds[i].NormalizedStopTime < 1 && normalizedTime >= sounds[i].NormalizedStopTime) End(i);
        }
    }

    public void Stop()
    {
        for (int i = 0; i < sounds.Length; i++) End(i);
    }

    private void Start(int i)
    {
        started[i] = true;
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
