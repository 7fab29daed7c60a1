/*
 * Builds the quit popup and wires its two answers: "Play on" only hides it, while "Quit" runs
 * OnConfirm, which hides it, reports the event and then quits the stage, in that order.
 */
namespace Wubbix.Ui;

/// <summary>Asks whether the player really wants to leave the pet.</summary>
public sealed class AppQuitPopup : Panel
{
    public static Node Build()
    {
        var popup = new AppQuitPopup();
        var look = new PopupLook("Bye-bye?", 620, 200) { RibbonWidth = 360, BehindPet = WavingArm.Build() };
        var stay = PaperButton.Primary("StayButton", look.At(300, 200, 290, 86), "Play on", popup.Hide);
        // The back handler sits on the button that stays, not on the one that quits.
        stay.Add(new AndroidBackHandler());
        return PopupFrame.Build("AppQuitPopup", look, popup,
            new("Text", look.At(300, 90, 440, 40)) { new Label("See you soon!", new TextStyle(20) { Weight = 135 }) },
            stay,
            PaperButton.Secondary("QuitButton", look.At(300, 308, 220, 68), "Quit", popup.OnConfirm));
    }

    public void OnConfirm()
    {
        Hide();
        AppManager.AnalyticsEvent("QuitFromPopup");
        Stage.Quit();
    }
}
