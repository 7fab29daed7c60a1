/*
 * Checks how music tracks fade into each other, on a stage whose sounds go unheard but whose
 * volumes and positions can be read. The constructor makes the stage, takes MusicManager.Instance
 * and lets one second pass, so each test begins with the home track, found by the empty id, at
 * full volume and one second old.
 */
namespace Wubbix.Tests.App;

public sealed class MusicManagerTests : IDisposable
{
    private readonly Stage stage;
    private readonly MusicManager music;

    public MusicManagerTests()
    {
        var library = SoundLibrary.Open(AssetFolder.Beside(AppContext.BaseDirectory));
        stage = new Stage(new Screen(600, 1300)) { Sounds = Sounds.Unheard(library) };
        music = MusicManager.Instance;
        StepSeconds(1);
    }

    [Fact]
    public void TheHomeTrackStartsWithTheGameAndComesBackByTheEmptyId()
    {
        Assert.Equal(1, music[""].AudioSource.Volume);
        music.FadeTo("MPLoop", 0, 0.5f, sync: false);
        StepSeconds(0.25f);
        // Halfway through a fade of 0.5 s both tracks stand at half volume.
        Assert.Equal(0.5, music["MPLoop"].AudioSource.Volume, 0.05);
        Assert.Equal(0.5, music[""].AudioSource.Volume, 0.05);
        StepSeconds(0.5f);
        Assert.False(music[""].AudioSource.IsPlaying);

        music.FadeTo("", 0, 0.5f, sync: false);
        StepSeconds(0.6f);
        Assert.Equal(1, music[""].AudioSource.Volume);
        // The home track had stopped, so it begins again at zero instead of going on from its old
        // place.
        Assert.Equal(0.6, music[""].AudioSource.Time, 0.05);
    }

    [Fact]
    public void AnUnknownTrackFadesEverythingOutAfterTheDelay()
    {
        music.FadeTo("nothing", 4.2f, 0.5f, sync: false);
        StepSeconds(4.1f);
        Assert.Equal(1, music[""].AudioSource.Volume);
        // Together 4.8 s have passed, just more than the delay of 4.2 s and the fade of 0.5 s.
        StepSeconds(0.7f);
        Assert.Equal(MusicManager.Silence, music.TrackId);
        Assert.False(music[""].AudioSource.IsPlaying);
    }

    [Fact]
    public void ANewVolumeIsKnownAtOnceAndReachedInAMoment()
    {
        music.SetVolume(0);
        Assert.Equal((0, 0), (music.Volume, stage.Preferences.GetFloat(MusicManager.MusicVolumeKey, 1)));
        StepSeconds(0.15f);
        // Half the volume after 0.15 s means about 0.3 s for the whole way.
        Assert.Equal(0.5, music[""].AudioSource.Volume, 0.05);
        StepSeconds(0.2f);
        Assert.Equal(0, music[""].AudioSource.Volume);
    }

    [Fact]
    public void StandbyTracksRunInStep()
    {
        music.SetStandbyTracks(["MPLoop", "FunnyGameLoop", "nothing"]);
        StepSeconds(2);
        music.FadeTo("MPLoop", 0, 0.5f, sync: false);
        StepSeconds(1);
        // Had the track begun only with FadeTo, it would stand at 1 s. It was already running as a
        // standby track, and the unknown name in the list disturbs nothing.
        Assert.Equal(2.75, music["MPLoop"].AudioSource.Time, 0.03);
        Assert.Equal(music["MPLoop"].AudioSource.Time, music["FunnyGameLoop"].AudioSource.Time);
    }

    [Fact]
    public void ASyncedSwitchTakesUpWhereTheOldTrackStands()
    {
        StepSeconds(70);
        music.FadeTo("MPLoop", 0, 0.5f, sync: true);
        // The home track has run for 71 s, longer than MPLoop lasts, so the new track starts at
        // that position less one length of its own.
        Assert.Equal(music[""].AudioSource.Time - music["MPLoop"].Clip.Seconds, music["MPLoop"].AudioSource.Time, 0.02);

        music.StopNow();
        music.FadeTo("MPLoop", 0, 0.5f, sync: false);
        StepSeconds(0.5f);
        Assert.Equal(0.5, music["MPLoop"].AudioSource.Time, 0.03);
    }

    public void Dispose() => stage.Dispose();

    private void StepSeconds(float seconds)
    {
        // Subtracting 0.01 again and again leaves a small rounding error; the limit of 0.001 keeps
        // it from adding a step.
        for (float left = seconds; left > 0.001f; left -= 0.01f) stage.Step(0.01f);
    }
}
