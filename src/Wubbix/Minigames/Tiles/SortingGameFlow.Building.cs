/*
 * Puts together the node tree of a round: cloth, hint, tile layers, pet and win effect. The
 * constructor makes the tile pool and the pet, and Build hangs them into one tree with the nodes
 * made by the field initializers. The layers come later: dealing asks LayerOf for them, and they
 * stay for later rounds.
 */
namespace Wubbix.Minigames;

public sealed partial class SortingGameFlow
{
    /// <summary>From where tiles fall onto the table, over their places.</summary>
    public const float FallHeight = 800;

    private const float Middle = Canvas.BoardWidth / 2, TableY = 516, PetTop = 884;

    /// <summary>Each layer of tiles is so much higher than the one below.</summary>
    private const float TileThickness = 5;

    private readonly Node levelRoot = new("LevelHirearchy", Rect.OnBoard(Middle, TableY, 0, 0));
    private readonly List<Node> levelsHirearchy = [];
    private readonly LevelsLoader levelsLoader = new();
    private readonly TilesMouth mouth = TilesMouth.Build();
    private readonly Onlooker pet;
    private readonly Particles winEffect = new("celebration");

    /// <summary>Leaves only the tiles and the pet in the light.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop", HintNote.Build(Rect.OnBoard(Middle, 318, 424, 66), "Three of a kind, yum!", 2));

    public SortingGameFlow()
    {
        // A field initializer can't use another instance field, so the pool, which needs
        // levelRoot, waits for the constructor.
        tilesPool = new(levelRoot, PickableItem.Build);
        pet = Onlooker.Build(PetTop, faceDown: 120, mouth: mouth.Node);
    }

    public Node Build() => new("SortingGame", Rect.Fill())
    {
        this, levelsLoader.BuildTable(), HiderTop.Node, levelRoot, levelsLoader.BuildOverlay(), pet.Node,
        new Node("WinEffect", Rect.OnBoard(Middle, PetTop, 0, 0)) { winEffect },
    };

    private Node LayerOf(LevelDesignTile place)
    {
        // Fills up from the bottom, so that a layer's index is its level. If the first tile lies
        // on level 2, three layers are added, shifted by 0, 5 and 10.
        while (levelsHirearchy.Count <= place.Level)
        {
            var layer = new Node($"Level {levelsHirearchy.Count + 1}", Rect.Centre(0, 0).Shift(0, TileThickness * levelsHirearchy.Count)) { Order = levelsHirearchy.Count };
            levelRoot.Add(layer);
            levelsHirearchy.Add(layer);
        }
        return levelsHirearchy[place.Level];
    }
}
