using Engine;
using Wubbix.App;

namespace Wubbix.Ui;

/// <summary>The buttons that every screen has. All of them click.</summary>
public static class PaperButton
{
    /// <summary>What the screen wants the player to do; there is only one.</summary>
    public static Node Primary(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonPrimary, text, TextStyle.Button, press);

    public static Node Secondary(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonSecondary, text, TextStyle.Button with { Size = 21, Color = Palette.Ink }, press);

    /// <summary>The cross at the corner of a panel; the back button presses it too.</summary>
    public static Node Close(Rect rect, Action press) => new("CloseButton", rect)
    {
        new Paper(PaperStyle.Close), new Button(press), new ButtonSound("PopupClose"), new AndroidBackHandler(),
    };

    private static Node Build(string name, Rect rect, PaperStyle paper, string text, TextStyle letters, Action press) => new(name, rect)
    {
        new Paper(paper), new Button(press), new ButtonSound(),
        new Node("Text", Rect.Fill(0, 0, 0, rect.Height * .12f)) { new Label(text, letters) },
    };
}
