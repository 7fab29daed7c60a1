namespace Wubbix.Pet;

/// <summary>Something that isn't right with the pet until the player has removed it.</summary>
public abstract class Cleanable : Component
{
    /// <summary>It troubles the pet.</summary>
    public bool IsActive { get; protected set; }

    public virtual void Add() => IsActive = Node.Active = true;
    public virtual void Remove() => IsActive = Node.Active = false;

    /// <summary>How much dirt it stands for.</summary>
    public virtual int GetValue() => 1;
}
