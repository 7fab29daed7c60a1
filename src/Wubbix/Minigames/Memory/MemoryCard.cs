/*
 * Runs one memory card from the deck to its removal. The game deals it with Reset, FlyToBoard and
 * SetElement, then passes on fingers and results through Hover, Open, Match and their kin. Update
 * moves the card only while it flies; the turns are left to clips, and those for a pair or a miss
 * call AnimEnd when they are over. Each change of state goes through SetState, which restarts the
 * timer and tells the game when the card is removed or lies closed.
 */
using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>A card: flies in from the pet, is turned, and peels off once its twin is found.</summary>
public sealed class MemoryCard : Component, IUpdated
{
    public enum State
    {
        OFF = 0,

        /// <summary>Behind the pet.</summary>
        DECK = 1,

        DECK_TO_BOARD = 2,
        /// <summary>
        /// A finger can pick up a card only in this state, so one that flies or has just been
        /// turned ignores presses.
        /// </summary>
        CLOSED = 3,

        /// <summary>A finger rests on it.</summary>
        HOVER = 4,

        /// <summary>The finger has slid off, but may come back.</summary>
        HOVER_OUT = 5,

        OPEN = 6,
        /// <summary>
        /// Stays on the board until its clip calls AnimEnd, though IsPlaying is already false.
        /// </summary>
        MATCH = 7,
        NOMATCH = 8,
        BOARD_TO_DECK = 9,
    }

    /// <summary>The card with the gap around it.</summary>
    public const float CardW = 104.7f, CardH = 122.7f;

    private const float Width = 92, Height = 108;

    /// <summary>Half of a turn: the card is as thin as its edge.</summary>
    private const float Half = .11f;

    /// <summary>How small a card is behind the pet, and how far it is turned there for each column from the middle.</summary>
    private const float DeckScale = .45f, DeckTurn = 50;

    private const string CLOSE_NOW = "CloseNow", HOVER = "Hover", CLOSE = "Close", OPEN = "Open", MATCH = "Match", NO_MATCH = "NoMatch";

    private static readonly PaperStyle Front = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 15), new Cut(Palette.Cream, Palette.Sand) { Edge = 3.5f }, static canvas =>
        {
            using var disc = new SkiaSharp.SKPaint { Color = new(0xFFFFE7C8), IsAntialias = true };
            canvas.DrawCircle(Width / 2, Height / 2 - 3, 38, disc);
        }));

    /// <summary>
    /// MATCH and NO_MATCH begin by setting which side shows, because a press can settle the pair
    /// while the second card is still in its .22 seconds of opening. NO_MATCH shakes for .25
    /// seconds, turns from .3 and ends at .3 + 2 * .11 = .52.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(CLOSE_NOW)
        .On(CLOSE_NOW)
        .On(HOVER, new Clip().Of("Awake").Show().Of("Sheet").Scale(.08f, 1.06f, EaseFunc.QuadraticEaseOut))
        .On(CLOSE, new Clip().Of("Sheet").Scale(.1f, 1))
        .On(OPEN, TurnOver(toFront: true, from: 0))
        .On(MATCH, new Clip()
            .Of("Back").Hide().Of("CardFront").Show()
            .Of("Sheet").Scale(.1f, 1.12f, EaseFunc.QuadraticEaseOut).Turn(.1f, 4).Scale(.2f, 1.08f).Scale(.42f, 1.08f).Turn(.42f, 4)
            .Scale(.62f, .2f, EaseFunc.BackEaseIn).Turn(.62f, -30).Opacity(.5f, 1).Opacity(.62f, 0)
            .Of("Stars").Show(.06f).Scale(.06f, 0).Scale(.2f, 1.15f, EaseFunc.QuadraticEaseOut).Scale(.28f, 1).Scale(.44f, 1).Scale(.6f, .3f).Turn(.6f, 60)
            .Call(nameof(AnimEnd), .62f))
        .On(NO_MATCH, TurnOver(toFront: false, from: .3f)
            .Of("Sheet").X(.05f, -5).X(.1f, 5).X(.15f, -5).X(.2f, 5).X(.25f, 0).Call(nameof(AnimEnd), .3f + 2 * Half));

    private readonly MemoryGame game;
    private readonly Animator animator = new(Moves);
    private readonly Image picture = new();
    private Vector3 boardPos, deckPos;
    /// <summary>
    /// timer counts from the last SetState, and starts below zero to hold a flight back.
    /// </summary>
    private float timer, duration, boardTurn;

    private MemoryCard(MemoryGame game) => this.game = game;

    public State Now { get; private set; }

    /// <summary>What is on the front. Cards with the same are a pair.</summary>
    public string Element { get; private set; } = "";

    /// <summary>Its twin has still to be found.</summary>
    public bool IsPlaying { get; private set; }

    public static MemoryCard Build(MemoryGame game)
    {
        var card = new MemoryCard(game);
        _ = new Node("Card", Rect.Centre(Width, Height))
        {
            card, card.animator,
            new Node("Sheet", Rect.Fill())
            {
                new Group(),
                new Node("Back", Rect.Fill()) { new Image("minigames/memory/card-back") { Style = Cut } },
                new Node("Awake", Rect.Fill()) { new Image("minigames/memory/card-back-awake") { Style = Cut } }.Hidden(),
                new Node("CardFront", Rect.Fill()) { new Paper(Front), new Node("Picture", Rect.Centre(78, 78).Shift(0, 3)) { card.picture } }.Hidden(),
            },
            new Node("Stars", Rect.Fill())
            {
                new Node("Large", Rect.Centre(40, 40).Shift(-45, 54)) { new Image("marks/star") },
                new Node("Small", Rect.Centre(32, 32).Shift(46, -50)) { new Image("marks/star") },
            }.Hidden(),
        };
        return card;
    }

    private static PictureStyle Cut { get; } = PictureStyle.WithEdge(3.5f, Height);

    public bool Covers(Touch touch) => Node.Rect!.Contains(touch.On(Node), (CardW - Width) / 2);

    // ---- dealing

    public void Reset(Vector3 deck)
    {
        // This is a place in the world; FlyToBoard reads it back as a local one, so Reset must
        // come first.
        Node.Position = deck;
        IsPlaying = true;
        SetState(State.DECK);
        animator.Fire(CLOSE_NOW);
    }

    /// <param name="column">Counted from the middle of the board.</param>
    public void FlyToBoard(Vector3 place, float column, float seconds, float delay)
    {
        (deckPos, boardPos, duration, boardTurn) = (Node.LocalPosition, place, seconds, -DeckTurn * Math.Clamp(column, -1.5f, 1.5f));
        // With a delay of .1 and one second of flight the card lands after 1.1 seconds.
        SetState(State.DECK_TO_BOARD, -delay);
        Place(0);
    }

    /// <summary>
    /// Goes back along the path and turn that FlyToBoard has stored, so it needs an earlier
    /// FlyToBoard.
    /// </summary>
    public void FlyToDeck(float seconds, float delay)
    {
        duration = seconds;
        animator.Fire(CLOSE);
        SetState(State.BOARD_TO_DECK, -delay);
    }

    public void SetElement(string element) => picture.Name = "minigames/memory/" + (Element = element);

    // ---- touched and turned

    public void Hover()
    {
        // The game calls this each frame while the finger rests here; without the return the clip
        // would be fired again and again.
        if (Now == State.HOVER) return;
        Show(HOVER);
        SetState(State.HOVER);
    }

    public void HoverOut()
    {
        if (Now == State.HOVER_OUT) return;
        Show(CLOSE);
        SetState(State.HOVER_OUT);
    }

    public void Unhover()
    {
        // A card that has been opened or has left meanwhile keeps its state.
        if (Now is not (State.HOVER or State.HOVER_OUT)) return;
        Show(CLOSE);
        SetState(State.CLOSED);
    }

    public void Open()
    {
        Show(OPEN);
        SetState(State.OPEN);
    }

    public void Match()
    {
        // Set at once, not when the clip ends, since the game looks for cards still playing right
        // after this call.
        IsPlaying = false;
        Node.BringToFront();
        Show(MATCH);
        SetState(State.MATCH);
    }

    public void NoMatch()
    {
        Show(NO_MATCH);
        SetState(State.NOMATCH);
    }

    /// <summary>Called by the clips that show whether it was a pair.</summary>
    public void AnimEnd()
    {
        // The clips only report their end; Now tells a pair, which leaves, from a miss, which can
        // be picked up again.
        if (Now == State.MATCH) Remove();
        else if (Now == State.NOMATCH) SetState(State.CLOSED);
    }

    /// <summary>Back to the others that wait to be used.</summary>
    public void Remove() => SetState(State.OFF);

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        if (Now == State.DECK_TO_BOARD)
        {
            Place(Easings.Apply(0, 1, timer, duration, EaseFunc.QuarticEaseOut));
            if (timer >= duration) SetState(State.CLOSED);
        }
        else if (Now == State.BOARD_TO_DECK)
        {
            Place(Easings.Apply(1, 0, timer, duration, EaseFunc.SineEaseIn));
            if (timer >= duration) Remove();
        }
    }

    /// <param name="share">0 behind the pet, 1 on the board.</param>
    private void Place(float share)
    {
        // At a share of .5 the scale is .45 + .55 * .5 = .725 and half of boardTurn is left.
        // Column -1 starts turned by 50, the middle one by 0.
        Node.LocalPosition = Vector3.Lerp(deckPos, boardPos, share);
        Node.Angle = boardTurn * (1 - share);
        Node.Scale = DeckScale + (1 - DeckScale) * share;
    }

    private void Show(string trigger)
    {
        animator.UnfireAll();
        animator.Fire(trigger);
    }

    private void SetState(State state, float time = 0)
    {
        (Now, timer) = (state, time);
        Node.Active = state != State.OFF;
        // Now has to be set before this, because SetTutorial searches for closed cards and may
        // choose this very one.
        if (state == State.OFF) game.CardRemoved(this);
        else if (state == State.CLOSED) game.SetTutorial("");
    }

    private static Clip TurnOver(bool toFront, float from)
    {
        // The sides change places while the sheet has no width, so the swap isn't seen: with from
        // at 0 that is at .11, and the turn ends at .22.
        float middle = from + Half;
        var clip = toFront ? new Clip().Of("Back").Show().Hide(middle).Of("CardFront").Hide().Show(middle) : new Clip().Of("Back").Hide().Show(middle).Of("CardFront").Show().Hide(middle);
        return clip.Of("Sheet").ScaleX(from, 1).ScaleX(middle, 0, EaseFunc.SineEaseIn).ScaleX(middle + Half, 1, EaseFunc.SineEaseOut);
    }
}
