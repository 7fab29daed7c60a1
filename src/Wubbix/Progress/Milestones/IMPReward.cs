namespace Wubbix.Progress;

/// <summary>Something that a milestone gives.</summary>
public interface IMPReward
{
    /// <param name="free">The player owns it at once instead of having to buy it.</param>
    /// <returns>False when the player had it already.</returns>
    bool TryClaim(bool free);

    /// <summary>Takes the player to where it is used.</summary>
    void GoTo();

    /// <summary>A picture of the art folder; none when there is none.</summary>
    string? GetIcon();

    string GetAssetID();
    bool IsGiven();
}
