namespace Wubbix.Pet;

/// <summary>The kitchen with the blender on its table; the pet looks over it and keeps the lid as a hat.</summary>
public sealed partial class BlenderEngine
{
    /// <summary>Everything but the blender itself is gone at once; the blender drops out of the picture.</summary>
    private static readonly Choreography MenuMoves = new Choreography().On("BlenderFade", new Clip()
        .Of("CloseButton").Hide()
        .Of("Kitchen").Opacity(0, 1).Opacity(.3f, 0)
        .Of("BlenderPlace").Y(0, 0).Y(.12f, 30, EaseFunc.SineEaseOut).Y(.45f, -1000, EaseFunc.QuadraticEaseIn)
        .Lasting(.5f));

    private readonly Animator menuMoves = new(MenuMoves);
    private readonly Node dragTarget = new("BlenderDragTarget", Rect.OnBoard(300, 690, 0, 0).FromBelow());
    private readonly BlenderCup cup = BlenderCup.Build();

    public BlenderEngine()
    {
        BlenderContent = BlenderContent.Build(onFull: () => SetState(State.BLENDER_MIX), onMixed: GoToDrink);
        BlenderMenu = BuildMenu();
        BlenderButton = new("BlenderButton", Rect.Fill()) { EatRoomMenu.BuildIcon("BlenderButtonIcon", 538, "icons/blender", "Blender", -4, ButtonIcon, Open) };
    }

    /// <summary>The blender's own screen.</summary>
    public Node BlenderMenu { get; }

    /// <summary>The way to it, on the eat table.</summary>
    public Node BlenderButton { get; }

    /// <summary>Asks to be looked at.</summary>
    public Animator ButtonIcon { get; } = new(EatRoomMenu.IconMoves);

    public Node Cup => cup.Node;

    /// <summary>How the eat room makes way.</summary>
    private Animator RoomMoves => Get<Animator>()!;

    private static Node BuildHat()
    {
        var hat = new Node("Hat", Rect.OnBoard(207, 212, 236, 80).FromBelow()) { new Image("blender/lid") { Style = PictureStyle.WithEdge(6, 236) } };
        (hat.Scale, hat.Angle) = (.6f, 17);
        return hat;
    }

    private Node BuildMenu() => new Node("BlenderMenu", Rect.Fill())
    {
        menuMoves,
        new Node("Kitchen", Rect.Fill())
        {
            new Node("Wall", Rect.Fill()) { new Image("blender/wall") { Style = PictureStyle.Plain, Covers = true }, new TouchArea() },
            BlenderPet.Build(),
            new Node("KitchenTable", Rect.OnBoard(300, 1115, 2400, 430).FromBelow()) { new Image("blender/table") { Style = PictureStyle.Plain } },
        },
        new Node("BlenderPlace", Rect.OnBoard(300, 962, 0, 0).FromBelow()) { BlenderContent.Node },
        BuildHat(),
        dragTarget,
        PaperButton.Close(Rect.OnBoard(552, 150, 62, 62), Close),
    }.Hidden();
}
