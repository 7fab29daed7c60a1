namespace Engine;

public interface INotifier
{
    /// <summary>Shows a note on the desktop, outside the game. A click on it brings the game back. For any thread.</summary>
    /// <param name="picture">The path of a picture file; empty for none.</param>
    /// <param name="clicked">Called on any thread.</param>
    void Show(string title, string text, string picture, Action clicked);

    /// <summary>What is still shown leads nowhere any more.</summary>
    void Clear();
}
