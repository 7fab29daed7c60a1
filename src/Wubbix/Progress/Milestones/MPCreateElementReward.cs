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

    public void GoTo()
    {
        Limelight.Follow();
        if (element is CreateElementFood food) GoTo(WubbixManager.State.Eat, () => Serve(food));
        else GoTo(WubbixManager.State.Dress, () => DressRoomMenu.Instance?.SetCategory(DressCategory));
    }

    public string? GetIcon() => element.ButtonImage;
    public string GetAssetID() => element.Name;
    public bool IsGiven() => !element.IsLockedInMP && (element.IsConsumable || !element.IsLockedInAlbum);

    private string DressCategory => element.Type switch
    {
        CreateElement.ElemType.proto => "slime",
        CreateElement.ElemType.deco => "deco",
        CreateElement.ElemType.iriscolor => "eyes",
        CreateElement.ElemType.accessory => "accessory",
        _ => "color",
    };

    /// <summary>The player may be in that room already.</summary>
    private static void GoTo(WubbixManager.State room, Action then)
    {
        if (WubbixManager.Instance?.GetAppState() == room) then();
        else BottomMenu.Instance?.OnPressToggle(room, then);
    }

    private static void Serve(CreateElementFood food)
    {
        if (UserData.Instance.GetElementInventory(food) > 0) EatRoomMenu.Instance?.Serve(food);
        else EatRoomMenu.Instance?.ShowFoodStore();
    }
}
