/*
 * Sets the blender up in the eating room and drags food into it, each exhibit building on the one
 * before. Open prepares the food stock, unlocks the blender and puts it into its idle state; Drop
 * then drags from the plate up to the jar.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The blender, from the empty jar to the drink.</summary>
[Exhibits]
static class Blender
{
    private const float PlateY = 1080;

    public static void Empty(Stand stand) => Open(stand);

    public static void OneFood(Stand stand)
    {
        Open(stand);
        Drop(stand);
    }

    public static void TwoFoods(Stand stand)
    {
        Open(stand);
        Drop(stand);
        // The times count from the first drop: the next food is shown at 1.4 seconds, before the
        // second drag at 2 needs it.
        stand.Later(1.4f, () => EatRoomMenu.Instance!.TryShowFood(1));
        stand.Later(2, () => Drop(stand));
    }

    public static void Drink(Stand stand)
    {
        TwoFoods(stand);
        stand.Wait(5.6f);
    }

    private static void Drop(Stand stand) => stand.Drag(300, PlateY, 300, 620, .45f);

    private static void Open(Stand stand)
    {
        EatRoom.Serve(stand, "strawberry", 3);
        UserData.Instance.SetElementInventory(CreateData.Instance.AllFood["banana"], 1);
        UserData.Instance.SetElementInventory(CreateData.Instance.AllFood["carrot"], 0);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["BlenderDrinkAd"] = "2" });
        new PimboFeature(PimboFeatureType.Blender).TryUnlock();
        BlenderEngine.Instance!.SetState(BlenderEngine.State.BLENDER_IDLE);
        stand.Wait(.8f);
    }
}
