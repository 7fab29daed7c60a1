/*
 * Furnishes the wash room and gives its tools their resting places. The sponge, and either the
 * paper or a cure, read their places from here, while WashRoom, built as a child, decides which of
 * them are shown. Showing or hiding the menu switches that room on or off.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>The room where the pet is washed and healed: a shelf with two places for tools.</summary>
public sealed class WashRoomMenu : RoomMenu
{
    private readonly Node tiles = new("Tiles", Rect.OnBoard(300, 1213, 2400, 234).FromBelow()) { new Image("rooms/wash-tiles") { Style = new PictureStyle(7f / 2400, Shadow: false) } };
    private readonly Node cushion = Thing("tools/cure-cushion", 0, -46, 130).Hidden();

    /// <summary>
    /// The cushion hangs on the paper's place because a cure lies there instead of the paper, so
    /// moving the place moves both.
    /// </summary>
    private WashRoomMenu() => ToiletPaperPos.Add(cushion);

    /// <summary>None until its scene is there.</summary>
    public static WashRoomMenu? Instance => Stage.Current.Scenes.Get<WashRoomMenu>();

    public Node SpongePos { get; } = new("SpongePos", Rect.OnBoard(132, 1046, 0, 0).FromBelow()) { Thing("tools/soap-dish", 0, -46, 124), Thing("rooms/foam", 0, -26, 62) };

    public Node ToiletPaperPos { get; } = new("ToiletPaperPos", Rect.OnBoard(468, 1050, 0, 0).FromBelow());

    /// <summary>What heals lies softly.</summary>
    public bool HasCushion { set => cushion.Active = value; }

    public static Node Build()
    {
        var menu = new WashRoomMenu();
        return new("WashRoomMenu", Rect.Fill())
        {
            menu, menu.tiles, menu.SpongePos, menu.ToiletPaperPos, WashRoom.Build(),
        };
    }

    public Vector3 GetSpongPos() => SpongePos.Position;
    public Vector3 GetToiletPaperPos() => ToiletPaperPos.Position;

    protected override bool HasFurniture => true;

    protected override void OnShow() => SetTools(true);

    /// <summary>
    /// The tiles rise first, then the dish lands after .1 and the cushion after .14.
    /// </summary>
    protected override void OnArrive()
    {
        tiles.Play(SheetRises);
        SpongePos.Play(Motions.SlapOnAfter(.1f));
        cushion.Play(Motions.SlapOnAfter(.14f));
    }

    protected override void OnHide() => SetTools(false);

    private static void SetTools(bool areShown)
    {
        // Switching the room on also refreshes it, which picks the tools to show; without a room
        // nothing happens.
        if (WashRoom.Instance is { } room) room.IsActive = areShown;
    }

    private static Node Thing(string picture, float x, float y, float size) => new(picture, Rect.Centre(size, size).Shift(x, y)) { new Image(picture) };
}
