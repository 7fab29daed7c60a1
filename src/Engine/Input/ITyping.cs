namespace Engine;

/// <summary>Whoever the player writes to.</summary>
public interface ITyping
{
    void OnKey(Key key);
    void OnText(string text);
}
