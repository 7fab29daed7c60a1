/*
 * Holds what the keys of the debug menu do. Most commands change a state or call a manager
 * directly; those on an Instance that may be null do nothing while it is missing. Time goes
 * through SkipHours, levels through GoToLevel and coins through AddCoins, which also refresh what
 * is shown. Commands that change something written on a key call RefreshLabels after the change,
 * or the menu would show the old state.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Services;

public sealed partial class DebugMenuScreen
{
    private const int Coins = 10_000, MostHits = 99;

    // ---- time and level

    public void AddDay() => SkipHours(24);
    /// <summary>
    /// The .0 matters: 1 / 6 in whole numbers would be 0 and skip nothing.
    /// </summary>
    public void Add10m() => SkipHours(1 / 6.0);
    public void Add1m() => SkipHours(1 / 60.0);

    public void AddLevel()
    {
        // On the last milestone a press does nothing at all, whereas GoToLevel would still refresh
        // the road.
        if (UserData.CurrentLevel < MPService.LastMilestoneIndex) GoToLevel(UserData.CurrentLevel + 1);
    }

    public void LastLevel() => GoToLevel(MPService.LastMilestoneIndex);

    /// <summary>The way to the end of the road can be played from there.</summary>
    public void ReachLast() => GoToLevel(MPService.LastMilestoneIndex - 1);

    /// <summary>The pet has taught everything.</summary>
    public void SetOnboardingDone()
    {
        UserData.OnboardingState = PetOnboardingState.Done;
        FingerPanel.Instance?.Hide();
        IntroManager.Instance?.FinishIntro();
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Play);
    }

    // ---- things

    public void MoreMoney() => AddCoins(Coins);
    public void LessMoney() => AddCoins(-Coins);
    public void UnlockAll() => CreateData.Instance.UnlockAll();
    public void StickerIncreaseScore() => GameUtils.DelayedActionInvoke(this, static () => StickerProgressData.IncreaseProgress(.9f), .2f);

    public void SkipCapsuleTimer() => GachaManager.Instance?.DebugSkipTimer();

    public void StickersSwitchDebugMode()
    {
        StickersCreateData.IsDebugMode = !StickersCreateData.IsDebugMode;
        RefreshLabels();
    }

    // ---- pet

    public void FillAllMeters()
    {
        // Filled before the freezing calls, so that these start from full meters.
        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = PetStatus.Wakefullness = 1;
        PetStatus.FreezeCleanliness();
        PetStatus.FreezeFullness();
        PetStatus.FreezeWakefullness();
        PetStatus.FreezeHappiness();
    }

    public void ForceCrying() => PetFace.Instance?.ForceCrying();
    public void ForceDirtyTooth() => PetFace.Instance?.ForceDirtyTooth();

    /// <summary>It breaks out once the menu is closed.</summary>
    public void ForceSickness() => DirtManager.Instance?.ForceSickness();

    public void ForcePoop() => DirtManager.Instance?.ForcePoop();
    public void FlyingChest() => FloatingOffersPanel.Instance?.FlyingBonusManager.DebugShow(AdFlow.FlyingChest);
    public void FlyingWheel() => FloatingOffersPanel.Instance?.FlyingBonusManager.DebugShow(AdFlow.FlyingLuckyWheel);

    public void ForceFallInLove()
    {
        // The meters are filled at once; a tenth of a second later the menu closes, and only then
        // does the pet fall in love.
        FillAllMeters();
        GameUtils.DelayedActionInvoke(this, () =>
        {
            // Nobody falls in love behind a popup.
            Hide();
            PetFace.Instance?.SetPimboInLove();
        }, .1f);
    }

    public void SetDirtAndSickEnabled(bool isOn)
    {
        DirtManager.IsDirtAndSickEnabled = isOn;
        // Switching off must also end a sickness that has already broken out. A healthy pet is
        // left alone.
        if (!isOn && PetFace.Instance is { IsSick: true }) DirtManager.Instance?.Heal();
        WubbixManager.Instance?.RefreshDirt();
        RefreshLabels();
    }

    /// <summary>What isn't a number means none.</summary>
    public void SetHTMHits()
    {
        // A failed parse leaves 0, also for a number too large for an int.
        _ = int.TryParse(htmHitsInput.Text, out int hits);
        // "7" stays 7, "-5" becomes 0 and "250" becomes 99.
        hits = Math.Clamp(hits, 0, MostHits);
        Stage.Preferences.SetInt(MoleHammer.MOLE_HITS_KEY, hits);
        // Written back so that the field shows what was really stored.
        htmHitsInput.Text = hits.ToString();
    }

    // ---- the running minigame

    public void NextRound() => AppManager.CurrentGame?.DebugPlayRound(AppManager.CurrentGame.CurrentRoundIndex + 1);

    /// <summary>
    /// In any other minigame, or in none, the cast gives null and nothing happens.
    /// </summary>
    public void PufferBomb() => (AppManager.CurrentGame as PuffersManager)?.Game.DebugRandomBomb();

    /// <summary>The fruit game plays by itself.</summary>
    public void DropFruit() => (AppManager.CurrentGame as FruitGameManager)?.Game.LetAIPlay();

    // ---- tools

    private static bool HasInternet => OutsideServices.Current.ForcedReachability != NetworkReachability.NotReachable;

    public void PlayHaptic() => VibrationManager.PlayHaptic(hapticDropdown.Value);

    /// <summary>The pet keeps what it hears.</summary>
    public void RecordSound()
    {
        // The menu is closed before the listening starts.
        Hide();
        AudioDetection.Instance?.StartMinigame();
    }

    public void PlayRecording() => AudioDetection.Instance?.PlayRecordedClip();
    public void ToggleDebugChangers() => BottomMenu.Instance?.ToggleDebugChangers();
    public void ToggleDebugVisibility() => DebugPanel.Instance?.ToggleVisibility();

    /// <summary>Off, the game acts as if there were none: our other games stand in for ads.</summary>
    public void ToggleInternet()
    {
        // Null lifts the override instead of claiming a connection, so the device's real state
        // counts again. HasInternet looks only at the override and is true even for a device that
        // is offline.
        OutsideServices.Current.ForcedReachability = HasInternet ? NetworkReachability.NotReachable : null;
        RefreshLabels();
    }

    /// <summary>Off, the game acts as if it had been bought without ads.</summary>
    public void ToggleNoAds()
    {
        ApplicationHelper.DebugNoAds = !ApplicationHelper.DebugNoAds;
        // The banner is brought up to date right away, as the flag has just changed.
        AppManager.UpdateBanner();
        RefreshLabels();
    }

    public void ForgetPurchases() => IAPManager.Instance?.ClearAll();

    public void ForceNotification()
    {
        // Only sets the flag; the message asks the player to leave the app, as the notification
        // comes after that.
        NotifHelper.ForceNotificationNow = true;
        InAppMessage.Show("Leave app in order to get a notification in a few seconds");
    }

    public void ShowColours() => CommonUIManager.ColorGraphPanel?.Show();

    public void AskForStars()
    {
        Hide();
        CommonUIManager.RatingManager?.Ask();
    }

    private void SkipHours(double hours)
    {
        AppManager.PromoteUserTime(hours);
        RefreshLabels();
    }

    /// <summary>
    /// Climbs one milestone at a time: from 5 to 8 takes three calls, so none is jumped over. It
    /// never goes down: on the last level, "Last but one" leaves the level as it is. The loop ends
    /// only because each call raises CurrentLevel.
    /// </summary>
    private void GoToLevel(int level)
    {
        // Kept before the climb, because the road's refresh needs both the old and the new level.
        int from = UserData.CurrentLevel;
        while (UserData.CurrentLevel < level) UserData.GoToNextMilestone();
        RefreshLabels();
        MPService.Instance.Refresh(from, UserData.CurrentLevel);
    }

    private static void AddCoins(int coins)
    {
        // A negative amount takes coins away, which is how LessMoney works. The panel is refreshed
        // afterwards, with its animation.
        UserData.Instance.AddCoins(coins, "other");
        CoinsPanel.Instance?.Refresh(skipAnim: false);
    }
}
