/*
 * Plays sounds on a fixed pool of sources. OnCreate registers the manager, fills the pool, indexes
 * the catalogue and only then sets isReady, without which Play throws. Play looks up the name and
 * either queues a delayed sound or picks a variant, stops a unique group, checks the limit and
 * takes an idle source. Update counts the queue down and sends due sounds through Play again.
 */
namespace Wubbix.App;

/// <summary>Plays all short sounds of the game by name.</summary>
public sealed partial class AudioManager : Component, IUpdated
{
    public const int MaxAudioSources = 32;
    public const string SfxVolumeKey = "SFX_VOLUME_KEY";

    private const float LowestPitch = 0.2f, HighestPitch = 4;

    private readonly List<AudioSource> sources = new(MaxAudioSources);
    private readonly List<AudioBus> mixers = [];
    private readonly List<DelayedClip> delayedClips = [];
    private bool isReady;

    public float Volume { get; private set; } = 1;

    /// <summary>Before everything that may make a sound when it is created.</summary>
    public override int CreationOrder => -100;

    public bool IsPlaying => sources.Exists(static source => source.IsPlaying);

    public AudioSource? PlayBtnClick() => Play("BtnClick", 0);
    public AudioSource? PlayElementSelect() => Play("ElemSelect", 0);
    public AudioSource? PlayOnce(string name) => Play(name, 0);

    /// <summary>The sound goes on until the returned source or its group is stopped.</summary>
    public AudioSource? PlayLoop(string name)
    {
        // Play clears Loop on the source it takes, so it has to be set afterwards.
        var source = Play(name, 0);
        if (source != null) source.Loop = true;
        return source;
    }

    /// <summary>Plays while no more than so many sources have this sound already.</summary>
    public AudioSource? PlayLimit(string name, int limit) => CountPlaying(name) > limit ? null : Play(name, 0);

    public AudioSource? Play(string name, float delay = 0) => Play(name, 1, 1, delay);

    /// <returns>The source that plays; none when the sound is delayed or refused.</returns>
    /// <exception cref="ArgumentException">The catalogue is unusable.</exception>
    public AudioSource? Play(string name, float volume, float pitch, float delay)
    {
        if (!isReady) throw new ArgumentException("AudioManager not ready");
        if (!nameToClip.TryGetValue(name, out var named))
        {
            Log.Warning("Missing audio clip name: " + name);
            return null;
        }
        // Only the name is checked now. Variant, group and limit are decided when the delay has
        // run out.
        if (delay > 0)
        {
            delayedClips.Add(new(name, delay, volume, pitch));
            return null;
        }

        var picked = named.Options.Count == 0 ? named : named.Options[Stage.Random.Next(named.Options.Count)];
        // Comes before the limit check, so sounds that a unique group had playing are stopped
        // before they are counted. Clips without a group match no entry and stop nothing.
        StopGroup(picked.GroupId, onlyIfUnique: true);
        // A clip that is still being rendered is heard as soon as it is ready; only one that never will be is refused.
        if (picked.Clip is not { HasFailed: false })
        {
            Log.Warning("Sfx not ready: " + name);
            return null;
        }
        // The limit is that of the name asked for, and its variants count too: with a limit of 2,
        // the sound and one variant playing refuse a third.
        if (named.Limit >= 0 && CountPlaying(named) >= named.Limit) return null;
        return PlayOnFreeSource(name, picked, volume, pitch);
    }

    public bool SoundExists(string name) => nameToClip.ContainsKey(name);

    public bool IsSoundPlaying(string name) => CountPlaying(name) > 0;

    public void StopAll()
    {
        foreach (var source in sources) source.Stop();
        // Otherwise queued sounds would still start later.
        delayedClips.Clear();
    }

    public void StopGroup(string groupId, bool onlyIfUnique)
    {
        if (!nameToGroup.TryGetValue(groupId, out var group) || (onlyIfUnique && !group.Unique)) return;
        foreach (var clip in group.Clips)
        {
            foreach (var source in sources)
                if (clip.IsPlayedBy(source)) source.Stop();
            // Backwards, since RemoveAt moves later entries down. Queued sounds are matched by the
            // name they were asked for.
            for (int i = delayedClips.Count - 1; i >= 0; i--)
                if (delayedClips[i].Id == clip.Name) delayedClips.RemoveAt(i);
        }
    }

    public void SetVolume(float volume, bool setPlayerPrefs)
    {
        Volume = volume;
        if (setPlayerPrefs) Stage.Preferences.SetFloat(SfxVolumeKey, volume);
        if (isReady)
            foreach (var source in sources) source.Volume = volume;
        // Maps 0 to 1 onto -80 to 0, so 0.5 gives -40. Values outside that range end at the nearer
        // limit.
        foreach (var mixer in mixers)
            mixer.MasterVolume = volume < 0 ? -80 : Math.Min(volume, 1) * 80 - 80;
    }

    public void Update()
    {
        for (int i = delayedClips.Count - 1; i >= 0; i--)
        {
            // A sound that starts may stop its group and thereby shorten the queue.
            if (i >= delayedClips.Count) continue;
            var clip = delayedClips[i];
            // The record is immutable, so a changed copy replaces it. With 0.05 left and frames of
            // 0.02, the sound starts on the third.
            delayedClips[i] = clip with { Delay = clip.Delay - Clock.Delta };
            if (delayedClips[i].Delay > 0) continue;
            // Removed before Play, which may itself remove entries through StopGroup.
            delayedClips.RemoveAt(i);
            Play(clip.Id, clip.Volume, clip.Pitch, 0);
        }
    }

    protected override void OnCreate()
    {
        // A duplicate stops here without sources and never becomes ready.
        if (!Register()) return;
        while (sources.Count < MaxAudioSources) sources.Add(Stage.Sounds.NewSource(Stage.Sounds.Effects));
        mixers.Add(Stage.Sounds.Effects);
        IndexClips();
        isReady = true;
    }

    /// <summary>
    /// With nothing saved, the current Volume is used and written back.
    /// </summary>
    protected override void OnStart() => SetVolume(Stage.Preferences.GetFloat(SfxVolumeKey, Volume), setPlayerPrefs: true);

    private AudioSource? PlayOnFreeSource(string name, ManagedAudioClip picked, float volume, float pitch)
    {
        // The first idle source is taken. When all are busy the new sound is dropped and none is
        // cut off.
        foreach (var source in sources)
        {
            if (source.IsPlaying) continue;
            source.Clip = picked.Clip;
            // The clip's own volume, the caller's and the overall one multiply: 1 × 0.5 × 0.8
            // gives 0.4.
            source.Volume = Math.Clamp(picked.Volume * volume * Volume, 0, 1);
            source.Pitch = Math.Clamp(picked.Pitch * pitch, LowestPitch, HighestPitch);
            // The source may still be set to loop from an earlier PlayLoop.
            source.Loop = false;
            source.Play();
            return source;
        }
        Log.Warning("No available sources to play audio clip: " + name);
        return null;
    }

    private int CountPlaying(string name) => nameToClip.TryGetValue(name, out var clip) ? CountPlaying(clip) : 0;

    private int CountPlaying(ManagedAudioClip clip)
    {
        int count = 0;
        foreach (var source in sources)
            if (clip.IsPlayedBy(source)) count++;
        return count;
    }
}
