using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The ad that may greet players who open the game or come back to it.</summary>
public sealed partial class WubbixManager
{
    private const string DELAY_COUNTER_KEY = "AppOpenDelayCounter";

    private DateTime nextOpenAppTime;

    /// <summary>UTC</summary>
    public void SetAppOpenNextAllowedDate(DateTime date) => nextOpenAppTime = date;

    /// <summary>Children see no way out of the game.</summary>
    public void TryHideElementsForCoppaUser()
    {
        if (GateManager.IsChild()) SocialLinksBar.Instance?.HideSocialLinksHolder();
    }

    /// <param name="source">"startup" or "pause".</param>
    /// <returns>Whether an ad was asked for.</returns>
    public bool ShowAppOpenAd(string source)
    {
        if (!MayGreetWithAd(source) || !IsPastFirstChances()) return false;
        AppManager.BusyPanelShow(true);
        AdManager.TryShowAd(AdFlow.AppOpen, AppManager.BusyPanelHide);
        return true;
    }

    private bool MayGreetWithAd(string source)
    {
        int mode = FirebaseHelper.GetInt("AppOpenAdMode", 0);
        if (mode == 0 || (mode == 2 && source == "startup")) return false;
        if (GateManager.IsChild() && FirebaseHelper.GetInt("ChildrenAppOpenAdEnabled", 0) == 1) return false;
        return !GateManager.IsGateRequired() && UserData.OnBoardingDone && nextOpenAppTime <= Clock.UtcNow
            && !(Ui.CommonUIManager.PhotoBoothPanel is { IsLive: true });
    }

    /// <summary>New players aren't greeted with ads; their first chances only count.</summary>
    private bool IsPastFirstChances()
    {
        int chances = Stage.Preferences.GetInt(DELAY_COUNTER_KEY);
        if (chances >= FirebaseHelper.GetInt(DELAY_COUNTER_KEY, 3)) return true;
        Stage.Preferences.SetInt(DELAY_COUNTER_KEY, chances + 1);
        return false;
    }
}
