namespace Engine;

public interface IClipboard
{
    /// <summary>Empty when there is no text.</summary>
    string Text { get; }

    /// <summary>False when it could not be copied.</summary>
    bool Copy(string text);
}
