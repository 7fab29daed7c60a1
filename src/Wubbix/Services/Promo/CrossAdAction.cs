namespace Wubbix.Services;

public enum CrossAdAction
{
    /// <summary>The player has seen it.</summary>
    Impression = 0,
    Click = 1,
}
