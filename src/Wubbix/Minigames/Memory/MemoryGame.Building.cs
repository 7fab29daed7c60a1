namespace Wubbix.Minigames;

public sealed partial class MemoryGame
{
    /// <summary>Where cards may lie, on the drawing board.</summary>
    private const float Middle = Canvas.BoardWidth / 2, BoardY = 568, BoardWidth = 536, BoardHeight = 785;

    /// <summary>So few cards needn't fill the board.</summary>
    private const float LargestScale = 1.6f;

    private readonly MemoryGameManager manager;
    private readonly MemoryPictures pictures;
    private readonly Node cardsHolder = new("CardsHolder", Rect.OnBoard(Middle, BoardY, 0, 0)), deckSource = new("DeckSource", Rect.OnBoard(Middle, 1100, 0, 0));
    private readonly Onlooker pet = Onlooker.Build();
    private readonly Particles stars = new("celebration");

    public MemoryGame(MemoryGameManager manager)
    {
        this.manager = manager;
        pictures = new(manager.LevelSet.Pictures);
        cardsPool = new(cardsHolder, () => MemoryCard.Build(this));
    }

    /// <summary>What there is to do, for beginners.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop", HintNote.Build(Rect.OnBoard(Middle, 226, 320, 66), "Find the pairs!", 2));

    public Node Build() => new("MemoryGame", Rect.Fill())
    {
        this, new TouchArea(), HiderTop.Node, deckSource, cardsHolder, pet.Node, new Node("Stars", Rect.OnBoard(Middle, BoardY, 0, 0)) { stars },
    };

    /// <summary>A wide window has more room beside the cards.</summary>
    private float ScaleFor(MemoryRoundData round)
    {
        float width = BoardWidth + Math.Max(0, Node.Rect!.Size.X - Canvas.BoardWidth);
        return Math.Min(LargestScale, Math.Min(width / (round.Width * MemoryCard.CardW), BoardHeight / (round.Height * MemoryCard.CardH)));
    }
}
