/*
 * Shows the dressing room, its categories, and things being put on, bought and photographed. Open
 * sets the counters, enters the room, unlocks elements and picks a category; Press then finds a
 * button by its element's name and presses it. Screens that build on others, such as Buys and
 * PhotoShared, wait first so that the earlier queued or animated step is over.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The room where the pet is dressed. Best seen as strips.</summary>
[Exhibits]
static class DressRoom
{
    public static void Entered(Stand stand) => Rooms.Dress(stand);

    public static void Colours(Stand stand) => Open(stand, "color");
    public static void Bodies(Stand stand) => Open(stand, "slime");
    public static void Decorations(Stand stand) => Open(stand, "deco");
    public static void Eyes(Stand stand) => Open(stand, "eyes");
    public static void Accessories(Stand stand) => Open(stand, "accessory");

    /// <summary>The pet puts on one thing after the other.</summary>
    public static void PutsOn(Stand stand)
    {
        Open(stand, "accessory");
        float at = .1f;
        foreach (string name in (string[])["heart_glasses", "party_hat"])
        {
            stand.Later(at, () => Press(name));
            // Three seconds for each thing, so the presses come at .1 and 3.1.
            at += 3;
        }
    }

    public static void Crowned(Stand stand)
    {
        Open(stand, "accessory");
        Press("crown");
        stand.Wait(2);
    }

    public static void Recoloured(Stand stand)
    {
        Open(stand, "color");
        stand.Later(.1f, () => Press(CreateData.Instance.ProtoColors[5].Name));
    }

    public static void TriesOn(Stand stand)
    {
        Open(stand, "deco", isOwned: false);
        // Looks for the first decoration that must be paid for. Nothing is unlocked for the album
        // with isOwned false, and the search runs when the press is due, after the room is ready.
        stand.Later(.1f, () => Press(CreateData.Instance.Decos.First(deco => deco.GetState() == CreateElement.ElemState.Pay).Name));
    }

    public static void Buys(Stand stand)
    {
        // Enough coins, set before the room opens. The press of TriesOn comes within the second of
        // waiting, and the tap on the price after it.
        UserData.Coins = 5000;
        TriesOn(stand);
        stand.Wait(1);
        stand.Later(.1f, () => stand.Tap(450, 917));
    }

    public static void Photo(Stand stand)
    {
        Open(stand, "accessory");
        Press("heart_glasses");
        stand.Wait(1);
        DressRoomMenu.Instance!.OnPhoto();
    }

    /// <summary>On a device that has a wallpaper.</summary>
    public static void PhotoForWallpaper(Stand stand)
    {
        Photo(stand);
        stand.Wait(1);
        // Switched on by hand, so that the button is seen on any machine.
        CommonUIManager.PhotoBoothPanel!.Node.Find("WallpaperButton")!.Active = true;
    }

    public static void PhotoShared(Stand stand)
    {
        Photo(stand);
        stand.Wait(2);
        stand.Tap(300, 880);
        stand.Wait(.5f);
    }

    /// <summary>
    /// Throws if there is no such button, so the category that holds it has to be opened first.
    /// </summary>
    private static void Press(string name) => DressRoomMenu.Instance!.Node.Find("ElementButton-" + name)!.Get<CustomizeElementButton>()!.OnPress();

    private static void Open(Stand stand, string category, bool isOwned = true)
    {
        UserData.CustomizePressCount = 3;
        Rooms.Dress(stand);
        // Stored directly as well, after the room has been entered, so both counters hold before
        // the category is chosen.
        stand.Stage.Preferences.SetInt("CustomizePressCount", 3);
        stand.Stage.Preferences.SetInt("TryAcceossryCount", 1);
        foreach (var element in CreateData.Instance.Elements)
        {
            // Levels 0 to 11 go on. With isOwned, 0 to 7 get both unlocks and 8 to 11 just the
            // first, so a level 9 element is there but not owned.
            if (element.Level is < 0 or > 11) continue;
            element.MPUnlock();
            if (isOwned && element.Level < 8) element.AlbumUnlock();
        }
        stand.Wait(.6f);
        DressRoomMenu.Instance!.SetCategory(category);
        stand.Wait(1);
    }
}
