/*
 * Opens the food store over the eating room with a given purse, then taps or drags at fixed points
 * of the board. Those points depend on the store's layout and on the order of the food items.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The food store.</summary>
[Exhibits]
static class Shopping
{
    public static void Open(Stand stand) => Show(stand, coins: 1250);

    public static void Bought(Stand stand)
    {
        Show(stand, coins: 1250);
        stand.Tap(300, 540);
    }

    public static void TooDear(Stand stand)
    {
        Show(stand, coins: 3);
        stand.Tap(466, 750);
    }

    public static void Locked(Stand stand)
    {
        Show(stand, coins: 1250);
        stand.Tap(466, 1150);
    }

    public static void Scrolled(Stand stand)
    {
        Show(stand, coins: 1250);
        stand.Drag(300, 1100, 300, 600, .25f);
    }

    private static void Show(Stand stand, int coins)
    {
        EatRoom.Serve(stand, "apple", 2);
        UserData.Coins = coins;
        // The first eleven foods are unlocked before the store is shown, so Locked has to tap
        // further down.
        foreach (var food in CreateData.Instance.FoodItems.Take(11)) food.MPUnlock();
        CreateData.Instance.FoodItems[4].Cost = -1;
        EatRoomMenu.Instance!.ShowFoodStore();
        stand.Wait(.8f);
    }
}
