using System.Globalization;

namespace Engine;

/// <summary>A text inside its node's rectangle.</summary>
public sealed class Label(string text, TextStyle style) : Component, IPrinted
{
    private TextLayout? layout;
    private long? number;

    public Label(TextStyle style) : this("", style) { }

    public string Text
    {
        get => text;
        set => (text, number) = (value, null);
    }

    public TextStyle Style { get => style; set => style = value; }

    /// <summary>Shows a number with its thousands set apart; cheap to call in every frame.</summary>
    public void Show(long value)
    {
        if (number == value) return;
        Text = value.ToString("N0", CultureInfo.InvariantCulture);
        number = value;
    }

    /// <summary>The text as it stands in its rectangle, to measure it.</summary>
    public TextLayout Arranged()
    {
        layout ??= new TextLayout(Stage.Lettering);
        layout.Arrange(text, style, Node.Rect is { } rect ? rect.Drawn : default);
        return layout;
    }

    public void Draw(Painter painter) => painter.Draw(Arranged());

    protected override void OnDestroy()
    {
        layout?.Dispose();
        layout = null;
    }
}
