/*
 * Tests AudioManager on a bare stage with made-up clips: four of its own, a unique group Voices
 * and an ordinary group Steps. Tests start sounds, move time on in hundredths of a second, and ask
 * what is playing. Everything logged is collected as well, since a refused sound gives null and
 * explains itself only in the log. One test uses the real sound library instead.
 */
namespace Wubbix.Tests.App;

public sealed class AudioManagerTests : IDisposable
{
    private readonly Stage stage = new(new Screen(600, 1300));
    private readonly AudioManager manager;
    private readonly List<string> log = [];

    public AudioManagerTests()
    {
        Log.Written += Listen;
        ManagedAudioClip[] voices = [Clip("Hi"), Clip("Ow")];
        ManagedAudioClip[] steps = [Clip("Step"), Clip("Hop")];
        manager = new AudioManager
        {
            Clips = [Clip("Pop", limit: 1), Clip("Pop_2", optionFor: "Pop"), Clip("Pop_3", optionFor: "Pop"), Clip("Tick")],
        };
        stage.Scenes.Lasting.Add(new Node("AudioManager")
        {
            manager,
            new Node("Voices") { new AudioManagerGroup { Id = "Voices", Unique = true, Clips = voices } },
            new Node("Steps") { new AudioManagerGroup { Id = "Steps", Clips = steps } },
        });
        // Gives the manager and its groups a first step before a test plays anything.
        stage.Step(0.01f);
    }

    [Fact]
    public void VariantsTakeTurnsAtRandomAndShareTheLimit()
    {
        var heard = new HashSet<string>();
        // If the three are equally likely, the chance of missing one in 100 rounds is about 7 in
        // 10^18, so the test doesn't fail by luck.
        for (int i = 0; i < 100; i++)
        {
            var source = manager.Play("Pop")!;
            heard.Add(source.Clip!.Name);
            Assert.Null(manager.Play("Pop"));
            // Frees the single place that the limit allows; without this the next round's Play
            // would return null.
            source.Stop();
        }
        Assert.Equal(["Pop", "Pop_2", "Pop_3"], heard.Order());
    }

    [Fact]
    public void AUniqueGroupStopsItselfAndWhatItHadPlanned()
    {
        var first = manager.Play("Hi")!;
        manager.Play("Ow", delay: 0.5f);
        manager.Play("Step");
        // Playing a voice stops the first "Hi" and cancels the "Ow" planned for 0.5 s, but leaves
        // "Step" in the other group alone.
        var second = manager.Play("Hi")!;

        Assert.Same(first, second); // it had been stopped, so it was free again
        Assert.True(second.IsPlaying && manager.IsSoundPlaying("Step"));
        // Goes past the planned 0.5 s, yet stays well within the 5 s for which the clips play.
        StepSeconds(0.7f);
        Assert.False(manager.IsSoundPlaying("Ow"));

        manager.StopGroup("Steps", onlyIfUnique: true);
        Assert.True(manager.IsSoundPlaying("Step"));
        manager.StopGroup("Steps", onlyIfUnique: false);
        Assert.False(manager.IsSoundPlaying("Step"));
    }

    [Fact]
    public void ThePetSaysOneThingAtATime()
    {
        using var pet = new Stage(new Screen(600, 1300)) { Sounds = Sounds.Unheard(SoundLibrary.Open(AssetFolder.Beside(AppContext.BaseDirectory))) };
        var voice = AudioManager.Instance;
        // Each sound must silence the one before it, so only the last, PetWhee, is left.
        foreach (string sound in (string[])["PetHum", "PetSnap", "PetWhee"]) voice.Play(sound);
        Assert.True(voice.IsSoundPlaying("PetWhee") && !voice.IsSoundPlaying("PetHum") && !voice.IsSoundPlaying("PetSnap"));
    }

    [Fact]
    public void DelayedSoundsOfAUniqueGroupMayCancelEachOther()
    {
        manager.Play("Hi", delay: 0.2f);
        manager.Play("Ow", delay: 0.2f);
        manager.Play("Tick", delay: 0.2f);
        StepSeconds(0.1f);
        Assert.False(manager.IsPlaying);
        // Brings the total to 0.25 s, past the shared delay of 0.2 s. Of the two voices the one
        // asked for later remains, while Tick belongs to no group and plays alongside.
        StepSeconds(0.15f);
        Assert.True(manager.IsSoundPlaying("Tick"));
        Assert.True(manager.IsSoundPlaying("Ow") && !manager.IsSoundPlaying("Hi"));
    }

    [Fact]
    public void RefusedSoundsSayWhy()
    {
        // Tick has no limit of its own (-1), so only the number of sources can refuse it.
        for (int i = 0; i < AudioManager.MaxAudioSources; i++) Assert.NotNull(manager.Play("Tick"));
        Assert.Null(manager.Play("Tick"));
        Assert.Null(manager.Play("Nonsense"));
        Assert.Equal(["No available sources to play audio clip: Tick", "Missing audio clip name: Nonsense"], log);

        manager.StopAll();
        Assert.NotNull(manager.PlayLimit("Tick", 1));
        // A limit of 1 passed to PlayLimit lets a second copy play and refuses the third, whereas
        // Pop's own limit of 1 refuses the second.
        Assert.NotNull(manager.PlayLimit("Tick", 1));
        Assert.Null(manager.PlayLimit("Tick", 1));
    }

    [Fact]
    public void VolumeAndPitchStayInTheirBoundsAndTheSwitchIsRemembered()
    {
        var source = manager.Play("Tick", 2, 0.1f, 0)!;
        // A volume of 2 is brought down to 1, and a pitch of 0.1 up to 0.2.
        Assert.Equal((1, 0.2f), (source.Volume, source.Pitch));

        manager.SetVolume(0, setPlayerPrefs: true);
        Assert.Equal(0, source.Volume);
        Assert.Equal(-80, stage.Sounds.Effects.MasterVolume);
        // The fallback of 1 differs from the expected 0, so the check fails if nothing was saved.
        Assert.Equal(0, stage.Preferences.GetFloat(AudioManager.SfxVolumeKey, 1));
    }

    [Fact]
    public void NodesSoundWhenTheyArePressedShownAndHidden()
    {
        var button = new Button();
        var node = new Node("Button") { button, new ButtonSound("Tick"), new ObjectSound { OnEnableSfx = "Step", OnDisableSfx = "Hop" } };
        stage.Scenes.Lasting.Add(node);
        Assert.True(manager.IsSoundPlaying("Step") && !manager.IsSoundPlaying("Tick") && !manager.IsSoundPlaying("Hop"));
        button.Click();
        Assert.True(manager.IsSoundPlaying("Tick"));
        node.Active = false;
        Assert.True(manager.IsSoundPlaying("Hop"));
    }

    [Fact]
    public void ASecondManagerLeavesTheFirstAlone()
    {
        var second = new Node("Second") { new AudioManager() };
        stage.Scenes.Lasting.Add(second);
        stage.Step(0.01f);
        // The newcomer's whole node is removed within one step, so other components placed on it
        // would go too.
        Assert.True(second.IsGone);
        Assert.Same(manager, AudioManager.Instance);
        Assert.Contains("Duplicate AudioManager Objects", log);
    }

    public void Dispose()
    {
        // Log.Written outlives the test; a handler left on it would go on collecting what later
        // tests log.
        Log.Written -= Listen;
        stage.Dispose();
    }

    private void Listen(LogEntry entry) => log.Add(entry.Text);

    private static ManagedAudioClip Clip(string name, int limit = -1, string optionFor = "") => new()
    {
        Name = name,
        Clip = new SoundClip(name, new float[5 * Synth.Rate], channels: 1, Synth.Rate),
        Limit = limit,
        OptionFor = optionFor,
    };

    private void StepSeconds(float seconds)
    {
        // Rounding of the repeated subtraction can add a step, so waits shouldn't be set to end
        // exactly on a sound's delay.
        for (float left = seconds; left > 0; left -= 0.01f) stage.Step(0.01f);
    }
}
