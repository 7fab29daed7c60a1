/*
 * Builds the catalogue of sounds and makes it searchable by name. Build turns the library into a
 * manager node with one child node per group. Later IndexClips gathers the clips through
 * GetAllClips, fills nameToClip and links variants to the sound they stand for. Play and StopGroup
 * depend on these dictionaries.
 */
namespace Wubbix.App;

public sealed partial class AudioManager
{
    private readonly Dictionary<string, AudioManagerGroup> nameToGroup = [];
    private readonly Dictionary<string, ManagedAudioClip> nameToClip = [];
    private List<ManagedAudioClip>? allClips;

    /// <summary>Made with the first sound that is wanted.</summary>
    public static AudioManager Instance => Stage.Current.Scenes.GetOrAdd<AudioManager>(static () => Build(Stage.Current.Sounds.Library));

    /// <summary>Sounds that belong to no group.</summary>
    public IReadOnlyList<ManagedAudioClip> Clips { get; init; } = [];

    public static Node Build(SoundLibrary library)
    {
        // Sounds without a group fall under the empty key. A lookup gives an empty sequence for a
        // missing key, so grouped[""] works even when every sound has a group.
        var grouped = library.Sounds.ToLookup(sound => sound.Recipe.Group ?? "", sound => (Sound: sound, Clip: Manage(sound, library)));
        var manager = new Node("AudioManager") { new AudioManager { Clips = [.. grouped[""].Select(entry => entry.Clip)] } };
        foreach (var group in grouped.Where(group => group.Key != ""))
            manager.Add(new Node(group.Key)
            {
                new AudioManagerGroup
                {
                    Id = group.Key,
                    Unique = group.Any(static entry => entry.Sound.Family.OneAtATime),
                    Clips = [.. group.Select(entry => entry.Clip)],
                },
            });
        return manager;
    }

    /// <summary>
    /// Collected once and kept. The first call also fills nameToGroup and each clip's GroupId,
    /// which StopGroup needs.
    /// </summary>
    public IReadOnlyList<ManagedAudioClip> GetAllClips() => allClips ??= CollectClips();

    private static ManagedAudioClip Manage(Sound sound, SoundLibrary library) => new()
    {
        Name = sound.Name,
        Clip = library.Effect(sound.Name),
        Limit = sound.Recipe.Limit,
        OptionFor = sound.Recipe.OptionFor ?? "",
    };

    /// <summary>The first manager stays; false for any other.</summary>
    private bool Register()
    {
        if (Instance == this) return true;
        Node.Destroy();
        Log.Error("Duplicate AudioManager Objects");
        return false;
    }

    private List<ManagedAudioClip> CollectClips()
    {
        List<ManagedAudioClip> clips = [.. Clips];
        foreach (var group in Node.GetAllBelow<AudioManagerGroup>())
        {
            // Clips of a group that is inactive at this moment stay out of the catalogue and
            // cannot be found by name.
            if (!group.Node.ActiveInScene) continue;
            nameToGroup[group.Id] = group;
            foreach (var clip in group.Clips) clip.GroupId = group.Id;
            clips.AddRange(group.Clips);
        }
        return clips;
    }

    private void IndexClips()
    {
        // All names go in before any variant is linked, because a variant may come before the
        // sound it belongs to.
        foreach (var clip in GetAllClips())
            if (!nameToClip.TryAdd(clip.Name, clip)) throw new ArgumentException("Duplicate clip name: " + clip.Name);
        foreach (var clip in GetAllClips())
            if (clip.OptionFor != "") AddOption(clip);
    }

    private void AddOption(ManagedAudioClip clip)
    {
        if (!nameToClip.TryGetValue(clip.OptionFor, out var named))
        {
            Log.Error($"Can't locate option for of clip {clip.Name} ({clip.OptionFor})");
            return;
        }
        // A clip that names itself as its base needs no list of options.
        if (named == clip) return;
        // The sound itself joins its variants, so it can be picked as well: two variants make
        // three entries with equal chances.
        if (named.Options.Count == 0) named.Options.Add(named);
        named.Options.Add(clip);
    }
}
