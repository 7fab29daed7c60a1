/*
 * Lists the games that can be dreamt of and builds the nodes that show a dream. The images, the
 * title and the smoke are made here and kept by the manager, which fills in images and title for
 * each dream; MovingDream lays them out in its cloud. Cloud and smoke start hidden and wait for
 * the manager to switch them on.
 */
using Wubbix.Minigames;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Services;

public sealed partial class CrossDreamsManager
{
    /// <summary>The moles are left out: they are only there on some days.</summary>
    private static readonly CrossDreamData[] Dreams =
    [
        .. MinigameTable.InMenu.Where(static game => game != MinigameTable.HitTheMole)
            .Select(static game => new CrossDreamData(game.Tile!.Action, game.Tile.Picture, game.Tile.Title)),
        new(GameAreaAction.Sproingle, "other-games/sproingle", "Sproingle"),
        new(GameAreaAction.Plonkit, "other-games/plonkit", "Plonkit"),
        new(GameAreaAction.Quibbet, "other-games/quibbet", "Quibbet"),
        new(GameAreaAction.Tessivo, "other-games/tessivo", "Tessivo"),
        new(GameAreaAction.Zandrel, "other-games/zandrel", "Zandrel"),
    ];

    /// <summary>Over the pet's head, as long as there is no banner.</summary>
    private const float AboveMiddle = 364;

    /// <summary>
    /// Grows from .6 to 1.2 in half a second, stays opaque for the first .2 and has faded at .5;
    /// then it hides, so the next waking can show it anew.
    /// </summary>
    private static readonly Clip Puff = new Clip()
        .Scale(0, .6f).Scale(.5f, 1.2f, EaseFunc.CubicEaseOut)
        .Opacity(0, 1).Opacity(.2f, 1).Opacity(.5f, 0).ThenHide();

    private readonly Image _dreamImage = new() { Style = PictureStyle.Plain }, _dreamFront = new() { Style = PictureStyle.Plain };
    private readonly Label _itemTitle = new("", TextStyle.Button with { Size = 19 });
    private readonly MovingDream _movingDream;
    private readonly Node wakeUpSmoke = new Node("WakeUpSmoke", Rect.Centre(190, 190)) { new Image("services/smoke") }.Hidden();

    /// <summary>
    /// The dream needs its manager for reporting taps and for setting IsActive.
    /// </summary>
    private CrossDreamsManager() => _movingDream = new(this);

    public static Node Build()
    {
        var manager = new CrossDreamsManager();
        return new("CrossDreams", Rect.Centre(320, 200).Shift(0, AboveMiddle))
        {
            manager, manager._movingDream.Build(manager._dreamImage, manager._dreamFront, manager._itemTitle).Hidden(), manager.wakeUpSmoke,
        };
    }
}
