namespace Wubbix.Pet;

/// <summary>What the buttons of the things ask of their room.</summary>
public sealed partial class DressRoomMenu
{
    private CustomizeElementButton? selectedButton;
    private bool paySpotOn;

    /// <summary>The thing that the pet tries on before it is paid for.</summary>
    public CustomizeElementButton? PaySpotButton => paySpotOn ? paySpot.RelatedButton : null;

    /// <summary>Costs nothing during a present event.</summary>
    public bool IsFreeItem(CreateElement element) => UserData.OnBoardingDone && Stage.One<FreeItems>().Includes(element);

    public bool IsUnlocked(CreateElement element) =>
        IsFreeItem(element) || !element.IsLockedInAlbum || (element.Level >= 0 && UserData.CurrentLevel >= element.Level);

    public void SelectButton(CustomizeElementButton button)
    {
        selectedButton?.SetSelected(false);
        selectedButton = button;
        button.SetSelected(true);
        ShowPuttingOn(button);
        if (!paySpotOn) ShowAssetName(button.Element);
    }

    public void ShowAssetName(CreateElement? element)
    {
        if (element is null)
        {
            assetHeader.Active = false;
            return;
        }
        assetName.Text = GameUtils.ReplaceNewlinesWithSpaces(element.ButtonLabel);
        if (assetHeader.Active) assetHeaderAnim.Fire(RESET);
        else assetHeader.Active = true;
    }

    /// <summary>Offers what the pet has just put on; its price takes the place of the tabs.</summary>
    public void ShowPaySpot(CustomizeElementButton button)
    {
        if (!paySpotOn) Farewell.Hide(categories, TabsSink);
        seam.Active = categoryHeader.Node.Active = photoMenu.Active = assetHeader.Active = false;
        paySpot.Show(button);
        App.FingerPanel.Instance?.Hide();
        paySpotOn = true;
    }

    public void HidePaySpot()
    {
        if (!paySpotOn) return;
        paySpot.Hide();
        paySpotOn = false;
        SetCategory(currentShelf?.Category ?? "");
    }

    /// <summary>Gives the pet back what it wore before it tried something on.</summary>
    private void ResetChanges()
    {
        var manager = WubbixManager.Instance!;
        switch (paySpot.RelatedButton?.Type)
        {
            case CreateElement.ElemType.proto or CreateElement.ElemType.color: manager.LoadSavedSlime(WubbixManager.CurrentProto); break;
            case CreateElement.ElemType.iriscolor or CreateElement.ElemType.eyelidcolor or CreateElement.ElemType.accessory: manager.LoadSavedPet(); break;
            default: manager.LoadSavedSlime(); break;
        }
    }
}
