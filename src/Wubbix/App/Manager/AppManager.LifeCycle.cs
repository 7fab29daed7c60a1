using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Services;

namespace Wubbix.App;

/// <summary>What happens in every frame, when the game goes to the background and when it comes back.</summary>
public sealed partial class AppManager
{
    private const string LastSessionTimeKey = "lastSessionTime";

    /// <summary>Who is away for longer comes back as if the game had just been opened.</summary>
    private static readonly TimeSpan LongAway = TimeSpan.FromHours(1);

    public void Update()
    {
        UserEngagement.Update();
        if (ready && !AdManager.IsPlayingAd) curScreenTimer += Clock.Delta;
        // Players poke the slime with as many fingers.
        if (Stage.Fingers.Active.Count == 3 && DebugPanel.IsDeveloper) CommonUIManager.DebugMenuScreen?.Show();
    }

    public void OnPause(bool isPaused)
    {
        if (isPaused) Pause();
        else Resume();
    }

    private static void ShowDailyReward() => CommonUIManager.DailyRewardPanel?.ShowIfNeeded();

    private void Pause()
    {
        Try(() => RegisterScreen(""));
        GameUtils.SetPrefsDate(LastSessionTimeKey, Clock.UtcNow);
        ResetAnalyticsScreen();
        Try(PetStatus.Save);
        Try(CreateData.Instance.SaveLongLocks);
        Stage.Preferences.Flush();
    }

    private void Resume()
    {
        if (FirebaseHelper.IsInitialized) FirebaseHelper.StartRemoteConfigFetch();
        else FirebaseHelper.Initialize(OnFirebaseInitialized);
        if (delayUpdateBanner && ready)
        {
            delayUpdateBanner = false;
            GameUtils.DelayedFrameActionInvoke(this, UpdateBanner, 1);
        }
        var now = Clock.UtcNow;
        if (now - GameUtils.GetPastDate(LastSessionTimeKey, now) <= LongAway) return;
        appOpenTime = now;
        isFirstSession = false;
        if (WubbixManager.Instance?.GetAppState() != WubbixManager.State.Game) Try(ShowDailyReward);
    }
}
