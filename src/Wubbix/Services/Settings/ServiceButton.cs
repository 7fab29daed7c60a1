namespace Wubbix.Services;

/// <summary>A button at the side of the pet's rooms that belongs to none of them.</summary>
public abstract class ServiceButton : Component
{
    /// <summary>Apart from the place for it, there must be something that it leads to.</summary>
    public abstract bool IsWanted { get; }
}
