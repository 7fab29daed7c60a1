/*
 * Builds the eat room's node tree and the moves that clear it for the blender. Field initializers
 * make the leftovers and the blender first, then the constructor puts the table, the plate and the
 * icons together, and Build joins it all under one root with the room's animator. BlenderEngine
 * switches that animator's Blender and RoomHidden moves. The clips find their targets by node
 * name, so a node renamed here must be renamed there as well.
 */
namespace Wubbix.Pet;

/// <summary>The table, from its cloth to what stands on it.</summary>
public sealed partial class EatRoomMenu
{
    /// <summary>The thing wiggles so that the player looks at it.</summary>
    internal static readonly Choreography IconMoves = new Choreography()
        .On("Idle", new Clip(), "Still")
        .On("CTA", new Clip()
            .Turn(0, 0).Turn(.1f, 6).Turn(.24f, -6).Turn(.38f, 6).Turn(.52f, -4).Turn(.66f, 0)
            .Scale(0, 1).Scale(.14f, 1.1f).Scale(.66f, 1).Lasting(3).Loop());

    /// <summary>The blender needs the room: the plate comes nearer, and leaves when the jar is full.</summary>
    private static readonly Choreography RoomMoves = new Choreography()
        .While("Blender", new Clip().Of("FoodPlate").Y(.25f, -72, EaseFunc.CubicEaseOut).Scale(.25f, 1.2f, EaseFunc.CubicEaseOut))
        .Layer("Table")
        .While("RoomHidden", new Clip()
            .Of("FoodPlate").Y(.25f, -500, Ease.Leave).Of("EatTable").Y(.25f, -420, Ease.Leave).Of("FoodStoreIcon").Y(.25f, -420, Ease.Leave)
            .Of("BlenderPlace").Y(.1f, 0).Y(.4f, -204, EaseFunc.CubicEaseOut).Scale(.1f, 1).Scale(.4f, 1.28f, EaseFunc.CubicEaseOut)
            .Of("KitchenTable").Y(.1f, 0).Y(.4f, -146, EaseFunc.CubicEaseOut)
            // The lid hops from the pet's head onto the jar.
            .Of("Hat").X(.2f, 0).X(.6f, 87).Y(.2f, 0).Y(.38f, 90, EaseFunc.SineEaseOut).Y(.6f, -354, EaseFunc.QuadraticEaseIn)
            .Scale(.2f, 1).Scale(.6f, 2.13f).Turn(.2f, 0).Turn(.6f, -17).Hide(.6f).Of("JarLid").Hide(0).Show(.6f)
            .Cue(nameof(BlenderEngine.StartBlenderMixing), .75f));

    private readonly Animator storeIcon = new(IconMoves);
    private readonly Label foodCountLabel = new(new TextStyle(15) { Weight = 150, Color = Palette.Paper, SmallestSize = 9 });
    private readonly FoodLeftovers leftovers = FoodLeftovers.Build();
    private readonly BlenderEngine blender = new();
    private readonly Node eatTable, tableContent, foodPlate, foodAnchor, foodCount, navButtons;

    private EatRoomMenu()
    {
        var food = DraggableFood.Build(leftovers);
        DraggableFood = food.Get<DraggableFood>()!;
        // The food's RestingPlace is the position of this parent, so the food returns to the plate
        // wherever a clip has moved it.
        foodAnchor = new("FoodAnchor", Rect.Centre(0, 0).Shift(0, -14)) { food };
        // TryShowFood shows it from two pieces on.
        foodCount = new("FoodCount", Rect.Centre(38, 38).Shift(78, -28))
        {
            new Paper(PaperStyle.RoundQuiet), new Node("FoodCountLabel", Rect.Fill(4, 0, 4, 2)) { foodCountLabel },
        };
        // The last number is the step given to TryShowFood. The arrows show when the player has
        // more than one kind of food.
        navButtons = new("NavButtons", Rect.Centre(0, 0)) { BuildArrow("Previous", -152, -1), BuildArrow("Next", 152, 1) };
        eatTable = new("EatTable", Rect.OnBoard(300, 1165, 2400, 330).FromBelow()) { new Image("rooms/table-cloth") { Style = new PictureStyle(7f / 2400, Shadow: false) } };
        foodPlate = new("FoodPlate", Rect.OnBoard(300, 1083, 196, 90).FromBelow())
        {
            new Node("Plate", Rect.Fill()) { new Image("rooms/plate") { Style = PictureStyle.WithEdge(6, 196) } },
            navButtons, foodCount, foodAnchor,
        };
        // OnShow switches this off together with the table while the pet sleeps.
        tableContent = new("TableContent", Rect.Fill())
        {
            BuildIcon("FoodStoreIcon", 62, "icons/food-store", "Store", 4, storeIcon, ShowFoodStore), blender.BlenderButton, blender.BlenderMenu, foodPlate,
        };
    }

    public static Node Build()
    {
        var menu = new EatRoomMenu();
        // The engine gets the animator from this shared node, and the cue in the RoomHidden clip
        // calls the engine's StartBlenderMixing. The cup stands outside BlenderMenu because that
        // is switched off while the pet drinks.
        return new("EatRoomMenu", Rect.Fill())
        {
            menu, menu.blender, new Animator(RoomMoves),
            menu.eatTable, menu.tableContent, menu.leftovers.Node, menu.blender.Cup,
        };
    }

    /// <summary>
    /// The direction also picks the sign and moves it one unit outwards, -1 to the left and 1 to
    /// the right.
    /// </summary>
    private Node BuildArrow(string name, float x, int direction) => new(name, Rect.Centre(50, 50).Shift(x, 5))
    {
        new Paper(PaperStyle.RoundButton), new Button(() => TryShowFood(direction)) { Margin = 8 }, new ButtonSound(),
        new Node("Sign", Rect.Centre(36, 36).Shift(direction, 2)) { new Image(direction < 0 ? "signs/previous" : "signs/next") { Style = PictureStyle.Plain } },
    };

    /// <summary>
    /// Makes the store's icon at 62 and the blender's at 538, each 238 from the plate at 300. The
    /// animator goes into the icon's node, so its Node is the whole icon, which OnArrive slaps on.
    /// </summary>
    internal static Node BuildIcon(string name, float x, string picture, string text, float angle, Animator moves, Action press)
    {
        var drawing = new Node("Picture", Rect.Centre(92, 92)) { new Image(picture) };
        // Only the drawing tilts; the text below it stays level.
        drawing.Angle = angle;
        return new(name, Rect.OnBoard(x, 1076, 92, 92).FromBelow())
        {
            moves, new Button(press) { Margin = 12 }, new ButtonSound(), drawing,
            new Node("Text", Rect.Centre(120, 24).Shift(0, -56)) { new Label(text, TextStyle.OnJelly) },
        };
    }
}
