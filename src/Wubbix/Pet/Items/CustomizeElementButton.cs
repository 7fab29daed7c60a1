namespace Wubbix.Pet;

/// <summary>
/// One thing of the catalogue on a shelf: food to be bought piece by piece, or something for the pet to wear. Pressing it
/// does whatever its state allows.
/// </summary>
public sealed partial class CustomizeElementButton : Component
{
    private const float ShortestRest = .5f, LongestRest = 2.5f;

    private Routine? highlighting;

    /// <summary>None for the button that takes everything off.</summary>
    public CreateElement? Element { get; private set; }

    public CreateElement.ElemType Type { get; private set; }
    public CreateElement.ElemState ElemState { get; private set; }
    public bool IsNew { get; private set; }
    public bool IsSelected => selected is { ActiveInScene: true };

    private bool IsConsumable => CreateElement.IsTypeConsumable(Type);

    /// <summary>By which rooms remember what is worn.</summary>
    public string GetID() => Element?.Name ?? CreateElement.NONE;

    public void SetElement(CreateElement element)
    {
        Node.Name = "ElementButton-" + element.Name;
        (Element, Type) = (element, element.Type);
        ShowPicture(element);
    }

    /// <summary>Makes it the button that takes everything of a kind off.</summary>
    public void SetEmpty(CreateElement.ElemType type)
    {
        (Element, Type) = (null, type);
        icon.Name = "accessories/none";
    }

    public void SetSelected(bool isSelected)
    {
        if (selected is not null) selected.Active = isSelected && Element is not null;
    }

    public void Refresh()
    {
        ElemState = FindState();
        ShowState();
        RefreshCount();
        RefreshNew();
    }

    public void RefreshCount()
    {
        if (inventory is null) return;
        int count = Element is null ? 0 : UserData.Instance.GetElementInventory(Element);
        inventory.Active = count > 0;
        countLabel.Show(count);
    }

    public void RefreshNew()
    {
        IsNew = Element?.IsNewBadge() ?? false;
        newBadge.Active = IsNew;
        highlighting?.Stop();
        highlighting = IsNew && Node.ActiveInScene ? Run(HighlightNow()) : null;
    }

    public void OnPress()
    {
        if (!IsConsumable && IsSelected) return;
        CommonUIManager.NoMoneyMessage?.Hide();
        if (ElemState == CreateElement.ElemState.LevelLock)
        {
            Node.Play(Refusal);
            CommonUIManager.LockedInLevelMessage?.ShowBeside(Node, MessageFoot);
        }
        else if (IsConsumable) TryToBuy(forceRV: false);
        else Wear();
    }

    private void Wear()
    {
        bool isForSale = ElemState == CreateElement.ElemState.Pay;
        Apply(preview: isForSale);
        var room = DressRoomMenu.Instance;
        if (isForSale) room?.ShowPaySpot(this);
        room?.SelectButton(this);
        if (isForSale) return;
        room?.HidePaySpot();
        room?.ShowAssetName(Element);
    }

    private CreateElement.ElemState FindState()
    {
        if (Element is not { } element) return CreateElement.ElemState.Open;
        if (element.Type == CreateElement.ElemType.accessory && Services.IAPManager.NoAds) element.Cost = 0;
        if (!IsFreeToday(element)) return element.GetState();
        element.Cost = 0;
        return CreateElement.ElemState.Open;
    }

    private static bool IsFreeToday(CreateElement element) => DressRoomMenu.Instance?.IsFreeItem(element) ?? false;

    private IEnumerator<Wait> HighlightNow()
    {
        while (newBadge.ActiveInScene)
        {
            yield return Wait.Seconds(ShortestRest + (LongestRest - ShortestRest) * Stage.Random.NextSingle());
            newBadge.Play(Highlight);
        }
    }
}
