namespace Wubbix.Minigames;

public sealed partial class PetjumpGame
{
    /// <summary>The foot of the tower, on the drawing board.</summary>
    private const float StartX = Canvas.BoardWidth / 2, StartY = 1252;

    /// <summary>Above the last bar.</summary>
    private const float LightHeight = 60;

    private readonly Node nearGround = PetjumpGround.Build(), barsHolder = Holder("BarsHolder"), lowestBar = Holder("LowestBar"), coinsHolder = Holder("CoinsHolder");
    private readonly Node goalLight;
    private readonly Dictionary<PetjumpObstacleType, Pool<PetjumpBar>> barPool;
    private readonly Pool<PetjumpBarCoin> barCoinsPool;

    /// <summary>The side of the last fence or cannon: the next one stands on the other.</summary>
    private int obstacleSide = Stage.Current.Random.Next(2) == 0 ? -1 : 1;

    /// <param name="sky">In which the light round the friend is drawn.</param>
    public PetjumpGame(PetjumpBackground sky)
    {
        barPool = Enum.GetValues<PetjumpObstacleType>().ToDictionary(static type => type, type => new Pool<PetjumpBar>(barsHolder, () => PetjumpBar.Build(type)));
        barCoinsPool = new(coinsHolder, PetjumpBarCoin.Build);
        goalLight = new("GoalLight", Rect.Centre(0, 0).Shift(168, 0)) { new PetjumpLight(sky) };
        Player = new(nearGround);
    }

    public PetjumpPlayer Player { get; }
    public PetjumpTarget Target { get; } = new();

    /// <summary>Leaves only the pet and the first bar in the light.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop", HintNote.Build(Rect.OnBoard(StartX, 850, 320, 76), "Tap to jump!", 2));

    public Node Build() => new("PetjumpGame", Rect.Fill())
    {
        this, new TouchArea(), Holder("LightHolder", goalLight),
        PetjumpCloud.Build(96, 286, 118), PetjumpCloud.Build(84, 690, 112), PetjumpCloud.Build(520, 850, 112), PetjumpCloud.Build(84, 984, 98), PetjumpCloud.Build(530, 610, 84),
        nearGround, coinsHolder, barsHolder, Holder("TargetHolder", Target.Build()), HiderTop.Node, lowestBar, Holder("PlayerHolder", Player.Build()),
    };

    private static Node Holder(string name, Node? piece = null)
    {
        var holder = new Node(name, Rect.OnBoard(StartX, StartY, 0, 0));
        if (piece is not null) holder.Add(piece);
        return holder;
    }
}
