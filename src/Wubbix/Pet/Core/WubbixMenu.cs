using Wubbix.Gallery;
using Wubbix.Minigames;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>Holds everything that lies over the pet in its rooms, and sets it up.</summary>
public sealed class WubbixMenu : Component
{
    /// <summary>Seconds after the start: the pet comes first, the rooms round it later.</summary>
    private const float FirstPictures = 1, RarePictures = 2, GalleryPictures = 4, KitchenPictures = 7;

    private readonly Node covers = new("WubbixMenuCovers", Rect.Fill()) { new ResizeBySafeAreaBottom { ResizeBottom = true }, GamesMenu.Build().Hidden(), PetIDHandler.Build() };

    /// <summary>None until the pet's scene is there.</summary>
    public static WubbixMenu? Instance => Stage.Current.Scenes.Get<WubbixMenu>();

    /// <summary>The rooms from the back to the front. What a room adds to the interface, it adds in its own Build.</summary>
    /// <param name="covers">What also covers the top bar.</param>
    public static Node Build(out Node covers)
    {
        var menu = new WubbixMenu();
        covers = menu.covers;
        return new("WubbixMenu", Rect.Fill())
        {
            menu, new ResizeBySafeAreaTop { ResizeTop = true }, new ResizeBySafeAreaBottom { ResizeBottom = true },
            SpeechBubblesController.Build(),
            PlayRoomMenu.Build().Hidden(),
            EatRoomMenu.Build().Hidden(),
            WashRoomMenu.Build().Hidden(),
            SleepRoomMenu.Build().Hidden(),
            TopMenu.Build(),
            ServiceButtons.Build(),
            FloatingOffersPanel.Build(),
            BottomMenu.Build(),
            DressRoomMenu.Build().Hidden(),
            RhythmGame.Build(),
            AudioDetection.Build(),
            FoodStore.Build().Hidden(),
        };
    }

    public bool IsActive { get => Node.Active; set => Node.Active = covers.Active = value; }

    /// <summary>The player wants the pet to sleep, or to wake up: shows the way.</summary>
    public void OnTapSleep()
    {
        if (ModalPanel.IsAnyActive() || FlyManager.Instance is { IsActive: true }) return;
        if (WubbixManager.Instance?.GetAppState() != WubbixManager.State.Sleep) BottomMenu.Instance?.SleepCTA();
        else if (PetStatus.Wakefullness > .5f) SleepRoomMenu.Instance?.LampCTA();
    }

    protected override void OnStart()
    {
        foreach (var room in (RoomMenu[])[.. Node.GetAllBelow<RoomMenu>(), .. covers.GetAllBelow<RoomMenu>()]) room.Init();
        FloatingOffersPanel.Instance?.Init();
        GameUtils.DelayedActionInvoke(this, () => Image.PrepareBelow(Node), FirstPictures);
        GameUtils.DelayedActionInvoke(this, PrepareRarePictures, RarePictures);
        GameUtils.DelayedActionInvoke(this, static () => SlimeGallery.Instance?.Prepare(), GalleryPictures);
        GameUtils.DelayedActionInvoke(this, static () => SlimeCreator.Instance?.Prepare(), KitchenPictures);
    }

    private void PrepareRarePictures()
    {
        Image.PrepareBelow(covers);
        DressRoomMenu.Instance?.Populate();
        if (DressingMirror.Instance is { } mirror) Image.PrepareBelow(mirror.Node);
    }
}
