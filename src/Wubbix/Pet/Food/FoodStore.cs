using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>A market stall with all foods on its shelves.</summary>
public sealed partial class FoodStore : RoomMenu
{
    private readonly List<CustomizeElementButton> items = [];

    /// <summary>None until its scene is there.</summary>
    public static FoodStore? Instance => Stage.Current.Scenes.Get<FoodStore>();

    /// <summary>Has everything drawn beside the frames, so that the store opens at once.</summary>
    public void Prepare()
    {
        if (items.Count > 0) return;
        FillShelves();
        Image.PrepareBelow(Node);
        _ = Stage.Pictures.Prepare([Plank], PlankWidth / Node.GetInParents<Canvas>()!.UnitsPerPixel, PlankLook.Style);
    }

    public void Show()
    {
        if (items.Count == 0) FillShelves();
        IsActive = true;
        foreach (var item in items) item.Refresh();
        AppManager.AnalyticsEvent("OpenFoodStore");
        FlyManager.Instance?.SetState(FlyManager.State.OFF);
        FingerPanel.Instance?.Hide();
        SpeechBubblesController.Instance?.SpeechBubbleVisability(false);
        RefreshSurroundings();
    }

    /// <summary>The player has seen enough.</summary>
    public void UserHide() => FlowManager.SimpleAdShow(AdFlow.CloseRoom, () =>
    {
        Hide();
        EatRoomMenu.Instance?.TryShowFood(0);
    });

    public void Hide()
    {
        bool wasOpen = IsActive;
        IsActive = false;
        if (!wasOpen) return;
        BottomMenu.Instance?.OnPopupClose(Node.Name);
        SpeechBubblesController.ShowIfNeeded();
        RefreshSurroundings();
    }

    protected override void OnShow() => Motions.Open(stall, sign, closeButton);

    /// <summary>Waits for the first customer: only then is it known what there is on the road.</summary>
    private void FillShelves()
    {
        foreach (var food in CreateData.Instance.FoodItems)
        {
            if (food.Level < 0) continue;
            var button = CustomizeElementButton.BuildFood();
            shelves.Add(button);
            items.Add(button.Get<CustomizeElementButton>()!);
            items[^1].SetElement(food);
        }
    }

    private static void RefreshSurroundings()
    {
        WubbixManager.Instance?.RefreshTop();
        ServiceButtons.Instance?.Refresh();
    }
}
