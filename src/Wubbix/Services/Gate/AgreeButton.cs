namespace Wubbix.Services;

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
        waiting = PaperButton.Quiet("Waiting", Rect.Centre(place.Width, place.Height), text, () => TooEarly?.Invoke());
        return new(name + "Holder", place) { button, waiting };
    }
}
