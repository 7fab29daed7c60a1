namespace Wubbix.Ui;

/// <summary>A phrase between texts that stay the same in every language.</summary>
public sealed class LocalizedPartialText : LocalizedText
{
    public string Prefix { get; set; } = "";
    public string Suffix { get; set; } = "";

    protected override string Complete(string translated) => Prefix + translated + Suffix;
}
