namespace Engine;

/// <summary>All recipes and scores: sounds/effects has a file for each family, sounds/music one for each piece.</summary>
public sealed class SoundBook
{
    public const string Folder = "sounds";

    /// <summary>Every effect, each followed by its variants.</summary>
    public List<Sound> Sounds { get; } = [];
    public Dictionary<string, Instrument> Instruments { get; private set; } = [];
    public Dictionary<string, Score> Scores { get; } = [];

    /// <summary>A damaged file costs only what is written in it.</summary>
    public static SoundBook Read(AssetFolder assets)
    {
        var book = new SoundBook();
        var families = assets.List(Folder + "/effects").Select(file => DataFile.ReadOrNull<SoundFamily>(file, assets: assets)).OfType<SoundFamily>();
        book.AddSounds([.. families.OrderBy(f => f.Turn)]);

        if (assets.Has(Folder + "/instruments.json"))
            book.Instruments = DataFile.Read<Dictionary<string, Instrument>>(Folder + "/instruments.json", assets: assets);
        // Without instruments no score is to blame.
        if (book.Instruments.Count == 0) return book;
        foreach (string file in assets.List(Folder + "/music"))
            if (DataFile.ReadOrNull<Score>(file, book.CanPlay, assets) is { } score)
                book.Scores[score.Id ?? Path.GetFileNameWithoutExtension(file)] = score;
        return book;
    }

    /// <summary>Stumbles over a wrong word now, while the log can still say in which file it stands.</summary>
    private bool CanPlay(Score score) => ScoreReader.Read(score).Count > 0 && score.Band.Values.All(musician => Instruments[musician.Plays] is not null);

    private void AddSounds(List<SoundFamily> families)
    {
        ILookup<string, SoundRecipe> written = families.SelectMany(f => f.Sounds).ToLookup(s => s.Key, s => s.Value);
        foreach (SoundFamily family in families)
            foreach (var (name, recipe) in family.Sounds)
                AddSound(name, family, recipe with
                {
                    Layers = recipe.Like != null ? written[recipe.Like].FirstOrDefault()?.Layers ?? [] : recipe.Layers,
                    Room = recipe.Room ?? family.Room,
                    Group = recipe.Group ?? family.Group,
                });
    }

    private void AddSound(string name, SoundFamily family, SoundRecipe recipe)
    {
        Sounds.Add(new Sound(name, family, recipe));
        for (int i = 0; i < recipe.Variants.Length; i++)
            Sounds.Add(new Sound($"{name}_{i + 2}", family, recipe with { OptionFor = name, Shift = recipe.Shift + recipe.Variants[i] }));
    }
}
