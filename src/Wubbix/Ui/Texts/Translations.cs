namespace Wubbix.Ui;

/// <summary>Texts by phrase name. The game speaks the language of its fallback texts.</summary>
public static class Translations
{
    public static string Translate(string name, string? fallback = null) => fallback ?? name;

    public static void AssignText(LocalizedText text, string name, string? fallback = null)
    {
        text.Phrase = name;
        text.FallbackText = fallback ?? name;
    }
}
