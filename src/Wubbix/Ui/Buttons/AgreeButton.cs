namespace Wubbix.Ui;

/// <summary>A main button that may have to wait. Pressed too early, it tells so instead of doing nothing.</summary>
internal sealed class AgreeButton(string name, Action press)
{
    private Node button = null!, waiting = null!;

    /// <summary>Pressed while it waits.</summary>
    public Action? TooEarly { get; set; }

    public bool IsReady { set => (button.Active, waiting.Active) = (value, !value); }

    public Node Build(Rect place, string text)
    {
        button = PaperButton.Primary(name, Rect.Centre(place.Width, place.Height), text, press);
        waiting = new("Waiting", Rect.Fill())
        {
            new Paper(PaperStyle.ButtonDisabled), new Button(() => TooEarly?.Invoke()), new ButtonSound(),
            new Node("Text", Rect.Fill(0, 0, 0, place.Height * .12f)) { new Label(text, TextStyle.Button with { Color = Palette.PaleInk }) },
        };
        return new(name + "Holder", place) { button, waiting };
    }
}
