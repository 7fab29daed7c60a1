/*
 * Runs one dance from start to end: it dresses the pet, plays a track and hands the steps to the
 * Dance routine. StartGame clears any earlier run, chooses the volume, starts a track through
 * CalcInterval and only then starts the routine. The home button and an app pause both lead to
 * Ask, whose popup answers with Resume or OnQuit. OnQuit shows an ad and then goes through
 * OnGameFinalize, which undoes what StartGame set up. The gamePaused flag is shared by all these
 * paths and decides whether a pause still holds.
 */
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Minigames;

/// <summary>The pet dances to the player's swipes: an arrow on the beat, twenty right ones for all the stars.</summary>
public sealed partial class RhythmGame : Component, IUpdated, IPaused
{
    private const string PLAYED_KEY = "RhythmGamePlayed", Body = "__proto_jiggly", Colour = "GrapePurple";

    /// <summary>Whoever has turned the music down further dances in silence.</summary>
    private const float QuietPlayer = .5f, TrackVolume = .6f;

    private const int DanceForAchievement = 5;

    private readonly DanceTracks set = DataFile.Read<DanceTracks>("data/minigames/dance.json", static set => set.IsPlayable);
    private readonly AudioSource musicPlayer = Stage.Current.Sounds.NewSource();
    private DanceTrack[] shuffledTracks = [];
    private int currentTrack;
    private float userVolume;
    private Routine? dance, fade;
    private bool gamePaused;

    public static RhythmGame? Instance => Stage.Current.Scenes.Get<RhythmGame>();

    public static bool PlayedAtLeastOnce => Stage.Current.Preferences.Has(PLAYED_KEY);

    /// <summary>0 ends after a dance; with others the next one follows, and 2 says so.</summary>
    public static int RhythmFinishMode => FirebaseHelper.GetInt("RhythmFinishMode", 2);

    /// <summary>
    /// Valid only after the first CalcInterval, since the list is empty until then.
    /// </summary>
    private DanceTrack Track => shuffledTracks[currentTrack];

    // ---- the way in

    public void StartGame()
    {
        // Ends a dance that still runs, so that two routines never share the player; it does
        // nothing when the node is inactive.
        OnGameFinalize();
        // At exactly .5 the player counts as quiet. The track still plays at volume 0, because the
        // dance needs its running time.
        userVolume = MusicManager.Instance.Volume > QuietPlayer ? TrackVolume : 0;
        AppManager.AnalyticsEvent("RhythmGameStarted");
        Stage.Preferences.SetInt(PLAYED_KEY, 1);
        MusicManager.Instance.FadeTo(MusicManager.Silence);
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Rhythm, "");
        Node.Active = true;
        ResetView();
        FingerPanel.Instance?.Hide();
        DressForTheDance();
        // Counts starts, not finished dances. The equality asks for the achievement on the fifth
        // start alone.
        if (++UserData.RhythmCount == DanceForAchievement) GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.FIFTH_DANCE);
        CalcInterval();
        dance = Run(Dance());
    }

    private void DressForTheDance()
    {
        WubbixManager.Instance?.LoadSavedSlime(Body);
        WubbixManager.ShowColor(CreateData.Instance.AllProtoColors.GetValueOrDefault(Colour));
        if (Slimer.Instance is { } slimer) slimer.SpecialEffect = SpecialEffect.LightFastPulse;
        PetFace.Instance?.SetRhythm(true);
        DiscoVFX.Instance?.Show();
    }

    /// <summary>Begins the next track: its beats are the clock of the dance.</summary>
    private void CalcInterval()
    {
        // The first call steps from 0 to 1, past the empty list, and so shuffles and begins at 0.
        // With three tracks the places run 0, 1, 2, and then 3 brings a new shuffle.
        if (++currentTrack >= shuffledTracks.Length)
        {
            shuffledTracks = set.Heard;
            GameUtils.Shuffle(shuffledTracks);
            currentTrack = 0;
        }
        musicPlayer.Stop();
        musicPlayer.Clip = Stage.Sounds.Library.Music(Track.Music);
        musicPlayer.Volume = userVolume;
        musicPlayer.Play();
        Log.Message("Current clip: " + Track.Music);
    }

    // ---- the way out

    public void OnHomeClicked() => Ask(fadeOut: .2f);

    /// <summary>Whoever comes back finds the dance waiting.</summary>
    public void OnPause(bool isPaused)
    {
        // No popup without a dance, on top of an earlier question, or when an ad is playing.
        // Coming back resumes nothing by itself; the popup does.
        if (isPaused && dance is not null && !gamePaused && !AdManager.IsPlayingAd) Ask(fadeOut: 0);
    }

    public void OnQuit()
    {
        PetStatus.AddHappiness(currentProgress);
        ShowInterstitial(FinalizeAfterAd);
    }

    public void Resume()
    {
        // Cleared first: a Pause that is still fading out checks this flag and then leaves the
        // music running.
        gamePaused = false;
        fade?.Stop();
        musicPlayer.Play();
        fade = Run(Fade(0, userVolume, .2f));
    }

    private void Ask(float fadeOut)
    {
        // Must be set before Pause runs, which gives up when it finds the flag cleared.
        gamePaused = true;
        Run(Pause(fadeOut));
        CommonUIManager.GameQuitPopup?.Show(OnQuit, Resume);
    }

    /// <summary>The music goes on later from where it is now, and with it the arrows.</summary>
    private IEnumerator<Wait> Pause(float seconds)
    {
        // Taken before the fade, during which the track runs on: asked at 10 s with a fade of .2
        // s, it stops near 10.2 and is set back to 10.
        double place = musicPlayer.Time;
        arrow.Fire(IDLE);
        FingerPanel.Instance?.Hide();
        fade?.Stop();
        if (seconds > 0) yield return Wait.For(Fade(userVolume, 0, seconds));
        // The player may have answered already.
        if (!gamePaused) yield break;
        musicPlayer.Pause();
        musicPlayer.Time = place;
    }

    private IEnumerator<Wait> Fade(float from, float to, float seconds)
    {
        for (float t = 0; t < seconds; t += Clock.Delta)
        {
            musicPlayer.Volume = Easings.Apply(from, to, t, seconds, EaseFunc.Linear);
            yield return Wait.Frame;
        }
        // The loop ends short of the goal: from 0 to .6 in .2 s with frames of .08 s it sets 0,
        // .24 and .48, and this line adds the .6. With zero seconds it is the only step.
        musicPlayer.Volume = to;
    }

    private static void ShowInterstitial(Action afterAdAction)
    {
        AppManager.DelayUpdateBanner();
        FlowManager.SimpleAdShow(AdFlow.Rhythm, afterAdAction);
    }

    private void FinalizeAfterAd()
    {
        // If the dance has already been ended, the home music and the app state are left alone.
        if (!OnGameFinalize()) return;
        MusicManager.Instance.FadeTo(MusicManager.Home);
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Play, "");
    }

    /// <summary>The pet has its own body and face again.</summary>
    /// <returns>False when nobody dances.</returns>
    public bool OnGameFinalize()
    {
        if (!Node.Active) return false;
        dance?.Stop();
        // OnPause takes null as no dance, so a later app pause asks nothing.
        dance = null;
        (gamePaused, expectingSwipe) = (false, false);
        musicPlayer.Stop();
        levelDonePanel.Hide();
        Node.Active = false;
        if (Slimer.Instance is { } slimer) slimer.SpecialEffect = SpecialEffect.None;
        AppManager.Try(() => WubbixManager.Instance?.LoadSavedSlime(""));
        PetFace.Instance?.SetRhythm(false);
        DiscoVFX.Instance?.Hide();
        return true;
    }
}
