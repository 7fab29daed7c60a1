/*
 * Decides which ways out of the play room are there, from onboarding, sleep, remote configuration
 * and unlocked features. RoomMenu calls OnShow whenever the room is set active, even if it already
 * was; OnShow runs the Set methods and then places the finger. The Set methods also work alone
 * when one condition changes, as OnGames does for the wheel and a store update for the dance.
 * Update keeps the moles' mark and countdown current in between.
 */
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The room where the pet is played with, and the ways to everything else that is fun.</summary>
public sealed partial class PlayRoomMenu : RoomMenu, IUpdated
{
    /// <summary>None until its scene is there.</summary>
    public static PlayRoomMenu? Instance => Stage.Current.Scenes.Get<PlayRoomMenu>();

    /// <summary>0 no dance, 2 it always costs a video, 3 only the first one is free, other numbers are free.</summary>
    public static int RhythmMode => FirebaseHelper.GetInt("RhythmMode", 1);
    public static int RhythmMinLevel => FirebaseHelper.GetInt("RhythmMinLevel", 4);
    public static int VoiceRepeatLevel => FirebaseHelper.GetInt("VoiceRepeatLevel", 4);

    private static bool IsAwakeAndKnown => UserData.OnBoardingDone && !PetStatus.Sleeping;

    protected override void OnShow()
    {
        // Asks only for onboarding, so the games, like the lucky wheel, stay reachable while the
        // pet sleeps.
        GamesButtonHolder.Active = UserData.OnBoardingDone && GamesMenu.Instance is { HasGames: true };
        CreatorHolder.Active = IsAwakeAndKnown;
        ShowUnlockedWays();
        SetOpenIDButton();
        SetDailyMissionsButton();
        SetHTMButton();
        SetLuckyWheelButton();
        // Must come last, because it reads the Active flags that the calls above have set.
        ShowFinger();
    }

    // ---- which ways are open

    /// <summary>Those that the road brings; again as soon as it is known at the start.</summary>
    public void ShowUnlockedWays()
    {
        SetRhythmButton();
        SetVoiceRepeatButton();
    }

    /// <summary>
    /// The parameter lets the method subscribe to OnStoreUpdate; the body doesn't read it.
    /// </summary>
    public void SetRhythmButton(string? productId = null)
    {
        bool isUnlocked = IsUnlocked(PimboFeatureType.RhythmDance);
        // With RhythmShowMode 1 a locked dance is shown too, and a press on it explains the level.
        RhythmButtonHolder.Active = IsAwakeAndKnown && RhythmMode >= 1
            && (isUnlocked || FirebaseHelper.GetInt("RhythmShowMode", 0) == 1);
        // OnRhythmPress reads this badge to decide whether a video is due. In mode 3 with
        // RhythmCount 0 there is none; from count 1 on there is, unless NoAds is set.
        rhythmRVBadge.Active = !IAPManager.NoAds && (RhythmMode == 2 || (RhythmMode == 3 && UserData.RhythmCount > 0));
        if (!RhythmButtonHolder.Active) return;
        // Wiggles until the first dance has been counted. A missing PetFace counts as not sick.
        if (isUnlocked && UserData.RhythmCount == 0 && PetFace.Instance is not { IsSick: true }) rhythmButtonAnim.Fire(CTA);
    }

    public void SetVoiceRepeatButton()
    {
        VoiceRepeatHolder.Active = IsAwakeAndKnown && FirebaseHelper.GetInt("VoiceRepeatMode", 0) == 1
            && IsUnlocked(PimboFeatureType.Microphone);
        if (VoiceRepeatHolder.Active && UserData.VoiceRepeatCount == 0 && PetFace.Instance is not { IsSick: true }) voiceButtonAnim.Fire(CTA);
    }

    public void SetOpenIDButton()
    {
        if (TopMenu.Instance is { } top) top.IdHolder.Active = IsAwakeAndKnown && PetIDHandler.IsActive;
    }

    public void SetDailyMissionsButton()
    {
        if (TopMenu.Instance is { } top) top.MissionsHolder.Active = IsAwakeAndKnown && DailyMissionsManager.IsActive;
    }

    public void SetHTMButton() => HTMHolder.Active = IsAwakeAndKnown && HitTheMoleManager.IsMainIconEnabled;

    /// <summary>
    /// OnGames calls this right after raising GamesPressCount, so the first press can already bring
    /// the wheel.
    /// </summary>
    public void SetLuckyWheelButton() =>
        LuckyWheelHolder.Active = UserData.OnBoardingDone && LuckyWheelManager.IsAvailable && UserData.GamesPressCount > 0;

    // ---- the moles' refill

    public void Update()
    {
        if (!HTMHolder.Active) return;
        // With no hits left and five minutes to go, the countdown replaces the exclamation mark.
        // With hits left, or once the time reaches zero, the mark is back.
        bool isWaiting = HitTheMoleManager.GetHitsLeft() <= 0 && MoleHammer.Instance.UntilRefill > TimeSpan.Zero;
        htmIconMessage.Active = !isWaiting;
        // Cheap to set again and again: the setter lines the buttons up anew only when the value
        // changes.
        HTMHolder.Get<SideButton>()!.HasHanging = isWaiting;
    }

    /// <summary>
    /// Init runs this once, so there is one subscription, which OnDestroy must remove; otherwise
    /// the event would go on calling a destroyed menu. An update matters because NoAds decides
    /// about the badge.
    /// </summary>
    protected override void OnInit() => IAPManager.OnStoreUpdate += SetRhythmButton;
    protected override void OnDestroy() => IAPManager.OnStoreUpdate -= SetRhythmButton;

    private static bool IsUnlocked(PimboFeatureType feature) => PimboFeatureService.Instance.IsFeatureAvailable(feature);
}
