using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>What has to wait until the player has answered the questions about age and consent.</summary>
public sealed partial class AppManager
{
    /// <summary>May be called again and again: the first call starts the ads, each one tells them anew how old the player is.</summary>
    public static void InitAds()
    {
        bool isMature = GateManager.IsSenior();
        Log.Message($"Initializing ads, is mature: {isMature}");
        CanvasUtils.SetCanvas("CrossProCanvas");
        AdManager.Init(isMature);
    }

    private async void ContinueAfterGate(Dictionary<string, object> generalData)
    {
        Try(GateManager.Hide);
        Try(() => WubbixManager.Instance?.TryHideElementsForCoppaUser());
        Try(() => CorvaneAds.OnKAdsReady += OnKAdsInitialized);
        Try(() => FirebaseAnalyticsHelper.StartAnalytics(GateManager.IsSenior()));
        Try(AskPermissionsThenInitAds);
        if (!GateManager.IsCoppaChild()) Try(GooglePlayGamesManager.Instance.SignIn);
        Try(() => IntroManager.Instance?.StartIntro());
        if (isFirstRun) AnalyticsEvent("FirstInit", generalData);
        await GameRestorePopup.ShowIfNeeded(restoreData);
        if (restoreData.HasChangedGame) Try(FollowRestoredGame);
        Try(StickersCreateData.InitStickersRCParams);
        if (UserData.CurrentLevel >= 1 && UserData.UserOpenedMP == 0) UserData.IsOld = true;
        Try(MPService.Instance.Initialize);
        Try(() => PlayRoomMenu.Instance?.ShowUnlockedWays());
        Try(UpdateBanner);
        Try(() => BottomMenu.Instance?.SetCountNewBadge());
        Try(GameRestorePopup.Hide);
        // What the player still has coming goes first; both need to know the stickers and the road.
        Try(Winnings.HandOver);
        if (UserData.OnBoardingDone) Try(ShowDailyReward);
    }

    private static void AskPermissionsThenInitAds()
    {
        // Otherwise the bottom bar starts them, with the next change of rooms.
        if (!NotifHelper.RequestAllPermissionsForStage(RequestStage.GateClose)) InitAds();
    }

    private void OnKAdsInitialized()
    {
        CorvaneAds.OnKAdsReady -= OnKAdsInitialized;
        Log.Message("The ads library is up.");
        FirebaseAnalyticsHelper.StartAnalytics(GateManager.IsSenior());
        TrackingManager.StartMMP();
    }

    private void FollowRestoredGame()
    {
        Try(() => IntroManager.Instance?.FinishIntro());
        Try(() => WubbixManager.Instance?.SetOnboardingState());
        Try(() => BottomMenu.Instance?.InitMode());
        Try(() => VisualXPFlyManager.Instance?.Init());
        Try(LuckyWheelManager.Instance.Init);
        Try(UserData.Instance.InitCoins);
        ShowSavedPet();
        Try(() => WubbixManager.Instance?.SetAppState(WubbixManager.State.Play));
    }
}
