/*
 * Plays through the home screen, two minigames, a film and a quest, and checks after each change
 * which music can be heard. The constructor starts a whole game in a temporary folder, the tests
 * drive it through the game's own singletons, and AssertHeard compares the tracks. Calling
 * AssertHeard with no names asserts silence.
 */
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Tests.App;

/// <summary>Which music is heard where, in the whole game.</summary>
public sealed class TunesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tunes").FullName;
    private readonly StartedGame game;

    public TunesTests()
    {
        game = StartedGame.WithOldFriend(folder);
        // Ads never answer here, so a film runs only where a test calls TestAds.Begin.
        AdManager.Trouble = Trouble.NeverAnswers;
    }

    public void Dispose()
    {
        // The game ends before the folder it was started in is deleted.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_home_tune_makes_room_for_the_dance_for_Talk_and_for_a_film_and_comes_back()
    {
        AssertHeard(MusicManager.Home);
        RhythmGame.Instance!.StartGame();
        AssertHeard();
        RhythmGame.Instance.OnQuit();
        AssertHeard(MusicManager.Home);

        AudioDetection.Instance!.StartMinigame();
        AssertHeard();
        AudioDetection.Instance.OnQuit();
        AssertHeard(MusicManager.Home);

        TestAds.Begin();
        Assert.True(AdManager.ShowIfAvailable(AdFlow.BuyRhythm));
        AssertHeard();
        TestAds.WatchToTheEnd();
        AssertHeard(MusicManager.Home);
    }

    [Fact]
    public void A_quest_without_music_is_silent_until_the_player_is_home()
    {
        var quest = QuestManager.Instance!;
        quest.StartLevel(QuestStartSource.Gallery, showSplash: false, skipAd: true, level: 4);
        AssertHeard("quest-game");
        // Switching the music off must not bring the home tune back while the quest is still open.
        quest.ToggleMusic(false);
        AssertHeard();
        quest.OnQuestFinalize();
        AssertHeard(MusicManager.Home);
    }

    private void AssertHeard(params string[] tracks)
    {
        // A second passes first, so that a change of track has time to take effect. A source that
        // plays at volume 0 counts as silent.
        game.StepSeconds(1);
        Assert.Equal(tracks, game.Stage.Sounds.Library.MusicIds.Where(static id => MusicManager.Instance[id].AudioSource is { IsPlaying: true, Volume: > 0 }));
    }
}
