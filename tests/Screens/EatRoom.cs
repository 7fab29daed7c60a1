/*
 * Feeds the pet in the running game by dragging food from the plate to its mouth. Begin sets the
 * player's state and opens the game; Serve fills the inventory, enters the eating room and puts a
 * food on the plate; the screens then drag, hold or throw it. Other screens use Begin as their way
 * into the game as well.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The room where the pet is fed, in the whole game.</summary>
[Exhibits]
static class EatRoom
{
    // The middle of the food on the plate, and the pet's mouth.
    private const float PlateX = 300, PlateY = 1035, MouthY = 710;

    public static void Served(Stand stand) => Serve(stand, "ice_cream", 3);
    /// <summary>
    /// Without a food the inventory stays at zero and nothing is set on the plate.
    /// </summary>
    public static void NothingLeft(Stand stand) => Serve(stand, null, 0);

    public static void WithBlender(Stand stand)
    {
        Serve(stand, "donut", 1);
        var blender = new PimboFeature(PimboFeatureType.Blender);
        // Unlocked first, then handed to the service; the menu is made active last, with the
        // blender already there.
        blender.TryUnlock();
        PimboFeatureService.Instance.AddFeature(blender);
        EatRoomMenu.Instance!.IsActive = true;
    }

    public static void Held(Stand stand)
    {
        Serve(stand, "ice_cream", 3);
        // The finger stays down after the drag, so the later moves carry the food on without a
        // lift.
        stand.Drag(PlateX, PlateY, 480, 900, .5f, holds: true);
        stand.Later(1, () => stand.Move(430, 830));
        stand.Later(1.5f, () => stand.Move(360, 800));
    }

    public static void Fed(Stand stand) => Feed(stand, "apple");
    public static void FedChilli(Stand stand) => Feed(stand, "chilli");
    public static void FedIceCream(Stand stand) => Feed(stand, "ice_cream");
    public static void FedBroccoli(Stand stand) => Feed(stand, "broccoli");
    public static void FedPizza(Stand stand) => Feed(stand, "pizza");
    public static void FedMilk(Stand stand) => Feed(stand, "milk");
    public static void FedSoda(Stand stand) => Feed(stand, "soda");
    public static void FedLemon(Stand stand) => Feed(stand, "lemon");

    public static void ThrownOff(Stand stand)
    {
        Serve(stand, "donut", 2);
        stand.Drag(PlateX, PlateY, 430, 800, .4f, holds: true);
        stand.Later(.9f, () => stand.Move(460, 860));
        // Two quick moves of .03 seconds down and to the right, then the lift, so the food leaves
        // the finger with speed.
        stand.Later(.93f, () => stand.Move(500, 940));
        stand.Later(.96f, () => stand.Lift(520, 980));
    }

    public static void TooFull(Stand stand)
    {
        Serve(stand, "cookie", 3);
        stand.Drag(PlateX, PlateY, PlateX, MouthY, .3f);
        // Time for the first cookie to be eaten. Fullness is raised after that, so the second one
        // is offered to a full pet.
        stand.Wait(4);
        PetStatus.AddFullness(1);
        stand.Drag(PlateX, PlateY, PlateX, MouthY, .6f);
    }

    private static void Feed(Stand stand, string food)
    {
        Serve(stand, food, 3);
        stand.Drag(PlateX, PlateY, PlateX, MouthY, .6f);
    }

    internal static void Serve(Stand stand, string? food, int count)
    {
        Begin(stand);
        // Emptied first, so that nothing but what is served here can be in the room.
        foreach (var item in CreateData.Instance.FoodItems) UserData.Instance.SetElementInventory(item, 0);
        if (food is not null) UserData.Instance.SetElementInventory(CreateData.Instance.AllFood[food], count);
        // One carrot as a second food beside the served one. It is set last, so serving carrot
        // itself would leave one whatever the count.
        if (food is not null) UserData.Instance.SetElementInventory(CreateData.Instance.AllFood["carrot"], 1);
        // The inventory is complete before the room opens, and the room must be open before its
        // food and menu instances are used.
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Eat);
        if (food is not null) DraggableFood.Instance!.Set(CreateData.Instance.AllFood[food]);
        EatRoomMenu.Instance!.TryShowFood(0);
        stand.Wait(1);
    }

    /// <summary>The game of a player who knows the pet, or is just learning.</summary>
    internal static void Begin(Stand stand, PetOnboardingState step = PetOnboardingState.Done)
    {
        // These values are set before OpenGame, so that the game starts with them.
        UserData.OnboardingState = step;
        UserData.CustomizePressCount = UserData.GamesPressCount = UserData.UserOpenedMP = 1;
        // The gate has been passed.
        foreach (string answer in (string[])["BirthYear", "GateApproved"]) stand.Stage.Preferences.SetInt(answer, 1980);
        stand.OpenGame();
    }
}
