namespace Engine;

public enum BodyKind
{
    /// <summary>Never moves by itself: walls and floors.</summary>
    Fixed,

    /// <summary>Code moves it; others give way.</summary>
    Led,

    /// <summary>Falls, rolls and is pushed.</summary>
    Free,
}
