/*
 * Tells the player that the energy is used up and how long new energy takes. QuestManager supplies
 * the timer's text, handles the video button and is told when the cross is pressed, so closing
 * goes through it and not straight to Hide.
 */
namespace Wubbix.Challenges;

/// <summary>Cooking makes tired: a drink, or some patience, brings the energy back.</summary>
internal sealed class QuestNoEnergyPanel : Panel
{
    private readonly Label timer = new(TextStyle.Number with { Size = 34 });
    private readonly Node awardButton;

    public QuestNoEnergyPanel(QuestManager quest)
    {
        var look = new PopupLook("All tired out", 540, 400) { PetMood = "tired" };
        awardButton = PaperButton.Video("AwardButton", look.At(300, 400, 300, 86), "Drink up!", quest.OnEnergyAwardClick);
        PopupFrame.Build("QuestNoEnergyPanel", look, this,
            new("Drink", look.At(300, 120, 120, 120)) { new Image("tools/energy-drink") },
            new("Text", look.At(300, 212, 420, 30)) { new Label("New energy comes in", new TextStyle(18)) },
            new("EnergyTimer", look.At(300, 272, 200, 50)) { timer },
            awardButton,
            PaperButton.Close(look.At(540, 4, 62, 62), quest.NoEnergyPanelClose)).Hidden();
    }

    public string Timer { set => timer.Text = value; }

    public void Show(bool hasVideo)
    {
        // Without a video only the timer and the cross are left, so waiting is the remaining way.
        awardButton.Active = hasVideo;
        Show();
    }
}
