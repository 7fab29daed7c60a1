using System.Security.Cryptography;

namespace Engine;

/// <summary>Every effect and piece of music by name. Their samples are made when they are first needed, or ahead of time in the background.</summary>
public sealed class SoundLibrary
{
    // A piece of music takes seconds; no effect should wait for one.
    private readonly BackgroundWork effectWork = new(), musicWork = new();
    private readonly Dictionary<string, SoundClip> effects = [], music = [];
    private readonly List<Sound> sounds = [];
    private readonly List<Action> musicToKeep = [];

    private SoundLibrary() { }

    public static SoundLibrary Empty { get; } = new();

    /// <summary>The effects as written, with their groups, limits and variants.</summary>
    public IReadOnlyList<Sound> Sounds => sounds;

    public IReadOnlyCollection<string> MusicIds => music.Keys;

    /// <param name="keepIn">a folder for finished samples, which spares later starts the work</param>
    public static SoundLibrary Open(AssetFolder assets, string? keepIn = null)
    {
        SoundBook book = SoundBook.Read(assets);
        var library = new SoundLibrary();
        string origin = Origin(assets);
        SoundCache? cache = keepIn == null ? null : new SoundCache(keepIn);
        foreach (Sound sound in book.Sounds)
            library.AddEffect(sound, cache, origin);
        var composer = new Composer(book.Instruments);
        foreach (var (id, score) in book.Scores)
            library.AddMusic(id, score, composer, cache, origin);
        return library;
    }

    public SoundClip? Effect(string name) => effects.GetValueOrDefault(name);

    public SoundClip? Music(string id) => music.GetValueOrDefault(id);

    /// <summary>Makes all effects in the background and keeps the music on disk, so that nothing has to be waited for later.</summary>
    public void PrepareAll()
    {
        foreach (Sound sound in Sounds)
            effects[sound.Name].Queue(effectWork);
        // The pet's home is heard from the start; composing anything else waits for it.
        if (Music("") is { } home)
        {
            home.Request();
            musicWork.Add(home.Load);
        }
        foreach (Action keep in musicToKeep)
            musicWork.Add(keep);
    }

    /// <summary>Composing leaves a hundred megabytes behind, and a quiet game gives the collector no reason to return them.</summary>
    private static void GiveBackMemory() => GC.Collect(2, GCCollectionMode.Forced, blocking: false);

    private void AddEffect(Sound sound, SoundCache? cache, string origin)
    {
        short[] Make() => SoundClip.ToShorts(sound.Render());
        var clip = new SoundClip(sound.Name, channels: 1, plannedFrames: 0, () => cache?.Load(sound.Name, origin, channels: 1, Make) ?? Make());
        if (effects.TryAdd(sound.Name, clip)) sounds.Add(sound);
        else Log.Error($"There are two sounds called {sound.Name}; rename one.");
    }

    private void AddMusic(string id, Score score, Composer composer, SoundCache? cache, string origin)
    {
        string file = "music-" + id;
        short[] Make() => SoundClip.ToShorts(composer.Render(score));
        var clip = music[id] = new SoundClip(id, channels: 2, Composer.Length(score), () => cache?.Load(file, origin, channels: 2, Make) ?? Make());
        if (cache == null) return;
        musicToKeep.Add(() =>
        {
            if (clip.IsLoaded || cache.Has(file, origin)) return;
            clip.MakeAhead();
            GiveBackMemory();
        });
    }

    /// <summary>Changes with every word in the sounds folder and with the code that turns words into sound.</summary>
    private static string Origin(AssetFolder assets)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(Synth).Module.ModuleVersionId.ToByteArray());
        foreach (string file in assets.List(SoundBook.Folder))
            hash.AppendData(assets.ReadBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
