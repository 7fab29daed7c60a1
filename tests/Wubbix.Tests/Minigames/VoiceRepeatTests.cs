/*
 * Plays the game in which the pet repeats what it hears, with a TestMicrophone fed by hand. Hear
 * passes sound and time on together, and the tests follow AudioDetection from Analyzing through
 * Recording to WaitBeforeRepeat. They also cover the reward, a missing microphone, endless talk
 * and a hidden game. Each test starts its own game on its own folder, both of which Dispose takes
 * away.
 */
using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Minigames;

public sealed class VoiceRepeatTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("voice").FullName;
    private readonly StartedGame game;

    public VoiceRepeatTests()
    {
        // Two uses and 7 coins, so the second repetition is the one that pays and the amount is
        // easy to tell.
        game = StartedGame.WithOldFriend(folder, ("DailyRewardMode", "0"), ("VoiceRepeatUses", "2"), ("VoiceRepeatRewardCoins", "7"));
        AdManager.Trouble = Trouble.NeverAnswers;
    }

    private TestMicrophone Microphone => (TestMicrophone)game.Stage.Sounds.Microphone;
    private static AudioDetection Voice => AudioDetection.Instance!;

    public void Dispose()
    {
        // The game goes first, since its files lie in the folder that is deleted next.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_was_said_is_repeated_and_the_last_time_pays()
    {
        int coins = UserData.Coins;
        Voice.StartMinigame();
        for (int i = 0; i < 2; i++)
        {
            // Holds at the start of both turns, so the first repetition has paid nothing.
            Assert.Equal(coins, UserData.Coins);
            // Near silence comes first: it leaves the game in Analyzing, and the loud sound after
            // it starts the recording.
            Hear(.5f, .002f);
            Assert.Equal((AudioDetection.State.Analyzing, 0), (Voice.Now, AudioManager.Instance.Volume));
            Hear(1, .5f);
            Assert.Equal(AudioDetection.State.Recording, Voice.Now);
            Hear(1.7f, 0);
            Assert.Equal(AudioDetection.State.WaitBeforeRepeat, Voice.Now);
            game.StepSeconds(6);
        }
        Assert.Equal(1, AudioManager.Instance.Volume);
        Assert.Equal(coins + 7, UserData.Coins);
        // The coins were already counted before the claim, and tapping the button twice must not
        // add them again.
        for (int i = 0; i < 2; i++) game.Tap(Stage.Current.Scenes.Find("ClaimRewardPopup")!.Find("ClaimButton")!);
        game.StepSeconds(2);
        Assert.Equal((coins + 7, AudioDetection.State.Analyzing), (UserData.Coins, Voice.Now));
        Voice.OnQuit();
        game.StepSeconds(1);
        Assert.Equal((WubbixManager.State.Play, false), (WubbixManager.Instance!.GetAppState(), Microphone.IsRecording));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Without_a_microphone_the_pet_says_so_until_there_is_one()
    {
        Microphone.Devices = [];
        Voice.StartMinigame();
        game.StepSeconds(1);
        var panel = Stage.Current.Scenes.Find("MicrophoneAccessPanel")!;
        // Still no device, so the panel has to stay open and the volume stay up.
        TryAgain();
        Assert.Equal((true, 1), (panel.Active, AudioManager.Instance.Volume));
        Microphone.Devices = ["New microphone"];
        TryAgain();
        Assert.Equal((false, AudioDetection.State.Analyzing), (panel.Active, Voice.Now));

        void TryAgain()
        {
            game.Tap(panel.Find("TryButton")!);
            game.StepSeconds(1);
        }
    }

    [Fact]
    public void Who_has_no_microphone_can_go_home()
    {
        Microphone.Devices = [];
        Voice.StartMinigame();
        game.StepSeconds(1.5f);
        game.Tap(Stage.Current.Scenes.Find("MicrophoneAccessPanel")!.Find("LeaveButton")!);
        game.StepSeconds(1);
        Assert.Equal(WubbixManager.State.Play, WubbixManager.Instance!.GetAppState());
    }

    [Fact]
    public void Talking_without_end_is_cut_short()
    {
        Voice.StartMinigame();
        Hear(.5f, .002f);
        // Loud throughout, with no pause that could end the recording, so its length alone has to.
        Hear(7.5f, .5f);
        Assert.NotEqual(AudioDetection.State.Recording, Voice.Now);
    }

    [Theory]
    [InlineData(AudioDetection.State.Analyzing)]
    [InlineData(AudioDetection.State.Recording)]
    public void A_hidden_game_hears_nothing_and_listens_anew_when_it_is_back(AudioDetection.State state)
    {
        Voice.StartMinigame();
        Hear(.5f, .002f);
        if (state == AudioDetection.State.Recording) Hear(1, .5f);
        Assert.Equal((state, true), (Voice.Now, Microphone.IsRecording));
        game.Stage.Pause(true);
        Assert.False(Microphone.IsRecording);
        game.Stage.Pause(false);
        // After the return the game is in Analyzing even if it was hidden while recording: the
        // half recording is dropped and a full new one must work.
        Hear(.5f, .002f);
        Assert.Equal((AudioDetection.State.Analyzing, 0), (Voice.Now, AudioManager.Instance.Volume));
        Hear(1, .5f);
        Hear(1.7f, 0);
        Assert.Equal(AudioDetection.State.WaitBeforeRepeat, Voice.Now);
    }

    /// <summary>
    /// Plays a tone at 30 frames a second, half a second being 15 frames. The samples are handed
    /// over before each step so that the frame finds them, and loudness is the height of the wave.
    /// </summary>
    private void Hear(float seconds, float loudness)
    {
        var samples = new float[VoiceRecording.SAMPLE_RATE / 30];
        for (int frame = 0; frame < seconds * 30; frame++)
        {
            for (int i = 0; i < samples.Length; i++) samples[i] = loudness * MathF.Sin(i * .1f);
            Microphone.Hear(samples);
            game.StepSeconds(1 / 30f);
        }
    }
}
