/*
 * Runs a `SoundLibrary` on recipes and scores written to a temporary folder, and checks what it
 * keeps on disk, what it refuses and what it logs. The constructor writes the recipe for `Knock`;
 * tests add or overwrite files and then open a library, which must happen in that order to take in
 * the new text. `Knock` opens a fresh library at each call, so equal samples come from the kept
 * file or a new making and not from memory. Sounds may still be made in the background when a test
 * ends, which is why deleting the folder is tried repeatedly.
 */
namespace Engine.Tests;

public sealed class SoundLibraryTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    private string Kept => Path.Combine(folder, "kept");
    private string KeptKnock => Path.Combine(Kept, "Knock.pcm");

    public SoundLibraryTests() => Write("effects/wood.json", """{ "sounds": { "Knock": { "layers": [{ "pitch": "C4" }] } } }""");

    [Fact]
    public void KeptSamplesAreUsedUntilTheyAreDamagedOrTheRecipeChanges()
    {
        float[] knock = Knock();
        DateTime made = File.GetLastWriteTimeUtc(KeptKnock);
        Assert.Equal(knock, Knock());
        // An unchanged write time shows that the second call read the file and didn't make it
        // again.
        Assert.Equal(made, File.GetLastWriteTimeUtc(KeptKnock));

        byte[] whole = File.ReadAllBytes(KeptKnock);
        // Ten bytes short, the file must be noticed as damaged, made again and written back byte
        // for byte.
        File.WriteAllBytes(KeptKnock, whole[..^10]);
        Assert.Equal(knock, Knock());
        Assert.Equal(whole, File.ReadAllBytes(KeptKnock));

        Write("effects/wood.json", """{ "sounds": { "Knock": { "layers": [{ "pitch": "C5" }] } } }""");
        Assert.NotEqual(knock, Knock());
    }

    [Fact]
    public void ADamagedFileCostsOnlyItsOwnSounds()
    {
        // The text breaks off in the middle, so this file isn't valid JSON. The next one is, but
        // holds a pitch that is no note.
        Write("effects/paper.json", """{ "sounds": { "Slap": """);
        Write("effects/glass.json", """{ "sounds": { "Ring": { "layers": [{ "pitch": "no note" }] }, "Clink": { "like": "Knock" } } }""");

        SoundLibrary library = Open();
        Assert.Null(library.Effect("Slap"));
        Assert.NotEmpty(Knock());
    }

    /// <summary>
    /// Each case breaks one reference: an instrument that doesn't exist, a section missing from the
    /// score, a section like a missing one, and a section like itself. The good score beside it
    /// must still be listed, and just one message may be logged.
    /// </summary>
    [Theory]
    [InlineData("ocarinna", "A B", "A")]
    [InlineData("ocarina", "A C", "A")]
    [InlineData("ocarina", "A B", "C")]
    [InlineData("ocarina", "A B", "B")]
    public void AWrongWordInAScoreCostsOnlyThatPiece(string plays, string form, string like)
    {
        Write("instruments.json", """{ "ocarina": {} }""");
        WriteScore("good", "ocarina", "A B", "A");
        WriteScore("bad", plays, form, like);
        Assert.Contains("Mend assets/sounds/music/bad.json", Assert.Single(LoggedBy(() => Assert.Equal(["good"], Open().MusicIds))));
    }

    [Fact]
    public void MusicThatFailsOnTheSoundThreadStaysSilent()
    {
        Write("instruments.json", """{ "ocarina": { "at": "?" } }""");
        WriteScore("bad", "ocarina", "A", "A");
        // Opened before the log is listened to, so the single message counted below comes from
        // making the music.
        SoundLibrary library = Open();
        Assert.Single(LoggedBy(() =>
        {
            library.PrepareAll();
            Assert.True(SpinWait.SpinUntil(() => library.Music("bad")!.HasFailed, TimeSpan.FromSeconds(10)));
            // Whoever plays it now hears of the same failure.
            library.Music("bad")!.Load();
        }));
    }

    [Fact]
    public void WithoutASoundCardNoFrameWaitsForASoundThatIsStillToBeMade()
    {
        // The very long decay gives the background much to make. `Knock` must neither hold up the
        // step nor run out while it is unmade.
        Write("effects/bells.json", """{ "sounds": { "Gong": { "layers": [{ "pitch": "C2", "decay": 60000 }] } } }""");
        Write("effects/wood.json", """{ "sounds": { "Knock": { "layers": [{ "pitch": "C4" }] } } }""");
        SoundLibrary library = Open();
        library.PrepareAll();
        var mixer = new Mixer();
        using var silence = new SilentOutput(mixer);
        var knock = new AudioSource(mixer) { Clip = library.Effect("Knock") };
        knock.Play();
        silence.Step(10);
        Assert.True(knock.IsPlaying);

        // `Load` returns with the sound ready. The same step of 10 now brings it to its end, so
        // the first would have done so too, had it been ready.
        knock.Clip!.Load();
        silence.Step(10);
        Assert.False(knock.IsPlaying);
    }

    /// <summary>Sounds that are still being made in the background may add a file meanwhile.</summary>
    public void Dispose() => Assert.True(SpinWait.SpinUntil(IsFolderGone, TimeSpan.FromSeconds(10)));

    private bool IsFolderGone()
    {
        // A file written meanwhile can make the deletion fail; false lets `Dispose` try again
        // until its ten seconds are over.
        try
        {
            Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private SoundLibrary Open() => SoundLibrary.Open(new AssetFolder(folder), Kept);

    private float[] Knock()
    {
        SoundClip clip = Open().Effect("Knock")!;
        // The length is asked for and the samples are read after this, when they exist.
        clip.Load();
        var samples = new float[clip.Frames];
        clip.Read(0, samples);
        return samples;
    }

    private static List<string> LoggedBy(Action action)
    {
        var told = new List<string>();
        void Listen(LogEntry entry) => told.Add(entry.Text);
        Log.Written += Listen;
        try { action(); }
        finally { Log.Written -= Listen; }
        return told;
    }

    /// <summary>
    /// Section A is always sound and B merely points to `like`, so a test decides through the
    /// arguments what is wrong. With two dollar signs, single braces stay part of the JSON.
    /// </summary>
    private void WriteScore(string name, string plays, string form, string like) => Write($"music/{name}.json",
        $$"""{ "form": "{{form}}", "band": { "tune": { "plays": "{{plays}}" } }, "sections": { "A": { "harmony": "C", "tune": "E4 G4" }, "B": { "like": "{{like}}" } } }""");

    private void Write(string file, string text)
    {
        string path = Path.Combine(folder, "sounds", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
