/*
 * Shows the player a move, with the solution that the search has left in lastFoundSolution. In the
 * lesson, SetOnboarding darkens all but one chain after each search, until UnsetOnboarding lifts
 * the dark and stores the lesson as done. Later, Update calls ShowTip when the player has idled
 * long enough, and HideTip takes hand and highlight away.
 */
namespace Wubbix.Minigames;

/// <summary>The first chain is explained; whoever later finds none is helped.</summary>
public sealed partial class PuffersGame
{
    /// <summary>Leaves only one chain in the light, and the hand shows how to draw it.</summary>
    private void SetOnboarding(List<PufferBall> solution)
    {
        if (!IsTutorial) return;
        foreach (var ball in gamePuffers) ball.SetOnboarding(true, hidden: !solution.Contains(ball));
        // Each search comes through here again, so the dark is laid only once, while the balls and
        // the hand's path are renewed.
        if (!JarHider.IsShown())
        {
            manager.PuffersProgressPanel.LieInTheDark(true);
            JarHider.Show(0);
        }
        FingerPanel.Instance?.ShowPath(solution.ConvertAll(static ball => ball.Node), 1.3f, 2);
    }

    private void UnsetOnboarding()
    {
        if (!IsTutorial) return;
        foreach (var ball in gamePuffers) ball.SetOnboarding(false, false);
        JarHider.Hide(now: false, removeClones: false);
        // The panel returns to its usual order only when the dark has faded.
        GameUtils.DelayedActionInvoke(this, () => manager.PuffersProgressPanel.LieInTheDark(false), JarHider.FadeOutDuration);
        UserData.SetTutorialDone(manager.GameID);
    }

    private void ShowTip()
    {
        // Restarted even if no tip can be shown, so the next attempt waits the full TipDelay.
        timer = 0;
        if (!UserData.OnBoardingDone || FingerPanel.Instance is not { } finger || finger.IsActive(true)) return;
        // The balls may have moved since the last search, so a stale solution gives no tip and
        // clears the highlight.
        var solution = ValidateSolution(lastFoundSolution) ? lastFoundSolution : null;
        manager.PuffersProgressPanel.SetHighlight(solution is { Count: > 1 } ? solution[0].Type : null);
        if (solution is null) return;
        if (solution.Count > 1) finger.ShowPath(solution.ConvertAll(static ball => ball.Node), 0, 3);
        else finger.ClickAndGo(solution[0].Node, 0, allowInPopup: false);
    }

    private void HideTip()
    {
        FingerPanel.Instance?.Hide();
        manager.PuffersProgressPanel.SetHighlight(null);
    }
}
