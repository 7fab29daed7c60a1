namespace Wubbix.Progress;

/// <summary>An element is about to become the player's own.</summary>
public struct AssetUnlockedSignal : ISignal
{
    public CreateElement Element { get; set; }
}
