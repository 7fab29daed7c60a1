/*
 * Shows the bed awake, asleep, dreaming and disturbed. Most exhibits start with PutToBed, which
 * opens the sleep room and presses the lamp; the rest builds on that state, with waits between the
 * steps.
 */
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The pet's bed by day and by night.</summary>
[Exhibits]
static class SleepRoom
{
    public static void Awake(Stand stand) => Rooms.Sleep(stand);

    public static void Cuddle(Stand stand)
    {
        Rooms.Sleep(stand);
        SleepRoomMenu.Instance!.Node.Find("LoveButton")!.Active = true;
    }

    public static void GoesToBed(Stand stand) => PutToBed(stand);

    public static void WithDrinkAndSheep(Stand stand)
    {
        PutToBed(stand);
    }

    public static void Drinks(Stand stand)
    {
        PutToBed(stand);
        stand.Wait(3);
        // Pressed through its component, so no point on the board is needed; six seconds later the
        // video can be closed.
        SleepRoomMenu.Instance!.Node.GetBelow<EnergyDrink>()!.OnPress();
        stand.Wait(6);
        // The cross on the video.
        stand.Tap(540, 64);
    }

    public static void Dreams(Stand stand)
    {
        PutToBed(stand);
        stand.Wait(1);
        CrossDreamsManager.Instance!.StartNewCrossDream();
    }

    public static void DreamGoesUpInSmoke(Stand stand)
    {
        Dreams(stand);
        stand.Wait(3);
        // The second press of the lamp, after the one in PutToBed, while the dream is three
        // seconds old.
        SleepRoomMenu.Instance!.OnLamp();
    }

    public static void LampNudges(Stand stand)
    {
        PutToBed(stand);
        PetStatus.Wakefullness = 1;
        stand.Wait(1);
        stand.Later(.2f, SleepRoomMenu.Instance!.LampCTA);
    }

    public static void TooSleepyToPlay(Stand stand)
    {
        Rooms.Play(stand);
        // Lowers the .2 that Rooms.Open stored, before the popup checks whether it is needed.
        PetStatus.Wakefullness = .01f;
        SleepyPopup.ShowIfNeeded(() => { });
    }

    private static void PutToBed(Stand stand)
    {
        Rooms.Sleep(stand);
        FirebaseHelper.Activate(new Dictionary<string, string> { ["EnergyDrinkMode"] = "1" });
        stand.Wait(1);
        SleepRoomMenu.Instance!.OnLamp();
    }
}
