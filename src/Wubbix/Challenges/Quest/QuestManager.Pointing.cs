/*
 * Finds the card that holds the right answer for the present step and has the onboarding panel
 * point at it. PointAtAnswer does the work for both uses: a revealed hint comes without words, the
 * tutorial adds its question. In the tutorial's colour step the answer waits until OnTipClosed,
 * after the player has looked at the target.
 */
namespace Wubbix.Challenges;

/// <summary>The first recipe is shown card by card. Later ones only point at what has been revealed.</summary>
public sealed partial class QuestManager
{
    public void ShowElementHint()
    {
        HideHintButton();
        PointAtAnswer(asElementHint: true);
    }

    public void HideElementHint() => panel.Onboard.Hide();

    /// <summary>Another look at the target.</summary>
    public void ShowTip()
    {
        panel.Onboard.HideWords();
        panel.Tip.Show();
        Report("QuestTip", ("levelName", currentLevelData.LevelName));
    }

    /// <summary>For the colour the player is sent to look at the target first.</summary>
    public void ShowOnboarding()
    {
        if (state == State.ColorSelect) panel.Onboard.SuggestTip(panel.Corners.Tip);
        else PointAtAnswer(asElementHint: false);
    }

    private void OnTipClosed()
    {
        if (IsTutorial && state == State.ColorSelect && !panel.Onboard.IsPointing) PointAtAnswer(asElementHint: false);
    }

    private void HideTipNow() => panel.Tip.Node.Active = false;

    private void PointAtAnswer(bool asElementHint)
    {
        // An open colour tray means that the decoration's colour is due, so that case has to stand
        // before the plain ChildrenSelect.
        var (answer, words) = state switch
        {
            State.ProtoSelect => (currentLevelData.ProtoAnswer, ""),
            State.ColorSelect => (currentLevelData.ProtoColorAnswer, Translations.Translate("What is this slime's color?")),
            State.ChildrenSelect when panel.DecoColors.IsOpen => (DecoColorAnswer, ""),
            State.ChildrenSelect => (DecoAnswer, Translations.Translate("Match the decoration")),
            _ => ("", ""),
        };
        // Only cards visible in the scene count. Without a match the tuple is empty and button is
        // null.
        var (button, scrollTo) = panel.Cards.FirstOrDefault(card => card.Button.Node.ActiveInScene && card.Button.Element!.Name == answer);
        if (button is null)
        {
            Log.Error("Cant find correct button to clone.");
            return;
        }
        // The card is scrolled to first, so that it is in its place when the panel points at it.
        scrollTo(button);
        panel.Onboard.PointAt(button, asElementHint ? "" : words);
    }
}
