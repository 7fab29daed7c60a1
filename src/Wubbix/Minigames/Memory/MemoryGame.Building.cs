/*
 * Sets up the parts of the memory game and the node tree that holds them; the constructor gives
 * the pool a factory that binds each new card to this game, which is how a card can report its
 * removal.
 */
namespace Wubbix.Minigames;

public sealed partial class MemoryGame
{
    /// <summary>Of the cards, on the drawing board.</summary>
    private const float Middle = Canvas.BoardWidth / 2, BoardY = 568;

    private readonly MemoryGameManager manager;
    private readonly MemoryPictures pictures;
    private readonly MemoryBoardBounds boardBounds = new();
    /// <summary>
    /// DrawBoard scales cardsHolder to fit the round; deckSource is a node beside it, so the deck
    /// keeps its place whatever that scale is.
    /// </summary>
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
        this, boardBounds, new TouchArea(), HiderTop.Node, deckSource, cardsHolder, pet.Node, new Node("Stars", Rect.OnBoard(Middle, BoardY, 0, 0)) { stars },
    };
}
