/*
 * Asks before a hint whether the player wants to watch a video. The video button calls confirmed,
 * while the cross only hides the dialog.
 */
namespace Wubbix.Challenges;

/// <summary>A film first, then the answer.</summary>
internal sealed class QuestHintConfirm : Panel
{
    public QuestHintConfirm(Action confirmed)
    {
        var look = new PopupLook("Need a hint?", 560, 330) { PetMood = "curious" };
        // The frame is built around this panel and starts hidden.
        PopupFrame.Build("QuestHintConfirm", look, this,
            new("Bulb", look.At(300, 120, 120, 120)) { new Image("icons/hint") },
            new("Text", look.At(300, 226, 420, 30)) { new Label("Watch a video and find out!", new TextStyle(18)) },
            PaperButton.Video("YesButton", look.At(300, 330, 280, 86), "Show me", confirmed),
            PaperButton.Close(look.At(540, 4, 62, 62), Hide)).Hidden();
    }
}
