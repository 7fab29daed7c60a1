/*
 * Puts together a full-screen page of praise: host and pet, falling paper, a text panel, a ribbon
 * and one button. It comes back hidden, so the caller has to show it, and press alone decides what
 * the button does.
 */
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The host and the pet are proud of the player.</summary>
internal static class HostPraise
{
    public static Node Build(string name, string title, string words, string answer, Action press)
    {
        var host = HostFigure.BuildJoyful("Host", Rect.OnBoard(176, 700, 0, 0));
        var pet = new Cook("Pet", Rect.OnBoard(420, 792, 480, 470), .68f, hasMouth: true) { Mood = "joy" };
        host.Scale = 1.4f;
        // Later children lie over earlier ones. The particles wait until the page is shown, as it
        // is built long before.
        return new Node(name, Rect.Fill())
        {
            new Node("PaperBits", Rect.OnBoard(300, 500, 0, 0)) { new Particles("celebration") { StartsWhenShown = true } },
            host, pet.Node,
            new Node("Panel", Rect.OnBoard(300, 1000, 552, 240)) { new TouchArea(), new Paper(PaperStyle.Panel), new Node("Text", Rect.Fill(40, 60, 40, 70)) { new Label(words, new TextStyle(19) { Wrap = true, LineHeight = 1.7f }) } },
            new Node("Ribbon", Rect.OnBoard(300, 880, 400, 78)) { new Paper(PaperStyle.Ribbon), new Node("Title", Rect.Fill(12, 0, 12, 8)) { new Label(title, TextStyle.Ribbon) } },
            PaperButton.Primary("DoneButton", Rect.OnBoard(300, 1130, 290, 90), answer, press),
        }.Hidden();
    }
}
