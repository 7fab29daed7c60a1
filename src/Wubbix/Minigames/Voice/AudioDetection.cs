/*
 * Runs the minigame in which the pet repeats what the player says, as a chain of routines and
 * states. StartMinigame greets and opens the microphone through StartAnalyzing; Update then feeds
 * the microphone's position to a VoiceRecording, whose events begin and end a recording. The
 * cut-out sound is played, WaitForTheEnd notices its end, and AudioStoppedPlaying either listens
 * again or pays the reward, after which the popup calls BeginAgain. The field step holds the
 * running routine, and Now tells Update, OnPause and the mouth animation what may happen. Silence
 * stops the game's sounds and routine at leaving.
 */
using System.Numerics;
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Minigames;

/// <summary>The pet listens until the player falls silent, and repeats it all. After some times it has a present.</summary>
public sealed partial class AudioDetection : Component, IUpdated, IPaused
{
    /// <summary>
    /// A round goes through the first four in order. None also stands for the greeting, the reward
    /// and a missing microphone, when Update listens to nothing.
    /// </summary>
    public enum State
    {
        /// <summary>Waits for a voice.</summary>
        Analyzing = 0,

        Recording = 1,
        WaitBeforeRepeat = 2,
        Repeating = 3,
        None = 4,
    }

    /// <summary>
    /// GreetAndListen asks just whether this key exists, not what it holds.
    /// </summary>
    private const string GAME_KEY = "VoiceRepeatPlayed";

    /// <summary>Seconds between listening and repeating.</summary>
    private const float Breath = 1;

    /// <summary>Seconds in which the last sounds of the game end before the pet listens.</summary>
    private const float LastSounds = .4f;

    /// <summary>How loud the pet repeats at most: as a normal voice in front of the microphone.</summary>
    private const float NormalVoice = .2f;

    private const float StickerProgress = .02f, Happiness = .2f;

    private readonly AudioSource audioSource = Stage.Current.Sounds.NewSource();
    /// <summary>
    /// Reused by TryAnimateMouth from frame to frame; as long as the window that VoiceRecording
    /// measures, so that both means are comparable.
    /// </summary>
    private readonly float[] heard = new float[VoiceRecording.SAMPLE_SIZE];
    private VoiceRecording? recording;
    private double analyzeStartTime;
    private int repeated;
    private Routine? step;
    private bool isLeaving;

    public static AudioDetection? Instance => Stage.Current.Scenes.Get<AudioDetection>();

    public State Now { get; private set; } = State.None;

    /// <summary>Of what the pet repeats right now, 0..1.</summary>
    public float CurrentLoudness { get; private set; }

    /// <summary>
    /// At least 1, since it divides the progress: a configured 0 gives 1, and the first repeat
    /// already fills the bar.
    /// </summary>
    private static int Uses => Math.Max(1, FirebaseHelper.GetInt("VoiceRepeatUses", 5));
    private IMicrophone Microphone => Stage.Sounds.Microphone;

    // ---- the way in

    public void StartMinigame()
    {
        AppManager.AnalyticsEvent("VoiceRepeatMinigameStart");
        Now = State.None;
        accessPanel.Hide();
        FingerPanel.Instance?.Hide();
        WubbixManager.Instance?.SetAppState(WubbixManager.State.VoiceRepeat, "");
        PetFace.Instance?.SetIdleVoiceRepeat(true);
        Node.Active = true;
        AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);
        MusicManager.Instance.FadeTo(MusicManager.Silence);
        InitSlider();
        UserData.VoiceRepeatCount++;
        step = Run(GreetAndListen());
    }

    private IEnumerator<Wait> GreetAndListen()
    {
        // Mode 0 never greets, 1 greets until the key is stored, and any other value greets at
        // every start, without the half second before it.
        int mode = FirebaseHelper.GetInt("SayHelloMode", 0);
        if (mode != 0 && !(mode == 1 && Stage.Preferences.Has(GAME_KEY)))
        {
            if (mode == 1) yield return Wait.Seconds(.5f);
            PetFace.Instance?.SayHello();
            yield return Wait.Seconds(1);
        }
        Stage.Preferences.SetText(GAME_KEY, "PLAYED");
        yield return Wait.For(StartAnalyzing());
    }

    private void InitSlider()
    {
        repeated = 0;
        slider.Reset(Uses - 1);
        slider.ShowEndMarker();
    }

    // ---- listening

    private IEnumerator<Wait> StartAnalyzing()
    {
        CurrentLoudness = 0;
        recording = null;
        Now = State.Analyzing;
        yield return Wait.Seconds(LastSounds);
        // Or else the pet would answer itself.
        AudioManager.Instance.SetVolume(0, setPlayerPrefs: false);
        var clip = Open();
        yield return Wait.For(clip);
        // Success is asked first because Result would throw for a failed or cancelled task. A
        // missing device, a refusal and a failure all end at the access panel.
        if (!clip.IsCompletedSuccessfully || clip.Result is null)
        {
            Now = State.None;
            RestoreVolume();
            accessPanel.Show();
            yield break;
        }
        recording = new(clip.Result);
        debugAudioPanel.Clear();
        // Taken after the microphone has opened, so that time spent on the permission question
        // doesn't use up the moment in which the room's noise is measured.
        analyzeStartTime = Clock.Time;
        microphone.Fire(IDLE);
    }

    /// <summary>The player has plugged in a microphone, or allowed its use, since the pet last asked.</summary>
    private void TryGetMicrophoneAccess()
    {
        accessPanel.Hide();
        step = Run(StartAnalyzing());
    }

    /// <summary>No clip when there is no microphone, or none that may be used.</summary>
    private async Task<SoundClip?> Open()
    {
        if (Microphone.Devices is not [var device, ..])
        {
            Log.Warning("No microphone found!");
            return null;
        }
        Log.Message("Microphone found: " + device);
        return await Microphone.AskPermission() ? await Microphone.Start(device, VoiceRecording.MAX_RECORDING_DURATION, VoiceRecording.SAMPLE_RATE) : null;
    }

    /// <summary>A hidden game hears nothing. What was only half said is left out.</summary>
    public void OnPause(bool isPaused)
    {
        // A repeat in progress is left alone. Now is not changed by a pause, so that the return
        // passes this check too and starts listening afresh.
        if (Now is not (State.Analyzing or State.Recording)) return;
        step?.Stop();
        if (isPaused)
        {
            Microphone.End();
            return;
        }
        RestoreVolume();
        PetFace.Instance?.SetVoiceIdleState(false);
        PetFace.Instance?.SetVoiceRepeatState(false);
        step = Run(StartAnalyzing());
    }

    public void Update()
    {
        if (Now is not (State.Analyzing or State.Recording) || recording is null) return;
        // The local heard is an event and hides the sample buffer of that name. It is None until
        // 1024 new samples have come, about 23 ms at 44100 a second, and in the first .2 seconds.
        var heard = recording.Listen(Microphone.Position, (float)(Clock.Time - analyzeStartTime));
        if (heard != VoiceRecording.Event.None && debugAudioPanel.Node.ActiveInScene) debugAudioPanel.Add(recording, heard);
        switch (heard)
        {
            case VoiceRecording.Event.Began: StartRecording(); break;
            case VoiceRecording.Event.Ended: step = Run(StopRecordingAndRepeat(recording)); break;
        }
        if (Now == State.Recording) ShowWaves(recording.Level, microphone.Node);
    }

    private void StartRecording()
    {
        if (!Stage.Sounds.Mixer.IsHeard) InAppMessage.Show("Your device has been muted.\nPlease enable sounds.", supportRichText: true, null, .4f);
        Now = State.Recording;
        microphone.Fire(RECORDING);
        PetFace.Instance?.SetVoiceRepeatState(true);
        PetFace.Instance?.SetVoiceIdleState(true);
        AppManager.AnalyticsEvent("NewRecordingStart");
    }

    // ---- repeating

    private IEnumerator<Wait> StopRecordingAndRepeat(VoiceRecording recording)
    {
        // Cut copies the samples into an array of their own before the microphone is ended, so the
        // clip no longer depends on the looping one.
        audioSource.Clip = new("RecordedClip", recording.Cut(), channels: 1, VoiceRecording.SAMPLE_RATE);
        // Loud speech is turned down, quiet speech is never raised: a Max of .4 gives .5, a Max of
        // .1 gives 1. Max is above .01 here, as a recording begins only over that threshold.
        audioSource.Volume = Math.Min(1, NormalVoice / recording.Max);
        microphone.Fire(REPEATING);
        meter.Level = 0;
        PetFace.Instance?.SetVoiceIdleState(false);
        Microphone.End();
        Now = State.WaitBeforeRepeat;
        yield return Wait.Seconds(Breath);
        PlayRecordedClip();
    }

    /// <summary>The pet says once more what it heard last.</summary>
    public void PlayRecordedClip()
    {
        if (audioSource.Clip is null) return;
        // Being public, this can be called while another routine waits; stopping that one keeps a
        // sound from being counted twice.
        step?.Stop();
        Now = State.Repeating;
        audioSource.Play();
        step = Run(WaitForTheEnd());
    }

    private IEnumerator<Wait> WaitForTheEnd()
    {
        yield return Wait.Frame;
        while (audioSource.IsPlaying) yield return Wait.Frame;
        AudioStoppedPlaying();
    }

    /// <summary>Called by the face in every frame.</summary>
    public void TryAnimateMouth()
    {
        float loudness = 0;
        if (Now == State.Repeating && audioSource is { IsPlaying: true, Clip: { } clip } && recording is not null)
        {
            int place = (int)(audioSource.Time * clip.Rate);
            // The last 1024 samples count as silence, since a full window no longer fits there.
            if (place < clip.Frames - heard.Length)
            {
                clip.Read(place, heard);
                loudness = recording.LevelOf(heard);
            }
            ShowWaves(loudness, mouth);
        }
        // Averaging with the previous value softens jumps: from 0 with a steady .8 it goes .4, .6,
        // .7. In other states the mouth shuts at once.
        CurrentLoudness = Now == State.Repeating ? (CurrentLoudness + loudness) / 2 : 0;
    }

    private void AudioStoppedPlaying()
    {
        Now = State.None;
        // StartAnalyzing has muted the effects; without this the whip below would be silent.
        RestoreVolume();
        StickerProgressData.IncreaseProgress(StickerProgress);
        PetFace.Instance?.SetVoiceRepeatState(false);
        DailyMissionsManager.MissionProgress(MissionType.Record, tryProgressMulti: true);
        repeated++;
        slider.Set((float)repeated / Uses, ease: true);
        if (repeated >= Uses)
        {
            step = Run(Reward(FirebaseHelper.GetInt("VoiceRepeatRewardCoins", 100)));
            return;
        }
        AudioManager.Instance.Play("Whip");
        slider.Pop();
        step = Run(StartAnalyzing());
    }

    /// <summary>Whoever leaves before the bar is full has the coins all the same.</summary>
    private IEnumerator<Wait> Reward(int coins)
    {
        UserData.Instance.AddCoins(coins, "other", showAnimation: true);
        while (!slider.Finish()) yield return Wait.Frame;
        claimPopup.Show(coins);
    }

    /// <summary>The present has been taken.</summary>
    internal void BeginAgain() => FlowManager.SimpleAdShow(AdFlow.VoiceRepeat, () =>
    {
        // The player may have left while the ad was shown.
        if (!Node.Active) return;
        InitSlider();
        step = Run(StartAnalyzing());
    });

    /// <summary>Sound runs through the jelly.</summary>
    private void ShowWaves(float level, Node from)
    {
        const float Radius = 1.1f, Strength = .05f;
        meter.Level = Now == State.Recording ? level : 0;
        if (level < .1f) return;
        var at = from.Position;
        float swing = (float)Math.Sin(Clock.Time * 22);
        // The push swings to and fro about 3.5 times a second (22 / 2π), with a strength of at
        // most .05.
        Slimer.Instance?.Push(new Vector2(at.X, at.Y), Radius, new(0, 0, -level * Strength * swing));
    }

    // ---- the way out

    public void OnQuit()
    {
        // A second call during the ad would start another; OnEnable clears the flag for the next
        // visit.
        if (!Node.Active || isLeaving) return;
        isLeaving = true;
        Silence();
        PetStatus.AddHappiness(Happiness);
        FlowManager.SimpleAdShow(AdFlow.VoiceRepeat, () =>
        {
            Node.Active = false;
            MusicManager.Instance.FadeTo(MusicManager.Home);
            WubbixManager.Instance?.SetAppState(WubbixManager.State.Play, "");
        });
    }

    protected override void OnEnable()
    {
        isLeaving = false;
        debugAudioPanel.Node.Parent!.Active = DebugPanel.IsDeveloper;
    }

    protected override void OnDisable() => Silence();

    private void Silence()
    {
        // Comes first, or a waiting routine could go on and set Now again. At leaving this method
        // runs twice, from OnQuit and from OnDisable.
        step?.Stop();
        Now = State.None;
        Microphone.End();
        audioSource.Stop();
        RestoreVolume();
        PetFace.Instance?.SetVoiceRepeatState(false);
        PetFace.Instance?.SetIdleVoiceRepeat(false);
    }

    /// <summary>
    /// Reads the player's stored setting, which the mute leaves as it was because of
    /// setPlayerPrefs: false.
    /// </summary>
    private static void RestoreVolume() =>
        AudioManager.Instance.SetVolume(Stage.Current.Preferences.GetFloat(AudioManager.SfxVolumeKey, 1), setPlayerPrefs: false);
}
