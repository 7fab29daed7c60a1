namespace Engine;

/// <summary>Copies and pastes inside the game only.</summary>
public sealed class OwnClipboard : IClipboard
{
    public string Text { get; private set; } = "";

    public bool Copy(string text)
    {
        Text = text;
        return true;
    }
}
