/*
 * Puts together the nodes of the dressing room: shelves with their tabs, the drawer, the name of
 * the chosen piece, the photo button, the pay spot and the way back. Build runs the constructor,
 * which makes the parts and keeps them in fields, and then hangs them into one tree. Tabs call
 * SetCategory when pressed, and from then on that method decides which shelf, header and seam are
 * seen. The category strings given here are the keys it searches by.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The drawer with its tabs, and the buttons above.</summary>
public sealed partial class DressRoomMenu
{
    private const string CTA = "CTA", RESET = "Reset";

    private const float DrawerHeight = 376, Beyond = 120, AboveMirror = 34;

    private static readonly PaperStyle DrawerPaper = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 0), new Cut(Palette.Cream) { Edge = 6, ShadowBlur = 7, Lift = -5, ShadowOpacity = .3f }));

    /// <summary>
    /// Goes down 100, more than the 68 + 24 = 92 that an open tab stands above the drawer.
    /// </summary>
    private static readonly Clip TabsSink = new Clip().Y(.18f, -100, EaseFunc.QuadraticEaseIn);

    /// <summary>
    /// Wiggles for as long as CTA is set, which ShowPhotoButton does until a first photo has been
    /// taken.
    /// </summary>
    private static readonly Choreography PhotoMoves = new Choreography().While(CTA, SideButton.Wiggle);

    /// <summary>
    /// RESET plays the entrance again, so a new name can slap on while the header is already
    /// showing.
    /// </summary>
    private static readonly Choreography NameMoves = new Choreography().Start("Shown", Motions.SlapOn).On(RESET, Motions.SlapOn);

    private readonly List<DressShelf> shelves;
    private readonly PaySpot paySpot;
    private readonly Animator photoButtonAnim = new(PhotoMoves) { KeepsState = true }, assetHeaderAnim = new(NameMoves);
    private readonly Label categoryHeader = new(new TextStyle(19) { Weight = 145 }), assetName = new(new TextStyle(20) { Weight = 145 });
    /// <summary>
    /// Kept because they are switched or moved after building: MoveSeam, for one, adds the position
    /// of categories to that of the open tab.
    /// </summary>
    private readonly Node categories, sheet, photoMenu, assetHeader;

    /// <summary>Where the open tab goes over into the drawer.</summary>
    private readonly Node seam = new("Seam", Rect.Top(DressCategoryButton.Face, 14).Shift(0, 8)) { new Colour(Palette.Cream) };

    private readonly Node backButtonCTAPointer = new("CTA_FingerPointer", Rect.Bottom(0, 0));

    private DressRoomMenu()
    {
        // The order here is the order of the tabs in the row. What is worn is passed as a
        // function, so a shelf can read the present value instead of the one from building time.
        shelves =
        [
            Shelf("Slime", CreateElement.ElemType.proto, static () => WubbixManager.CurrentProto, "slime", "Choose Slime Type", "bodies/watery", new(0xFFD6F3E4)),
            Shelf("Color", CreateElement.ElemType.color, static () => WubbixManager.CurrentColor, "color", "Choose Slime Color", "icons/colours", Palette.CoinTint),
            Shelf("Deco", CreateElement.ElemType.deco, static () => WubbixManager.CurrentDeco, "deco", "Choose Decorations", "decorations/stars", Palette.FoodTint),
            Shelf("Eyes", CreateElement.ElemType.iriscolor, static () => WubbixManager.CurrentIrisColor, "eyes", "Choose Eyes Color", "icons/eye", Palette.ColorTint),
            Shelf("Accessory", CreateElement.ElemType.accessory, static () => WubbixManager.CurrentPetAccessory, "accessory", "Choose Accessories", "accessories/heart-glasses", new(0xFFFFDDE5)),
        ];
        // Five tabs of 116 make 580, so the 5 has to match the number of shelves. The shift by
        // DrawerHeight stands the row on the drawer's upper edge.
        categories = new("Categories", Rect.Bottom(5 * DressCategoryButton.Width, DressCategoryButton.Height).Shift(0, DrawerHeight)) { new Row { Align = new(.5f, 0) } };
        var scrollers = new Node("Scrollers", Rect.Fill(0, 54, 0, 36));
        foreach (var shelf in shelves)
        {
            categories.Add(shelf.Tab.Node);
            scrollers.Add(shelf.Node);
        }
        // The seam comes after the paper to lie over its edge, in the same cream as the open tab.
        // Negative margins carry the paper past the drawer's sides and bottom.
        var drawer = new Node("Drawer", Rect.Bottom(DrawerHeight))
        {
            new TouchArea(), new Node("Paper", Rect.Fill(-40, 0, -40, -Beyond)) { new Paper(DrawerPaper) }, seam,
            new Node("CategoryHeader", Rect.Top(30).Shift(0, -25)) { categoryHeader }, scrollers,
        };
        // The drawer follows the tabs and so covers their lower ends; the other way round these
        // would hang over the shelves.
        sheet = new("Sheet", Rect.Fill()) { categories, drawer };
        var photoButton = SideButton.Build("PhotoButton", SideButton.Place.RightPhoto, "icons/camera", "Photo", 6, OnPhoto, photoButtonAnim);
        // Whether the button is seen is left to photoMenu, which ShowPhotoButton turns on and off.
        photoButton.Active = true;
        photoMenu = new("PhotoMenu", Rect.Fill().Shift(0, AboveMirror)) { photoButton };
        assetHeader = new Node("AssetHeader", Rect.OnBoard(300, 770, 10, 56).FromBelow()) { assetHeaderAnim, new Paper(PaperStyle.Pill), assetName, new FitText(assetName) { Margin = 60 } }.Hidden();
        paySpot = PaySpot.Build().Get<PaySpot>()!;
    }

    public static Node Build()
    {
        var menu = new DressRoomMenu();
        return new("DressRoomMenu", Rect.Fill())
        {
            menu, menu.sheet, menu.assetHeader, menu.photoMenu, menu.paySpot.Node, menu.BuildBackButton(),
        };
    }

    /// <summary>
    /// Derives both node names from one: "Deco" gives "DecoScroller" and "DecoTabButton". GetTab
    /// searches the tab names, so a new name should contain the text it is looked up by.
    /// </summary>
    private DressShelf Shelf(string name, CreateElement.ElemType type, Func<string> worn, string category, string header, string icon, SKColor tint) =>
        DressShelf.Build(name + "Scroller", type, worn, category, header, DressCategoryButton.Build(name + "TabButton", icon, tint, () => SetCategory(category)));

    private Node BuildBackButton() => new("BackButton", Rect.At(Vector2.One, 58, 58).PivotAt(.5f, .5f).Shift(-48, -66))
    {
        new Paper(PaperStyle.RoundQuiet), new Button(OnBack) { Margin = 6 }, new ButtonSound("PopupClose"), new AndroidBackHandler(),
        new Node("Arrow", Rect.Centre(40, 40).Shift(0, 2)) { new Image("signs/undo") { Style = PictureStyle.Plain } }, backButtonCTAPointer,
    };
}
