/*
 * Builds a hidden popup with two answers: one only hides it, the other hides it and then runs the
 * caller's stop action.
 */
namespace Wubbix.Slime;

/// <summary>Asks whether the player really wants to stop.</summary>
internal sealed class StopQuestion : Panel
{
    /// <param name="loss">What the player gives up.</param>
    public static Node Build(string name, Action stop, string title = "Stop cooking?", string loss = "This slime will be lost")
    {
        var question = new StopQuestion();
        var look = new PopupLook(title, 550, 388) { Width = 500, RibbonWidth = 340, PetMood = "sad" };
        var goOn = PaperButton.Primary("NoButton", look.At(300, 186, 300, 84), "Keep going", question.Hide);
        // The back handler sits on the button that keeps going, not on the one that gives the
        // slime up.
        goOn.Add(new AndroidBackHandler());
        return PopupFrame.Build(name, look, question,
            new("Text", look.At(300, 96, 420, 40)) { new Label(loss, new TextStyle(18)) },
            goOn,
            PaperButton.Secondary("YesButton", look.At(300, 298, 210, 72), "Stop", () =>
            {
                // Hides first, so the question is already dismissed when the caller's action runs.
                question.Hide();
                stop();
            })).Hidden();
    }
}
