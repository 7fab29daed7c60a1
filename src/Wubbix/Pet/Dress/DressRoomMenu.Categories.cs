namespace Wubbix.Pet;

/// <summary>The tabs, and what lies behind them.</summary>
public sealed partial class DressRoomMenu
{
    private const float FingerDelay = .2f;

    /// <summary>Those that have been opened since the room was entered.</summary>
    private readonly HashSet<string> scrolledLists = [];

    private DressShelf? currentShelf;
    private bool populated;

    private static bool HasPhotoButton => PhotoMode == 1 && UserData.CustomizePressCount > 2 && UserData.CurrentLevel >= FirebaseHelper.GetInt("PhotoMinLevel", 0) - 1;

    /// <summary>One that the pet could put on, if only for a look: the first come with the road.</summary>
    private static bool HasAccessory => CreateData.Instance.PetAccessories.Exists(static element => !element.IsNone && element.GetState() != CreateElement.ElemState.LevelLock);

    /// <param name="cat">"slime", "color", "deco", "eyes" or "accessory".</param>
    public void SetCategory(string cat)
    {
        bool isNew = currentShelf?.Category != cat;
        currentShelf = shelves.Find(shelf => shelf.Category == cat);
        categories.Active = categoryHeader.Node.Active = true;
        ShowPhotoButton();
        categoryHeader.Text = currentShelf?.Header ?? "";
        if (cat == "accessory" && HasAccessory) UserData.TryAcceossryCount++;
        foreach (var shelf in shelves)
        {
            shelf.Tab.SetSelected(shelf == currentShelf);
            shelf.Node.Active = shelf == currentShelf;
        }
        MoveSeam();
        selectedButton = currentShelf?.Refresh(IsUnlocked);
        if (scrolledLists.Add(cat)) currentShelf?.ScrollToNews();
        if (isNew)
        {
            assetHeader.Active = false;
            currentShelf?.SlapOn();
        }
        paySpotOn = false;
        SetCounters();
        ShowFinger(cat);
    }

    /// <summary>Counts what is new behind each tab.</summary>
    public void SetCounters()
    {
        foreach (var shelf in shelves) shelf.Tab.SetCount(shelf.Type);
    }

    /// <summary>The first tab whose name contains the text; the room itself when there is none.</summary>
    public Node GetTab(string tabID) =>
        shelves.Find(shelf => shelf.Tab.Node.Name.Contains(tabID, StringComparison.OrdinalIgnoreCase))?.Tab.Node ?? Node;

    private void MoveSeam()
    {
        categories.Get<Row>()!.Fit();
        seam.Active = currentShelf is not null;
        if (currentShelf is not null) seam.LocalPosition = seam.LocalPosition with { X = categories.LocalPosition.X + currentShelf.Tab.Node.LocalPosition.X };
    }

    /// <summary>Lays all that the pet can wear on its shelves, and has it drawn beside the frames.</summary>
    internal void Populate()
    {
        if (populated) return;
        populated = true;
        var data = CreateData.Instance;
        foreach (var shelf in shelves)
            shelf.Populate(shelf.Type switch
            {
                CreateElement.ElemType.proto => data.Protos,
                CreateElement.ElemType.color => data.ProtoColors,
                CreateElement.ElemType.deco => data.Decos,
                CreateElement.ElemType.iriscolor => data.IrisColors,
                _ => data.PetAccessories,
            }, CanShowElement);
        Image.PrepareBelow(sheet);
    }

    private bool CanShowElement(CreateElement element) => HideLockedSlotsModeOn ? IsUnlocked(element) : element.Level >= 0;

    private void ShowPhotoButton()
    {
        photoMenu.Active = HasPhotoButton;
        photoButtonAnim.Set(CTA, UserData.PhotoTakenCount <= 0);
    }

    /// <summary>Leads beginners to the decorations, and later to the accessories.</summary>
    private void ShowFinger(string cat)
    {
        if (UserData.CustomizePressCount <= 0)
        {
            var deco = shelves.Find(static shelf => shelf.Type == CreateElement.ElemType.deco)!;
            if (cat != deco.Category) PointAt(deco.Tab.Node, FingerPanel.PointType.PointUp);
            else if (deco.Buttons.Count > 1) PointAt(deco.Buttons[1].Node, FingerPanel.PointType.PointDown);
        }
        else if (PetAccessoryMode == 1 && UserData.TryAcceossryCount <= 0 && UserData.GamesPressCount > 0 && cat != "accessory" && HasAccessory)
            PointAt(GetTab("accessory"), FingerPanel.PointType.PointDown);
        else FingerPanel.Instance?.Hide();
    }

    private static void PointAt(Node to, FingerPanel.PointType type) =>
        FingerPanel.Instance?.Point(to, FingerDelay, type);
}
