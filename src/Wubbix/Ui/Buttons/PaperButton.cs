namespace Wubbix.Ui;

/// <summary>The buttons that every screen has. All of them click.</summary>
public static class PaperButton
{
    /// <summary>On lower buttons the letters shrink too.</summary>
    private const float LowestWithFullLetters = 64, LettersOfLowOnes = .34f;

    /// <summary>What the screen wants the player to do; there is only one.</summary>
    public static Node Primary(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonPrimary, text, TextStyle.Button, press);

    public static Node Secondary(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonSecondary, text, TextStyle.Button with { Size = 21, Color = Palette.Ink }, press);

    /// <summary>The way past an offer.</summary>
    public static Node Quiet(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonQuiet, text, TextStyle.Button with { Size = 18, Color = Palette.Ink }, press);

    public static Node Quiet(string name, Rect rect, string picture, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonQuiet, picture, new Label(text, TextStyle.Button with { Size = rect.Height * .25f, Color = Palette.Ink }), press);

    public static Node Primary(string name, Rect rect, string picture, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonPrimary, picture, new Label(text, TextStyle.Button with { Size = rect.Height * .32f }), press);

    /// <summary>A main button whose film badge says that a video comes first.</summary>
    public static Node Video(string name, Rect rect, string text, Action press) => Primary(name, rect, "marks/play-video", text, press);

    /// <summary>A video beside something else that the player should rather do.</summary>
    public static Node SecondaryVideo(string name, Rect rect, string text, Action press) =>
        Build(name, rect, PaperStyle.ButtonSecondary, "marks/play-video", new Label(text, TextStyle.Button with { Size = rect.Height * .32f, Color = Palette.Ink }), press);

    /// <summary>A button that tells what it costs.</summary>
    /// <param name="picture">Of what the player pays with.</param>
    public static Node Offer(string name, Rect rect, string picture, Label price, Action press)
    {
        price.Style = TextStyle.Button with { Size = rect.Height * .3f, Color = Palette.Ink };
        return Build(name, rect, PaperStyle.ButtonSecondary, picture, price, press);
    }

    /// <summary>A small round one with nothing but a sign.</summary>
    public static Node Round(string name, Rect rect, PaperStyle paper, string sign, Action press) => new(name, rect)
    {
        new Paper(paper), new Button(press), new ButtonSound(),
        new Node("Sign", Rect.Fill(rect.Width * .14f, rect.Width * .11f, rect.Width * .14f, rect.Width * .18f)) { new Image(sign) { Style = PictureStyle.Plain } },
    };

    /// <summary>The cross at the corner of a panel; the back button presses it too.</summary>
    public static Node Close(Rect rect, Action press) => new("CloseButton", rect)
    {
        new Paper(PaperStyle.Close), new Button(press), new ButtonSound("PopupClose"), new AndroidBackHandler(),
    };

    private static Node Build(string name, Rect rect, PaperStyle paper, string text, TextStyle letters, Action press) => new(name, rect)
    {
        new Paper(paper), new Button(press), new ButtonSound(),
        new Node("Text", Rect.Fill(0, 0, 0, rect.Height * .12f)) { new Label(text, rect.Height < LowestWithFullLetters ? Lower(letters, rect.Height) : letters) },
    };

    private static Node Build(string name, Rect rect, PaperStyle paper, string picture, Label label, Action press) => new(name, rect)
    {
        new Paper(paper), new Button(press), new ButtonSound(),
        new Node("Content", Rect.Fill(0, 0, 0, rect.Height * .12f))
        {
            new Row(8) { Align = new(.5f, .5f) },
            new Node("Picture", Rect.Centre(rect.Height * .72f, rect.Height * .72f)) { new Image(picture) },
            new Node("Text", Rect.Centre(10, rect.Height)) { label, new FitText(label) },
        },
    };

    private static TextStyle Lower(TextStyle letters, float height) => letters with { Size = MathF.Min(letters.Size, height * LettersOfLowOnes) };
}
