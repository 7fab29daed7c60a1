/*
 * Works out which answer the present step could reveal, offers a film for it and shows what has
 * been earned. SetHintIfNeeded takes the element from FindHintElement and then clears the hint,
 * shows a stored answer or offers the button. A confirmed wish goes from RewardedConfirmed to
 * ShowFilm, which hands the result to the handler of the mode. Earned answers are kept in
 * QuestData by level and element, and a new try finds them there.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Challenges;

/// <summary>A film buys the answer to one step, or to all of them. What has been revealed stays so.</summary>
public sealed partial class QuestManager
{
    public enum RewardedMode
    {
        None = 0,

        /// <summary>One answer at a time, while playing.</summary>
        Hint = 1,

        /// <summary>All answers, after a try that failed.</summary>
        Solve = 2,
        /// <summary>
        /// Like Solve, but ShowSolutionTap opens the confirmation before the film.
        /// </summary>
        SolveWithConfirm = 3,
    }

    /// <summary>
    /// IsSolved wants every one of these and ShowSolutionHandler writes them all, so both must go
    /// on using the same list.
    /// </summary>
    private static readonly string[] AllElements = [PROTO, PROTO_COLOR, DECO, DECO_COLOR, DECO2, DECO_COLOR2];

    /// <summary>What the present step could reveal; empty when there is nothing to choose.</summary>
    private string hintElement = "";

    public static RewardedMode CurrentRewardedMode => (RewardedMode)FirebaseHelper.GetInt("QuestRewardedMode", 2);

    /// <summary>The player has seen a film for all answers.</summary>
    private bool IsSolved => CurrentRewardedMode != RewardedMode.None && Array.TrueForAll(AllElements, element => QuestData.ReadHint(currentLevelIndex, element));

    public void SetHintIfNeeded()
    {
        if (!AppManager.Ready) return;
        hintElement = FindHintElement();
        // An answer already earned needs no film. The button is only for Hint mode; in the other
        // modes an answer not yet earned changes nothing on the screen here.
        if (hintElement.Length == 0 || CurrentRewardedMode == RewardedMode.None)
        {
            HideHintButton();
            HideElementHint();
        }
        else if (QuestData.ReadHint(currentLevelIndex, hintElement)) ShowElementHint();
        else if (!IAPManager.NoAds && CurrentRewardedMode == RewardedMode.Hint && currentLevelIndex >= FIRST_LEVEL_WITH_HELP
            && AdManager.IsAvailable(AdFlow.QuestHint, sendFailureAnalytics: true))
            ShowHintButton();
    }

    public void ShowHintButton() => panel.Corners.HintGroup.IsShown = true;
    public void HideHintButton() => panel.Corners.HintGroup.IsShown = false;

    public void HintButtonTap()
    {
        panel.HintConfirm.Show();
        Report("HintButton", ("hintElement", hintElement));
    }

    public void ShowSolutionTap()
    {
        if (CurrentRewardedMode == RewardedMode.SolveWithConfirm) panel.HintConfirm.Show();
        else RewardedConfirmed();
    }

    public void RewardedConfirmed()
    {
        AppManager.CrashlyticsLog("Rewarded for quest solution");
        if (CurrentRewardedMode == RewardedMode.Hint) HintTaken();
        else ShowFilm(AdFlow.QuestSolve, ShowSolutionHandler);
    }

    private void HintTaken()
    {
        AppManager.CrashlyticsLog("Rewarded for hint");
        ShowFilm(AdFlow.QuestHint, HintAdHandler);
        Report("HintTaken", ("hintElement", hintElement));
    }

    private void HintAdHandler(AdResult result)
    {
        AppManager.CrashlyticsLog("Hint taken");
        // Only a film seen to its end is rewarded. After any other result the button stays as long
        // as another film could be shown.
        if (result == AdResult.Finished)
        {
            QuestData.WriteHint(currentLevelIndex, hintElement, used: true);
            ShowElementHint();
        }
        else if (!AdManager.IsAvailable(AdFlow.QuestHint)) HideHintButton();
    }

    /// <summary>The level that has just failed begins anew, and every step shows its answer.</summary>
    private void ShowSolutionHandler(AdResult result)
    {
        AppManager.CrashlyticsLog("Quest solution taken");
        if (result != AdResult.Finished) return;
        // Elements for which this level has no choice are written too, because IsSolved would
        // otherwise stay false.
        foreach (string element in AllElements) QuestData.WriteHint(currentLevelIndex, element, used: true);
        Report("QuestSolutionTaken");
        StartLevel(QuestStartSource.AdSolve, showSplash: false, skipAd: true, currentLevelIndex);
    }

    private void ShowFilm(AdFlow flow, Action<AdResult> seen)
    {
        panel.HintConfirm.Node.Active = false;
        AppManager.BusyPanelShow(false);
        // When no film starts, none of the callbacks will come, so the busy panel has to be hidden
        // here.
        if (!AdManager.ShowIfAvailable(flow, () => End(AdResult.Finished), () => End(AdResult.Failed), () => End(AdResult.Skipped))) AppManager.BusyPanelHide();

        void End(AdResult result)
        {
            AppManager.BusyPanelHide();
            // If the quest was left while the film ran, its result is dropped; there is no step
            // left to show it in.
            if (IsActive) seen(result);
        }
    }

    private string FindHintElement()
    {
        var level = currentLevelData;
        // An open colour tray with nothing to choose gives "" below: not a colour, and not the
        // decoration either, since that case wants the tray closed.
        bool hasColors = panel.DecoColors is { IsOpen: true, HasChoice: true } && DecoColorOptions.Count > 1;
        return state switch
        {
            State.ProtoSelect when level.HasProtoOptions => PROTO,
            State.ColorSelect when level.HasProtoColorOptions => PROTO_COLOR,
            State.ChildrenSelect when hasColors => IsSecondDeco ? DECO_COLOR2 : DECO_COLOR,
            State.ChildrenSelect when !panel.DecoColors.IsOpen => IsSecondDeco ? DECO2 : DECO,
            _ => "",
        };
    }
}
