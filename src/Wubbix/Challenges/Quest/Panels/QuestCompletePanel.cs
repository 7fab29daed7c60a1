/*
 * Builds the page for the end of the quest, with its words fixed here and leave as the action of
 * its only button. The page is returned hidden, and whoever holds it has to show it.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>All recipes are cooked. The host is proud of the player.</summary>
internal static class QuestCompletePanel
{
    public static Node Build(Action leave)
    {
        var host = HostFigure.BuildJoyful("Host", Rect.OnBoard(176, 700, 0, 0));
        var pet = new Cook("Pet", Rect.OnBoard(420, 792, 480, 470), .68f, hasMouth: true) { Mood = "joy" };
        host.Scale = 1.4f;
        // The paper bits come first and so lie behind host, pet and panel; they start when the
        // page is shown, not when it is built. The ribbon follows the panel because it overlaps
        // the panel's upper edge.
        return new Node("QuestCompletePanel", Rect.Fill())
        {
            new Node("PaperBits", Rect.OnBoard(300, 500, 0, 0)) { new Particles("celebration") { StartsWhenShown = true } },
            host, pet.Node,
            new Node("Panel", Rect.OnBoard(300, 1000, 552, 240)) { new TouchArea(), new Paper(PaperStyle.Panel), new Node("Text", Rect.Fill(40, 60, 40, 70)) { new Label("You can cook every slime there is. Madame Pouch bows to you!", new TextStyle(19) { Wrap = true, LineHeight = 1.7f }) } },
            new Node("Ribbon", Rect.OnBoard(300, 880, 400, 78)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label("Master cook!", TextStyle.Ribbon) } },
            PaperButton.Primary("DoneButton", Rect.OnBoard(300, 1130, 290, 90), "Thank you!", leave),
        }.Hidden();
    }
}
