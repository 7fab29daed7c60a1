using System.Numerics;
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A tile: falls onto the table, is taken into the pet's mouth, and eaten there.</summary>
public sealed class PickableItem : Component, IUpdated, IPressed
{
    public enum BonusT
    {
        NONE = 0,
        TIME = 1,
        COIN = 2,
    }

    public enum ItemState
    {
        OFF = 0,
        MOVE_TO_INIT_POS = 2,

        /// <summary>On the table.</summary>
        IDLE_INIT_POS = 3,

        /// <summary>Taken up, but still over its place.</summary>
        PRESSED = 4,

        MOVING_TO_BUFFER = 5,

        /// <summary>In the mouth.</summary>
        INSIDE_BUFFER = 7,

        DISAPPEARING = 10,
    }

    /// <summary>Seconds.</summary>
    public const float PressedDelay = .2f, FlightToMouth = .2f, Vanishing = .24f;

    private static readonly SKColor Outline = new(0xFFEACDAE), Shade = new(0xFF8A3A6C);
    private static readonly PictureStyle Printed = new(.035f, false) { EdgeColor = Outline };

    private static readonly PaperStyle Block = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 15), new Cut(new(0xFFFFF9EE), new(0xFFE9C9A6)) { Edge = 3.5f, Thickness = 9, Lift = 5, ShadowOpacity = .4f }));

    private static readonly PaperStyle Veil = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 18), Shade.WithAlpha(117)));

    private static readonly Clip
        Landing = new Clip().ScaleY(.05f, .86f).ScaleX(.05f, 1.08f).ScaleY(.14f, 1.05f).ScaleX(.14f, .98f).ScaleY(.22f, 1).ScaleX(.22f, 1),
        Lifting = new Clip()
            .Y(.09f, 12, EaseFunc.QuadraticEaseOut).Turn(.09f, 4).Scale(.09f, 1.18f, EaseFunc.QuadraticEaseOut)
            .Y(PressedDelay + FlightToMouth, 0).Turn(PressedDelay + FlightToMouth, 0).Scale(PressedDelay + FlightToMouth, 1),
        Refusing = new Clip().X(.04f, -4).X(.1f, 4).X(.16f, -2).X(.2f, 0),
        Vanish = new Clip().Scale(.06f, 1.1f).Scale(Vanishing, 0, EaseFunc.QuadraticEaseIn).Turn(Vanishing, -30, EaseFunc.QuadraticEaseIn);

    private readonly Image imgRef = new() { Style = Printed };
    private readonly Group veil = new();
    private readonly Node look = new("Tile", Rect.Fill()), coinImageRef = Badge("coinImg", "marks/coin"), timerImageRef = Badge("clockImg", "minigames/clock");
    private Vector2 origin, target;
    private float timeInState, moveTime, wantedAnimDuration;
    private bool pickable;

    public ItemState State { get; private set; }

    /// <summary>Its place on the table.</summary>
    public LevelDesignTile Place { get; private set; }

    /// <summary>The picture's name: equal ones belong together.</summary>
    public string Picture { get => imgRef.Name ?? ""; internal init => imgRef.Name = value; }

    public BonusT Bonus { get; private set; }

    /// <summary>One of three equal ones in the mouth, which are about to be eaten.</summary>
    public bool IsPartOfMatch { get; internal set; }

    /// <summary>Nothing lies on it.</summary>
    public bool Pickable
    {
        get => pickable;
        set
        {
            if (pickable == value) return;
            pickable = value;
            Tween.Value(Node, veil.Opacity, value ? 0 : 1, .15f, opacity => ShowVeil(opacity));
        }
    }

    public static PickableItem Build()
    {
        var tile = new PickableItem();
        tile.look.Add(new Node("Block", Rect.Centre(LevelDesignTile.Width - 8, LevelDesignTile.Height - 8)) { new Paper(Block) });
        tile.look.Add(new Node("imgVal", Rect.Centre(60, 60).Shift(0, 5)) { tile.imgRef });
        tile.look.Add(tile.coinImageRef);
        tile.look.Add(tile.timerImageRef);
        tile.look.Add(new Node("Veil", Rect.Centre(LevelDesignTile.Width - 1, LevelDesignTile.Height - 1)) { tile.veil, new Paper(Veil) });
        _ = new Node("Item", Rect.Centre(LevelDesignTile.Width, LevelDesignTile.Height)) { tile, new TouchArea(), tile.look };
        return tile;
    }

    /// <summary>Draws ahead what tiles will show.</summary>
    public void Prepare(string[] pictures) => imgRef.Prepare(pictures);

    /// <summary>Falls from above the table onto its place.</summary>
    /// <param name="layer">On which it lies.</param>
    /// <param name="seconds">Of the fall.</param>
    public void Lay(Node layer, LevelDesignTile place, string picture, BonusT bonus, bool isFree, float seconds)
    {
        (Place, imgRef.Name, Bonus, IsPartOfMatch, pickable) = (place, picture, bonus, false, isFree);
        ShowVeil(isFree ? 0 : 1);
        coinImageRef.Active = bonus == BonusT.COIN;
        timerImageRef.Active = bonus == BonusT.TIME;
        Node.MoveTo(layer, keepWorldPlace: false);
        // Lower rows lie in front.
        Node.Order = -(int)place.Y;
        Node.LocalPosition = new(place.X, place.Y + SortingGameFlow.FallHeight, 0);
        SetState(ItemState.MOVE_TO_INIT_POS);
        GoTo(new(place.X, place.Y), seconds);
    }

    void IPressed.OnPress(Touch touch)
    {
        if (State != ItemState.IDLE_INIT_POS || SortingGameFlow.Instance is not { } game || !game.IsPlaying()) return;
        if (Pickable) game.TakeUp(this);
        else look.Play(Refusing);
    }

    /// <param name="mouth">From now on the tile moves with it.</param>
    public void TakeUp(Node mouth)
    {
        Node.Order = 0;
        Node.MoveTo(mouth);
        // A chewing mouth is squashed, which the tile would make up for, and keep.
        Node.Scale = 1;
        look.Play(Lifting);
        SetState(ItemState.PRESSED);
    }

    /// <summary>To its place in the mouth, or along to another one.</summary>
    public void GoToBuffer(Vector2 place)
    {
        if (State == ItemState.PRESSED) SetState(ItemState.MOVING_TO_BUFFER);
        // Who is sent elsewhere on the way still arrives in time.
        if (place != target) GoTo(place, State == ItemState.MOVING_TO_BUFFER ? Math.Max(FlightToMouth - timeInState, .08f) : FlightToMouth);
    }

    public void Disappear()
    {
        SetState(ItemState.DISAPPEARING);
        look.Play(Vanish);
    }

    /// <summary>Stays where it is and is nobody's concern.</summary>
    public void TurnOff() => SetState(ItemState.OFF);

    public void Update()
    {
        timeInState += Clock.Delta;
        if (State == ItemState.PRESSED && timeInState > PressedDelay) SortingGameFlow.Instance!.PressItem(this);
        if (moveTime < wantedAnimDuration) Move();
    }

    private void Move()
    {
        moveTime += Clock.Delta;
        Node.LocalPosition = new(Easings.Apply(origin, target, moveTime, wantedAnimDuration, EaseFunc.QuadraticEaseIn), 0);
        if (moveTime >= wantedAnimDuration) Arrive();
    }

    private void Arrive()
    {
        if (State is not (ItemState.MOVE_TO_INIT_POS or ItemState.MOVING_TO_BUFFER)) return;
        look.Play(Landing);
        if (State == ItemState.MOVE_TO_INIT_POS)
        {
            SetState(ItemState.IDLE_INIT_POS);
            return;
        }
        SetState(ItemState.INSIDE_BUFFER);
        SortingGameFlow.Instance!.LandedInMouth(this);
    }

    private void GoTo(Vector2 place, float seconds)
    {
        (origin, target) = (new(Node.LocalPosition.X, Node.LocalPosition.Y), place);
        (moveTime, wantedAnimDuration) = (0, seconds);
    }

    private void ShowVeil(float opacity)
    {
        veil.Opacity = opacity;
        veil.Node.Active = opacity > 0;
    }

    private void SetState(ItemState state) => (State, timeInState) = (state, 0);

    private static Node Badge(string name, string picture) => new Node(name, Rect.Centre(33, 33).Shift(21, 25)) { new Image(picture) }.Hidden();
}
