using System.Numerics;

namespace Wubbix.Pet;

/// <summary>The room where the pet is fed: a table with one food on its plate, and the ways to more.</summary>
public sealed partial class EatRoomMenu : RoomMenu
{
    /// <summary>Seconds after the player has come, when the table stands.</summary>
    private const float StorePictures = .5f;

    /// <summary>None until its scene is there.</summary>
    public static EatRoomMenu? Instance => Stage.Current.Scenes.Get<EatRoomMenu>();

    /// <summary>The piece on the plate.</summary>
    public DraggableFood DraggableFood { get; }

    public void ShowFoodStore() => FoodStore.Instance?.Show();

    public Vector3 GetFoodAnchorPos() => foodAnchor.Position;

    /// <summary>Puts this food on the plate, if the player has it.</summary>
    public void Serve(CreateElementFood food)
    {
        DraggableFood.Set(food);
        TryShowFood(0);
    }

    /// <summary>Serves food, if there is any.</summary>
    /// <param name="direction">-1 and 1 step to the next kind that the player has; 0 stays with the present one for as long as it lasts.</param>
    public void TryShowFood(int direction)
    {
        var (chosen, kinds) = Choose(CreateData.Instance.FoodItems, direction);
        int count = chosen is null ? 0 : PiecesLeft(chosen);
        if (chosen is null) DraggableFood.Hide();
        else DraggableFood.Appear(chosen);
        foodCount.Active = count > 1;
        foodCountLabel.Show(count);
        navButtons.Active = kinds > 1;
        Nudge(hasFood: chosen is not null);
    }

    /// <summary>Whoever comes to the table may go on to the store or the blender, so their pictures are made ahead.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        float pixel = Node.GetInParents<Canvas>()!.UnitsPerPixel;
        _ = Stage.Pictures.Prepare(CreateData.Instance.FoodItems.Select(static food => food.ButtonImage!), CustomizeElementButton.FoodSize / pixel, PictureStyle.Sticker);
        _ = Stage.Pictures.Prepare(["blender/wall", "blender/table"], 2400 / pixel, PictureStyle.Plain);
    }

    protected override bool HasFurniture => true;

    protected override void OnArrive()
    {
        GameUtils.DelayedActionInvoke(this, static () => FoodStore.Instance?.Prepare(), StorePictures);
        eatTable.Play(SheetRises);
        storeIcon.Node.Play(Motions.SlapOnAfter(.1f));
        foodPlate.Play(Motions.SlapOnAfter(.14f));
        if (blender.ButtonIcon.IsLive) blender.ButtonIcon.Node.Play(Motions.SlapOnAfter(.18f));
    }

    protected override void OnShow()
    {
        eatTable.Active = tableContent.Active = !PetStatus.Sleeping;
        if (PetStatus.Sleeping) return;
        blender.RefreshBlenderButton();
        TryShowFood(0);
    }

    /// <summary>What lies in the blender's jar is no longer on the shelf, but still the player's.</summary>
    private int PiecesLeft(CreateElementFood food) =>
        UserData.Instance.GetElementInventory(food) - blender.BlenderContent.CountUnmixed(food);

    /// <summary>The food to serve, and whether there are none, one or more (2) kinds of it.</summary>
    private (CreateElementFood? Chosen, int Kinds) Choose(List<CreateElementFood> foods, int direction)
    {
        if (foods.Count == 0) return (null, 0);
        int current = Math.Max(0, foods.IndexOf(DraggableFood.FoodItem!));
        bool hasCurrent = PiecesLeft(foods[current]) > 0;
        var chosen = direction == 0 && hasCurrent ? foods[current] : null;
        int kinds = hasCurrent ? 1 : 0, step = direction == 0 ? 1 : direction;
        for (int i = 1; i < foods.Count && (chosen is null || kinds < 2); i++)
        {
            var food = foods[(current + step * i + foods.Count) % foods.Count];
            if (PiecesLeft(food) <= 0) continue;
            kinds++;
            chosen ??= food;
        }
        return (chosen ?? (hasCurrent ? foods[current] : null), Math.Min(kinds, 2));
    }

    private void Nudge(bool hasFood)
    {
        bool wantsStore = !hasFood && UserData.OnBoardingDone;
        bool wantsBlender = !wantsStore && UserData.BlenderCount == 0 && BlenderEngine.IsLevelReached && PetFace.Instance is { IsSick: false };
        storeIcon.Fire(wantsStore ? "CTA" : "Idle");
        if (blender.ButtonIcon.IsLive) blender.ButtonIcon.Fire(wantsBlender ? "CTA" : "Idle");
    }
}
