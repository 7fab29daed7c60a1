namespace Engine;

/// <summary>What a key means to the game, not where it lies on the keyboard. Letters arrive as text.</summary>
public enum Key
{
    /// <summary>Escape, and the back button of devices that have one.</summary>
    Back,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}
