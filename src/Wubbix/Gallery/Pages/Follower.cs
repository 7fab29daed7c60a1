namespace Wubbix.Gallery;

/// <summary>Stays where something else is, and at its last place when that is gone.</summary>
public sealed class Follower : Component, ILateUpdated
{
    private Node? target;

    public void Follow(Node other) => target = other;

    public void LateUpdate()
    {
        if (target is { IsGone: false }) Node.Position = target.Position;
    }
}
