/*
 * Builds the hidden popup that asks for a microphone and offers two ways on. It keeps no state of
 * its own; both buttons run the actions handed to Build, so trying again and leaving are the
 * caller's work.
 */
namespace Wubbix.Minigames;

/// <summary>The pet can't hear: there is no microphone, or it may not be used.</summary>
internal sealed class MicrophoneAccessPanel : Panel
{
    /// <summary>
    /// Both buttons are placed from Height, at 296 and 404, and move along when it changes.
    /// </summary>
    private const float Top = 560, Height = 250;

    /// <param name="tryAgain">Once there is a microphone.</param>
    public Node Build(Action tryAgain, Action leave)
    {
        var look = new PopupLook("", Top, Height) { PetMood = "begging", ComesByItself = true };
        var goHome = PaperButton.Secondary("LeaveButton", look.At(300, Height + 154, 220, 68), "Go home", leave);
        goHome.Add(new AndroidBackHandler());
        return PopupFrame.Build("MicrophoneAccessPanel", look, this,
            new("Picture", look.At(300, 96, 140, 140)) { new Image("minigames/dance/microphone-off"), new Node("Lock", Rect.Centre(62, 62).Shift(52, -42)) { new Image("marks/lock") } },
            new("Text", look.At(300, 188, 440, 30)) { new Label("I can't hear you", new TextStyle(20) { Weight = 140 }) },
            new("Advice", look.At(300, 222, 440, 26)) { new Label("Please connect or allow a microphone", new TextStyle(14) { Weight = 125, Color = Palette.Plum }) },
            PaperButton.Primary("TryButton", look.At(300, Height + 46, 290, 86), "Try again", tryAgain), goHome).Hidden();
    }
}
