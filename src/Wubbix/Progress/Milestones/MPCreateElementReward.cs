using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>An element of the catalogue. On the road that is the right to buy it; food can be eaten at once.</summary>
public sealed class MPCreateElementReward(CreateElement element, int amount) : IMPReward
{
    public CreateElement Element => element;

    public bool TryClaim(bool free)
    {
        bool isReached = element.MPUnlock();
        if (isReached && amount > 0) UserData.Instance.AddElementToInventory(element, amount);
        bool isOwned = free && !element.IsConsumable && element.AlbumUnlock();
        return isReached || isOwned;
    }

    public void GoTo() => Guide.To(element);
    public string? GetIcon() => element.ButtonImage;
    public string GetAssetID() => element.Name;
    public bool IsGiven() => !element.IsLockedInMP && (element.IsConsumable || !element.IsLockedInAlbum);
}
