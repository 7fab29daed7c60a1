/*
 * Brings the game up as a coroutine, so that frames go on while it waits. InitApp waits for the
 * configuration and consent, then for the ads, sets up the features, shows the saved pet and opens
 * the gate, and only then sets ready. Steps wrapped in Try may fail without stopping the rest. The
 * waits for configuration and ads have time limits, so a silent service delays the start but
 * doesn't block it.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>The start of the game, step by step.</summary>
public sealed partial class AppManager
{
    /// <summary>Seconds.</summary>
    private const float LongestConfigurationWait = 1, LongestAdsWait = 6, LongestAdsWaitOfFirstRun = 10;

    private IEnumerator<Wait> InitApp()
    {
        CrashlyticsLog("beginning of InitApp()");
        yield return Wait.Frame;

        // With questions still open, the ads are left to ContinueAfterGate, which runs after the
        // answers.
        bool loadAds = !GateManager.HasQuestions();
        if (loadAds)
        {
            yield return Wait.For(WaitForConfiguration());
            // On its own, so that the start goes on when it fails.
            var reconsent = Run(GateManager.WaitForGDPRReconsent());
            yield return Wait.Until(() => reconsent is not { IsRunning: true });
            Try(() => FirebaseAnalyticsHelper.StartAnalytics(GateManager.IsSenior()));
            Try(InitAds);
        }
        CrashlyticsLog("InitApp() - after InitAds()");
        Try(VibrationManager.Init);
        yield return Wait.Frame;

        yield return Wait.For(WaitForAds(loadAds));
        CrashlyticsLog("InitApp() - after ads ready");
        yield return Wait.Frame;

        if (!FirebaseHelper.IsInitialized) LogException("Unable to init Firebase", null, this);
        // Starts out empty so that ContinueAfterGate still gets a dictionary when ReportStart
        // throws.
        Dictionary<string, object> generalData = [];
        Try(() => generalData = ReportStart());
        InitFeatures();
        yield return Wait.Frame;
        ShowSavedPet();
        yield return Wait.Frame;

        if (UserData.OnboardingState <= PetOnboardingState.IntroSlimeAppear)
        {
            AddScene(FlowManager.SCENE_INTRO);
            // ContinueAfterGate starts the intro through IntroManager.Instance and skips it when
            // that is null, so the scene must be there before the gate.
            yield return Wait.Until(() => !IsLoading(FlowManager.SCENE_INTRO));
        }
        // Only hands over a callback: the start goes on and sets ready even while the player is
        // still answering.
        Try(() => GateManager.ShowIfNeeded(() => ContinueAfterGate(generalData)));
        yield return Wait.Frame;

        ready = true;
        Try(() => WubbixManager.Instance?.RefreshTop());
        // Else they come once the daily reward has gone.
        if (CommonUIManager.DailyRewardPanel is not { IsLive: true }) Try(() => DailyMissionsManager.Instance?.Init());
        // Popups that came up before didn't count.
        Try(UpdateBanner);
        CrashlyticsLog("end of InitApp()");
        // Comes last, so that callbacks from CallWhenReady find ready set and the features set up.
        Stage.One<StartCallbacks>().WhenReady?.Invoke();
    }

    private IEnumerator<Wait> WaitForConfiguration()
    {
        // When Firebase is already up, the loop passes no frame, the time stays equal and nothing
        // is logged.
        double start = Clock.Time;
        while (!FirebaseHelper.IsInitialized && Clock.Time - start < LongestConfigurationWait) yield return Wait.Frame;
        if (Clock.Time > start)
            Log.Message($"AppManager.InitApp - firebase init wait for {Clock.Time - start} seconds. IsInitialized: {FirebaseHelper.IsInitialized}");
    }

    private IEnumerator<Wait> WaitForAds(bool loadAds)
    {
        double start = Clock.Time;
        float limit = isFirstRun ? LongestAdsWaitOfFirstRun : LongestAdsWait;
        bool isAdReady = false, appOpenInitDisplayed = false;
        while (true)
        {
            // Checked before the exits, so an ad that is already loaded is shown even if the wait
            // ends in this pass; the flag keeps it to one.
            if (!appOpenInitDisplayed && AdManager.IsStandardAdLoaded(AdType.AppOpen))
            {
                WubbixManager.Instance?.ShowAppOpenAd("startup");
                appOpenInitDisplayed = true;
            }
            // Once true it stays true. Without ads to load it is true at once, and only Firebase
            // and its remote configuration are waited for.
            isAdReady = isAdReady || !loadAds || AreAdsReady();
            if (isAdReady && FirebaseHelper.IsInitialized && FirebaseHelper.IsRemoteConfigReady) yield break;
            // Tested after success, so services that come up in the last pass still count. Only
            // this way out reaches the InitTimeout event; the other leaves the coroutine.
            if (Clock.Time - start > limit) break;
            yield return Wait.Frame;
        }
        AnalyticsEvent("InitTimeout", new()
        {
            ["firebase"] = FirebaseHelper.IsInitialized, ["firebaseremoteconfig"] = FirebaseHelper.IsRemoteConfigReady,
            ["adready"] = isAdReady, ["settingsready"] = false,
        });
    }

    /// <summary>Also when none will be shown for now.</summary>
    private bool AreAdsReady() =>
        isFirstRun || IAPManager.NoAds || OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable
        || (AdManager.IsStandardAdLoaded(AdType.Interstitial) && AdManager.IsStandardAdLoaded(AdType.Rewarded));

    /// <summary>The order matters: each of these relies on those before it. One that fails must not lock the player out.</summary>
    private void InitFeatures()
    {
        Try(RestoreManager.LoadData);
        Try(MPService.Instance.PreInitialize);
        // FollowRestoredGame repeats this step and the next two after a restore, so they must bear
        // a second run.
        Try(() => BottomMenu.Instance?.InitMode());
        Try(() => VisualXPFlyManager.Instance?.Init());
        Try(LuckyWheelManager.Instance.Init);
        Try(UserData.Instance.LateInit);
        Try(CreateData.Instance.LateInit);
        Try(() => GachaManager.Instance?.OnAppInit());
    }

    /// <summary>
    /// Runs once during the start and again from FollowRestoredGame, which puts the restored pet in
    /// place of the one shown before.
    /// </summary>
    private void ShowSavedPet()
    {
        Try(() => WubbixManager.Instance?.LoadSavedSlime());
        Try(() => PetFace.Instance?.Init());
        Try(() => WubbixManager.Instance?.LoadSavedPet());
    }
}
