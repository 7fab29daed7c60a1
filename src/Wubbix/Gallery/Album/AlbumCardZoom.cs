/*
 * Flies a copy of a tapped album card to the middle of the board, offers buttons there and flies
 * it back. ZoomIn records where the tapped card lies and starts a state machine; Update moves each
 * timed state on, and Enter does what a state needs once at its start. The states share one timer,
 * which Enter sets to zero. The tapped card is hidden during the flight and shown again at the
 * end, so the player sees one card and not two.
 */
using System.Numerics;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>Lifts a card out of the album and shows it large, with what can be done with it.</summary>
public sealed class AlbumCardZoom : Component, IUpdated
{
    /// <summary>
    /// Runs from OFF through ZOOM_IN, BUTTONS_APPEAR and IDLE to ZOOM_OUT and back to OFF.
    /// CreateFromCard leaves for OFF directly, without the flight back.
    /// </summary>
    public enum State
    {
        OFF = 0,
        ZOOM_IN = 1,
        BUTTONS_APPEAR = 2,
        IDLE = 3,
        ZOOM_OUT = 4,
    }

    private const float ZOOM_IN_DURATION = .4f, ZOOM_OUT_DURATION = .4f, BUTTONS_APPEAR_DURATION = .2f;

    // On the board: the card's middle, and its size against that in the album.
    private const float CardHeight = 640, CardScale = 2.35f;

    private const string CREATE_FROM_CARD = "CreateFromCard";

    private readonly AlbumCard card = AlbumCard.Build(Rect.OnBoard(Canvas.BoardWidth / 2, CardHeight, AlbumCard.Width, AlbumCard.Height));
    private readonly Group fadedBG = new(), moreButtons = new();
    private readonly Node background, buttons, pet;
    /// <summary>
    /// The album's own card, which a row may fill with another element while the copy is large. It
    /// is therefore compared by Element before it is hidden or shown.
    /// </summary>
    private AlbumCard? fromCard;
    private Vector3 fromPosition, origPosition;
    /// <summary>
    /// buttonsFromAlpha is the opacity the buttons had when ZOOM_OUT began.
    /// </summary>
    private float timer, fromScale, buttonsFromAlpha;

    private AlbumCardZoom()
    {
        background = new("FadedBG", Rect.Fill()) { fadedBG, new RoomDimmer(), new Node("Beams", Rect.OnBoard(300, CardHeight, 0, 0)) { new Beams() } };
        // Upper edge of the enlarged card: its middle less half its scaled height. The close
        // button and the pet are placed from it.
        float top = CardHeight - CardScale * AlbumCard.Height / 2;
        buttons = new("MoreButtons", Rect.Fill())
        {
            moreButtons,
            PaperButton.Primary("CreateButton", Rect.OnBoard(300, 930, 320, 86), "Make one!", CreateFromCard),
            PaperButton.Close(Rect.OnBoard(512, top - 12, 66, 66), ZoomOut),
        };
        card.SetAsZoomed();
        pet = PeekingPet.Build(top + 8, new PeekingLook { PetMood = "eager", PetSize = .82f, HasMouth = false });
    }

    /// <summary>None before the main scene is there.</summary>
    public static AlbumCardZoom? Instance => Stage.Current.Scenes.Get<AlbumCardZoom>();

    public State Now { get; private set; }

    public static Node Build()
    {
        var zoom = new AlbumCardZoom();
        // The whole area is a button too, so a tap on it closes the zoom; ZoomOut ignores it while
        // the card flies.
        return new("AlbumCardZoom", Rect.Fill())
        {
            zoom, new ModalPanel(), new TouchArea(), new Button(zoom.ZoomOut) { GivesWay = false }, zoom.background, zoom.pet, zoom.card.Node, zoom.buttons,
        };
    }

    public void ZoomIn(AlbumCard from)
    {
        // A second tap during a zoom would overwrite fromCard and leave the first card hidden.
        if (Now != State.OFF) return;
        fromCard = from;
        Node.Active = true;
        card.Set(from.Element!);
        // The last flight left the copy at the tapped card's place, so it goes back to the middle
        // before origPosition is read from it.
        card.Node.Rect!.Position = Rect.OnBoard(Canvas.BoardWidth / 2, CardHeight, 0, 0).Position;
        (origPosition, fromPosition) = (card.Node.Position, from.Node.Position);
        // World scale divided by this node's own gives the scale the copy needs here to look as
        // large as the tapped card. For example, .6 in the world under a node of .8 gives .75.
        fromScale = from.Node.WorldScale.X / Node.WorldScale.X;
        // Details reads card.Element, so this must come after card.Set.
        AppManager.AnalyticsEvent("AlbumCardZoom", Details());
        Enter(State.ZOOM_IN);
    }

    /// <summary>Does nothing while the card is flying.</summary>
    public void ZoomOut()
    {
        if (Now is State.BUTTONS_APPEAR or State.IDLE) Enter(State.ZOOM_OUT);
    }

    /// <summary>To the kitchen, where the thing on the card is pointed out.</summary>
    public void CreateFromCard()
    {
        // Allowed while the card still flies in, but not on its way back.
        if (card.Element is not { } element || Now is State.OFF or State.ZOOM_OUT) return;
        // There is no flight back here, so the tapped card must reappear before the zoom switches
        // off.
        ShowTappedCard();
        Enter(State.OFF);
        Stage.Preferences.SetInt(CREATE_FROM_CARD, 1);
        AppManager.AnalyticsEvent(CREATE_FROM_CARD, Details());
        SlimeCreator.Instance!.ScrollTo = element;
        WubbixManager.Instance?.OpenCreator();
    }

    public void Update()
    {
        // Starts at zero in each state, so the checks below compare it with that state's own
        // duration.
        timer += Clock.Delta;
        switch (Now)
        {
            case State.ZOOM_IN:
                fadedBG.Opacity = Math.Clamp(timer / ZOOM_IN_DURATION, 0, 1);
                // The back ease carries the card a little past its goal before it settles.
                Place(fromPosition, origPosition, fromScale, CardScale, ZOOM_IN_DURATION, EaseFunc.BackEaseOut, .3f);
                if (timer >= ZOOM_IN_DURATION) Enter(State.BUTTONS_APPEAR);
                break;
            case State.BUTTONS_APPEAR:
                moreButtons.Opacity = Math.Clamp(timer / BUTTONS_APPEAR_DURATION, 0, 1);
                if (timer >= BUTTONS_APPEAR_DURATION) Enter(State.IDLE);
                break;
            case State.ZOOM_OUT:
                // Fades from the opacity reached so far. Closing .1 s into BUTTONS_APPEAR starts
                // at .5, and .05 s later it is .5 * .75 = .375. At most .2 s of the .4 s flight is
                // needed, so the buttons are gone halfway.
                moreButtons.Opacity = buttonsFromAlpha * Math.Clamp(1 - timer / BUTTONS_APPEAR_DURATION, 0, 1);
                fadedBG.Opacity = Math.Clamp(1 - timer / ZOOM_OUT_DURATION, 0, 1);
                Place(origPosition, fromPosition, CardScale, fromScale, ZOOM_OUT_DURATION, EaseFunc.SineEaseInOut, 1);
                // The tapped card comes back only once the copy lies on its place.
                if (timer < ZOOM_OUT_DURATION) break;
                ShowTappedCard();
                Enter(State.OFF);
                break;
        }
    }

    private void Enter(State state)
    {
        Now = state;
        timer = 0;
        // OFF hides the whole zoom; any other state keeps it active.
        Node.Active = state != State.OFF;
        switch (state)
        {
            case State.ZOOM_IN:
                if (fromCard!.Element == card.Element) fromCard.Hide();
                // The last zoom may have ended with these visible, as CreateFromCard doesn't fade
                // them.
                fadedBG.Opacity = moreButtons.Opacity = 0;
                // Inactive until the card has landed, as opacity alone would leave them in place
                // for a tap.
                buttons.Active = false;
                pet.Active = true;
                // Timer is zero, so this puts the copy exactly over the tapped card before the
                // first Update.
                Place(fromPosition, origPosition, fromScale, CardScale, ZOOM_IN_DURATION, EaseFunc.Linear, 1);
                AudioManager.Instance.Play("Whip");
                break;
            case State.BUTTONS_APPEAR:
                buttons.Active = true;
                break;
            case State.ZOOM_OUT:
                buttonsFromAlpha = moreButtons.Opacity;
                pet.Active = false;
                AudioManager.Instance.Play("Whip2");
                FingerPanel.Instance?.Hide();
                break;
        }
    }

    private void Place(Vector3 from, Vector3 to, float scale, float toScale, float seconds, EaseFunc ease, float factor)
    {
        card.Node.Position = Easings.Apply(from, to, timer, seconds, ease, factor);
        card.Node.Scale = Easings.Apply(scale, toScale, timer, seconds, ease, factor);
    }

    /// <summary>The place may show another card by now.</summary>
    private void ShowTappedCard()
    {
        if (fromCard!.Element == card.Element) fromCard.Show();
    }

    private Dictionary<string, object> Details() => new() { ["type"] = card.Element!.Type.ToString(), ["name"] = card.Element.Name };
}
