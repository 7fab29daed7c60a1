/*
 * Looks the phrase up each time the component is enabled and writes the result, after the
 * overridable Complete step, into the label.
 */
namespace Wubbix.Ui;

/// <summary>Writes a phrase into the label beside it.</summary>
public class LocalizedText : Component
{
    public string Phrase { get; set; } = "";
    public string? FallbackText { get; set; }

    public void UpdateText() => Get<Label>()!.Text = Complete(Translations.Translate(Phrase, FallbackText));

    protected virtual string Complete(string translated) => translated;

    protected override void OnEnable()
    {
        // An empty phrase leaves the label's present text standing.
        if (Phrase.Length > 0) UpdateText();
    }
}
