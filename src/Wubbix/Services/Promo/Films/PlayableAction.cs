namespace Wubbix.Services;

/// <summary>What a touch does while a film waits for it.</summary>
public enum PlayableAction
{
    Continue = 0,
    OpenLink = 1,
}
