namespace Wubbix.Minigames;

public sealed partial class MuncherGame
{
    // On the drawing board: x to the right, y up from its upper edge.
    internal const float Floor = -1140, LaneWidth = 108;
    private const float FloorPos = -1116, FloorPosBomb = -1250, Awning = -60;

    /// <summary>Above the floor, for food over the head.</summary>
    private const float MouthOpens = 480;

    private readonly MuncherGameManager manager;
    private readonly MuncherMenu menu = DataFile.Read<MuncherMenu>("data/minigames/muncher.json", static menu => menu.IsPlayable);
    private readonly Node[] laneMarks = [.. Lanes.Select(static x => new Node("Lane", Rect.Centre(0, 0).Shift(x, Floor + 74)))];
    private readonly Node behind = new("Falling", Rect.Centre(0, 0)), front = new("Landed", Rect.Centre(0, 0));

    public MuncherGame(MuncherGameManager manager)
    {
        this.manager = manager;
        items = new(behind, () => MuncherFallingItem.Build(this));
    }

    /// <summary>The middle of each lane; every one hangs from a scallop of the awning.</summary>
    internal static float[] Lanes { get; } = [84, 192, 300, 408, 516];

    public MuncherBasket Basket { get; } = MuncherBasket.Build();
    public IReadOnlyList<MuncherFallingItem> Items => items.All;

    /// <summary>What there is to do, for beginners.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop", HintNote.Build(Rect.OnBoard(300, 400, 330, 66), "Catch the food!", 2));

    /// <summary>Where it is too late to catch something.</summary>
    internal static float GetFloorPos(bool bomb) => bomb ? FloorPosBomb : FloorPos;

    public Node Build()
    {
        var arena = new Node("Arena", Rect.OnBoard(0, 0, 0, 0))
        {
            behind, new Node("Ground", Rect.Centre(0, 0).Shift(300, Floor)) { MuncherFloor.Build() }, Basket.Node, front,
        };
        foreach (var mark in laneMarks) arena.Add(mark);
        return new("MuncherGame", Rect.Fill()) { this, new MuncherMover(Basket), new TouchArea(), HiderTop.Node, arena, new Node("Awning", Rect.Fill()) { new Paper(MuncherScene.Awning) } };
    }
}
