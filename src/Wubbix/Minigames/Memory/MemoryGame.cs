/*
 * Plays a round of finding pairs as a state machine. StartRound deals the cards and waits; a
 * released finger opens a card, the second one leads to REFLECT_PAIR, and CheckMatch, after a
 * pause or at the next press, goes back to WAIT_FIRST or ends the round. A won round is
 * celebrated, a lost one shows a popup from which play goes on or the cards are taken back.
 * CLEARING then waits until the cards have taken themselves out of boardCards through CardRemoved,
 * and the manager is told the result.
 */
namespace Wubbix.Minigames;

/// <summary>The rules of a round: two cards a move; equal ones vanish, others turn back.</summary>
public sealed partial class MemoryGame : Component, IUpdated, IPressed
{
    public enum State
    {
        OFF = 0,
        DRAW = 1,
        WAIT_FIRST = 2,
        WAIT_SECOND = 3,

        /// <summary>Both are open, for the player to look at.</summary>
        REFLECT_PAIR = 4,

        CONTINUE_POPUP = 7,
        END_DELAY = 8,

        /// <summary>The last cards leave the board.</summary>
        CLEARING = 9,
    }

    // Seconds.
    private const float ReflectDuration = .7f, EndDelay = .7f, DrawCardDuration = 1, Celebration = 2;

    /// <summary>Four times this passes from the first card to the last, however many there are.</summary>
    private const float DrawCardInterval = .05f;

    private readonly Pool<MemoryCard> cardsPool;
    /// <summary>
    /// boardCards is shuffled and shrinks as cards leave; boardCardsOrig keeps the order of dealing
    /// for the way back.
    /// </summary>
    private readonly List<MemoryCard> boardCards = [], boardCardsOrig = [];
    private readonly Dictionary<Touch, MemoryCard> fingerToCard = [];
    private MemoryRound round = new(new());
    private MemoryCard? first, second;
    /// <summary>
    /// matchTimer runs from the start of the round or the last pair and, unlike timer, isn't reset
    /// by SetState.
    /// </summary>
    private float timer, matchTimer;
    private bool win;

    public State Now { get; private set; }
    public int MovesLeft => round.MovesLeft;
    /// <summary>
    /// Compares numbers: a new state counts as playing if its value lies between 0 and 7.
    /// </summary>
    public bool IsPlaying => Now is > State.OFF and < State.CONTINUE_POPUP;

    /// <summary>Those that are still there, face down or up.</summary>
    public IReadOnlyList<MemoryCard> BoardCards => boardCards;

    // ---- the manager's side

    public void Init() => pictures.Reset();

    public void StartRound(MemoryRoundData data)
    {
        Clear();
        round = new(data);
        DrawBoard(data);
        // Set while the cards still fly; each can be picked up as soon as it has landed and is
        // CLOSED.
        SetState(State.WAIT_FIRST);
        matchTimer = 0;
    }

    public void Clear()
    {
        fingerToCard.Clear();
        boardCards.Clear();
        foreach (var card in cardsPool.All) card.Remove();
        SetState(State.OFF);
    }

    private void DrawBoard(MemoryRoundData data)
    {
        SetState(State.DRAW);
        Log.Message($"Starting round with  board {data.Width}x{data.Height} and {MovesLeft} moves.");
        cardsHolder.Scale = boardBounds.ScaleFor(data);
        float delay = 0, top = (data.Height - 1) / 2f, left = (data.Width - 1) / 2f;
        for (int row = 0; row < data.Height; row++)
            for (int column = 0; column < data.Width; column++)
            {
                var card = cardsPool.Take();
                card.Reset(deckSource.Position);
                card.FlyToBoard(new((column - left) * MemoryCard.CardW, (top - row) * MemoryCard.CardH, 0), column - left, DrawCardDuration, delay);
                boardCards.Add(card);
                // The .2 seconds are split among the cards: with 16 of them each starts .0125
                // after the one before, the last at .1875.
                delay += DrawCardInterval * 4 / (data.Pairs * 2);
            }
        AudioManager.Instance.Play("CardsDraw");
        boardCardsOrig.Clear();
        boardCardsOrig.AddRange(boardCards);
        GameUtils.Shuffle(boardCards);
        var faces = pictures.Draw(data.Pairs);
        // Neighbours in the shuffled list share a face: 0 and 1 get the first, 2 and 3 the second.
        for (int i = 0; i < boardCards.Count; i++) boardCards[i].SetElement(faces[i / 2]);
        pet.LookAt(cardsHolder);
    }

    public void CardRemoved(MemoryCard card) => boardCards.Remove(card);

    // ---- fingers

    void IPressed.OnPress(Touch touch)
    {
        FingerPanel.Instance?.Hide();
        // A press ends the look at the pair early and, if the round goes on, can pick up a card at
        // once.
        if (Now == State.REFLECT_PAIR) CheckMatch();
        if (!IsWaiting || FindUnder(touch) is not { } card) return;
        card.Hover();
        fingerToCard[touch] = card;
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (fingerToCard.Remove(touch, out var card))
        {
            // If another finger has opened the second card meanwhile, this one only lies down
            // again.
            if (IsWaiting && card.Covers(touch)) OpenCard(card);
            else card.Unhover();
        }
        SetTutorial("");
    }

    private bool IsWaiting => Now is State.WAIT_FIRST or State.WAIT_SECOND;

    private MemoryCard? FindUnder(Touch touch)
    {
        // Matched cards stay in the list until their clip ends, so the state has to be checked
        // too.
        foreach (var card in boardCards)
            if (card.Now == MemoryCard.State.CLOSED && card.Covers(touch)) return card;
        return null;
    }

    private void FollowFingers()
    {
        foreach (var (touch, card) in fingerToCard)
            if (card.Covers(touch)) card.Hover();
            else card.HoverOut();
    }

    /// <summary>A card that is still touched when the round is decided lies down again, so that it can leave.</summary>
    private void ForgetFingers()
    {
        foreach (var card in fingerToCard.Values) card.Unhover();
        // Otherwise FollowFingers would go on changing the state of a card that flies to the deck,
        // and it would never arrive.
        fingerToCard.Clear();
    }

    // ---- pairs

    private void OpenCard(MemoryCard card)
    {
        card.Open();
        pet.LookAt(card.Node);
        AudioManager.Instance.Play("CardFlip");
        if (Now == State.WAIT_FIRST)
        {
            // Must be set before SetState, which calls SetTutorial, and that reads first in
            // WAIT_SECOND.
            first = card;
            SetState(State.WAIT_SECOND);
            return;
        }
        second = card;
        round.Moved();
        RefreshMove();
        SetState(State.REFLECT_PAIR);
    }

    private void CheckMatch()
    {
        if (first!.Element == second!.Element) Match();
        else NoMatch();
        // Asks for IsPlaying because the pair just found is still in the list. Checking this
        // before the moves lets a last pair found with the last move win.
        if (!boardCards.Exists(static card => card.IsPlaying)) End(won: true);
        else if (MovesLeft <= 0) End(won: false);
        else SetState(State.WAIT_FIRST);
    }

    private void Match()
    {
        first!.Match();
        second!.Match();
        AudioManager.Instance.Play("ItemAppear");
        pet.Cheer();
        manager.Mathched(matchTimer);
        matchTimer = 0;
        round.BonusMove();
        RefreshMove();
        // From here on a miss no longer earns a bonus move.
        UserData.SetTutorialDone(manager.GameID);
    }

    /// <summary>Whoever hasn't found a pair yet is only learning.</summary>
    private void NoMatch()
    {
        AudioManager.Instance.Play("WrongAnswer");
        if (UserData.GetTutorialDone(manager.GameID)) pet.React("sad", .7f);
        else round.BonusMove();
        RefreshMove();
        first!.NoMatch();
        second!.NoMatch();
    }

    private void RefreshMove() => manager.MemoryProgressPanel.RefreshMove(MovesLeft);

    // ---- frames

    public void Update()
    {
        timer += Clock.Delta;
        matchTimer += Clock.Delta;
        if (fingerToCard.Count > 0) FollowFingers();
        switch (Now)
        {
            case State.REFLECT_PAIR when timer >= ReflectDuration:
                CheckMatch();
                break;
            case State.END_DELAY when timer >= EndDelay:
                if (win) Celebrate();
                else OnFailRound();
                break;
            // Cards leave in their own time, by clip or by flight, so the empty list is the sign
            // to go on; a win also waits until the 2 seconds of Celebration are over.
            case State.CLEARING when boardCards.Count == 0 && (!win || timer > Celebration):
                SetState(State.OFF);
                manager.RoundEnded(win);
                break;
        }
    }

    // ---- the end of a round

    private void End(bool won)
    {
        win = won;
        SetState(State.END_DELAY);
        ForgetFingers();
    }

    private void Celebrate()
    {
        manager.AddRoundCoins();
        AudioManager.Instance.Play("PufferRoundEndGood");
        stars.Play();
        pet.LookAt(null);
        pet.Cheer();
        SetState(State.CLEARING);
    }

    private void OnFailRound()
    {
        SetState(State.CONTINUE_POPUP);
        CommonUIManager.GameContinuePopup!.Show(manager.GameID, GoOn, UndrawDeck);
    }

    private void GoOn()
    {
        round.AddMoves();
        RefreshMove();
        SetState(State.WAIT_FIRST);
    }

    /// <summary>The pet takes its cards back, the last one first.</summary>
    private void UndrawDeck()
    {
        AudioManager.Instance.Play("PufferRoundEndBad");
        pet.LookAt(null);
        pet.React("sad", 2);
        float delay = 0;
        for (int i = boardCardsOrig.Count - 1; i >= 0; i--)
        {
            // FlyToDeck would bring a card that is already gone back into view.
            if (boardCardsOrig[i].Now == MemoryCard.State.OFF) continue;
            boardCardsOrig[i].FlyToDeck(DrawCardDuration, delay);
            delay += DrawCardInterval * 4 / boardCardsOrig.Count;
        }
        SetState(State.CLEARING);
    }

    private void SetState(State state)
    {
        (Now, timer) = (state, 0);
        // Each state may need the pointing finger elsewhere, so its place is worked out anew.
        SetTutorial("");
    }

    // ---- the first pair is shown

    protected override void OnEnable() => ModalPanel.OnDisableAction += SetTutorial;
    /// <summary>
    /// Taken off again, or each enabling would add one more call.
    /// </summary>
    protected override void OnDisable() => ModalPanel.OnDisableAction -= SetTutorial;

    /// <param name="popupName">Of the popup that has just been closed, if any.</param>
    internal void SetTutorial(string popupName)
    {
        if (!IsWaiting || UserData.GetTutorialDone(manager.GameID)) return;
        // While all cards still fly none is CLOSED, so the hint first appears when a card lands.
        // For the second card only the twin fits, as first itself is OPEN.
        foreach (var card in boardCards)
            if (card.Now == MemoryCard.State.CLOSED && (Now == State.WAIT_FIRST || card.Element == first!.Element))
            {
                FingerPanel.Instance?.Point(card.Node, .5f, FingerPanel.PointType.PointUp, allowInPopup: false, hideAfterAnyTouch: false, mirrored: false);
                return;
            }
    }
}
