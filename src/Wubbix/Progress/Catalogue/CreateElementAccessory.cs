namespace Wubbix.Progress;

/// <summary>Something that the pet wears.</summary>
public sealed class CreateElementAccessory() : CreateElement(ElemType.accessory)
{
    /// <summary>How it sits on the face; none for the empty choice.</summary>
    public WornPlace? Worn { get; init; }
}
