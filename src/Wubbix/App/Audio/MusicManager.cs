namespace Wubbix.App;

/// <summary>Plays one piece of music at a time and fades from one to the next.</summary>
public sealed class MusicManager : Component, IUpdated
{
    /// <summary>The track of the pet's rooms.</summary>
    public const string Home = "";

    /// <summary>Names no track.</summary>
    public const string Silence = "silence";

    public const float DefaultCrossFadeDuration = 0.5f;
    public const float DefaultVolumeFadeDuration = 0.3f;
    public const string MusicVolumeKey = "MUSIC_VOLUME_KEY";

    private const double StandbyStartsIn = 0.25; // seconds, time enough to hand all of them to the mixer

    private readonly List<MusicTrack> tracks = [];
    private readonly Dictionary<string, MusicTrack> idToTrack = [];
    private readonly HashSet<MusicTrack> standbyTracks = [];
    private MusicTrack? current;

    private float volume, volumeFrom, volumeTo, volumeFadeTimer;
    private bool inVolumeFade;
    private float crossFadeDuration, crossFadeTimer;
    private bool inCrossFade;

    /// <summary>Made when the music is first asked for.</summary>
    public static MusicManager Instance => Stage.Current.Scenes.GetOrAdd<MusicManager>(static () => new Node("MusicManager") { new MusicManager() });

    /// <summary>The track that plays from the start of the game.</summary>
    public string StartWithClip { get; init; } = Home;

    /// <summary>The volume as set, also while it is still fading there.</summary>
    public float Volume => volumeTo;

    public string TrackId => current?.Id ?? Silence;

    public MusicTrack this[string trackId] => idToTrack[trackId];

    /// <param name="trackId">an id that names no track fades the music out</param>
    /// <param name="sync">the new track takes up where the old one stands</param>
    public void FadeTo(string trackId, float delay = 0, float duration = DefaultCrossFadeDuration, bool sync = false)
    {
        var target = idToTrack.GetValueOrDefault(trackId);
        if (target == current && !inCrossFade) return;

        double place = sync && current != null && target != null ? current.AudioSource.Time % target.Clip.Seconds : 0;
        current = target;
        if (target != null && !standbyTracks.Contains(target)) target.PlayFrom(place);
        else if (target != null && sync) target.AudioSource.Time = place;

        foreach (var track in tracks) track.StartVolume = track.AudioSource.Volume;
        inCrossFade = true;
        crossFadeDuration = duration;
        crossFadeTimer = -delay;
    }

    public void SetVolume(float newVolume)
    {
        volumeFrom = volume;
        volumeTo = newVolume;
        Stage.Preferences.SetFloat(MusicVolumeKey, newVolume);
        inVolumeFade = true;
        volumeFadeTimer = 0;
    }

    /// <summary>Keeps these tracks running unheard and in step, so that a switch lands on the same beat.</summary>
    public void SetStandbyTracks(IEnumerable<string> trackIds)
    {
        standbyTracks.Clear();
        double start = Stage.Sounds.Time + StandbyStartsIn;
        foreach (string id in trackIds)
        {
            if (!idToTrack.TryGetValue(id, out var track)) continue;
            standbyTracks.Add(track);
            track.AudioSource.PlayAt(start);
            track.AudioSource.Volume = 0;
        }
    }

    public void StopNow()
    {
        inCrossFade = inVolumeFade = false;
        current = null;
        volume = volumeTo;
        foreach (var track in tracks)
        {
            track.AudioSource.Stop();
            track.AudioSource.Volume = 0;
        }
    }

    public void Update()
    {
        if (inVolumeFade) FadeVolume();
        if (inCrossFade) CrossFade();
    }

    protected override void OnCreate()
    {
        foreach (string id in Stage.Sounds.Library.MusicIds) AddTrack(id);
        SetVolume(Stage.Preferences.GetFloat(MusicVolumeKey, 1));
    }

    protected override void OnStart() => FadeTo(StartWithClip);

    private void AddTrack(string id)
    {
        var source = Stage.Sounds.NewSource();
        var clip = Stage.Sounds.Library.Music(id)!;
        source.Clip = clip;
        source.Loop = true;
        source.Volume = 0;
        var track = new MusicTrack(id, clip, source);
        tracks.Add(track);
        idToTrack[id] = track;
    }

    private void FadeVolume()
    {
        volumeFadeTimer += Clock.RealDelta;
        volume = Easings.Apply(volumeFrom, volumeTo, volumeFadeTimer, DefaultVolumeFadeDuration, EaseFunc.Linear);
        if (!inCrossFade)
            foreach (var track in tracks) track.AudioSource.Volume = track == current ? track.Volume * volume : 0;
        inVolumeFade = volumeFadeTimer < DefaultVolumeFadeDuration;
    }

    private void CrossFade()
    {
        crossFadeTimer += Clock.RealDelta;
        foreach (var track in tracks)
        {
            float level = Easings.Apply(track.StartVolume, track == current ? 1 : 0, crossFadeTimer, crossFadeDuration, EaseFunc.Linear);
            track.AudioSource.Volume = volume * level * track.Volume;
        }
        if (crossFadeTimer < crossFadeDuration) return;
        inCrossFade = false;
        foreach (var track in tracks)
            if (track != current && !standbyTracks.Contains(track)) track.AudioSource.Stop();
    }
}
