namespace Wubbix.Slime;

/// <summary>Asks whether the player really wants to stop cooking.</summary>
internal sealed class StopQuestion : Panel
{
    public static Node Build(string name, Action stop)
    {
        var question = new StopQuestion();
        var look = new PopupLook("Stop making?", 550, 388) { Width = 500, RibbonWidth = 340, PetMood = "sad" };
        var goOn = PaperButton.Primary("NoButton", look.At(300, 186, 300, 84), "Keep going", question.Hide);
        goOn.Add(new AndroidBackHandler());
        return PopupFrame.Build(name, look, question,
            new("Text", look.At(300, 96, 420, 40)) { new Label("This slime gets lost", new TextStyle(18)) },
            goOn,
            PaperButton.Secondary("YesButton", look.At(300, 298, 210, 72), "Stop", () =>
            {
                question.Hide();
                stop();
            })).Hidden();
    }
}
