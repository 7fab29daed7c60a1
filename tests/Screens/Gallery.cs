using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Screens;

/// <summary>The gallery over the pet, in the whole game.</summary>
[Exhibits]
static class Gallery
{
    public static void MySlimes(Stand stand) => Open(stand, SlimeGallery.Group.User);
    public static void ReadySlimes(Stand stand) => Open(stand, SlimeGallery.Group.Premade);
    public static void Recipes(Stand stand) => Open(stand, SlimeGallery.Group.Quest);

    public static void Opening(Stand stand)
    {
        EatRoom.Begin(stand);
        SaveSlimes();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        stand.Wait(1);
        SlimeGallery.Instance!.Show();
    }

    public static void Chosen(Stand stand)
    {
        Open(stand, SlimeGallery.Group.Premade);
        stand.Tap(436, 500);
        stand.Wait(.5f);
    }

    private static void Open(Stand stand, SlimeGallery.Group group)
    {
        Opening(stand);
        SlimeGallery.Instance!.ChangeGroup(group);
        stand.Wait(1.2f);
    }

    /// <summary>Copies of built-in ones, as if the player had made them or got them from friends.</summary>
    private static void SaveSlimes()
    {
        var slimer = Slimer.Instance!;
        foreach (var (slime, name, isMine) in ((string, string, bool)[])[("unicorn_wishes", "Sprinkle", true), ("comet", "Comet", true), ("mint_chip", "Mr Mint", true),
            ("watermelon", "Juicy", true), ("honey_bees", "Buzz", true), ("goldfish_pond", "Bubbles", false), ("strawberry_milk", "For Mia", false)])
        {
            slimer.ChangeSlime(slime);
            slimer.DisplayLabel = name;
            slimer.InitSlimeAndSave(createUUID: true, isMine, isQuest: false, namePrefix: "");
        }
        WubbixManager.Instance!.LoadSavedSlime("");
    }
}
