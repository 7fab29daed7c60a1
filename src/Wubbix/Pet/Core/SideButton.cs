namespace Wubbix.Pet;

/// <summary>A sticker at the side of a room that leads somewhere, with its name below it. Those that are shown stand in a row without gaps.</summary>
public sealed class SideButton : Component
{
    private const float FromSide = 58, FromTop = 200, RowHeight = 122, IconSize = 82, LabelShift = 14, HangingGap = 7;

    /// <summary>From the uppermost to the lowest.</summary>
    public enum Place
    {
        LeftStickers,
        LeftMissions,
        LeftRhythm,
        LeftVoice,
        LeftPrivacy,
        RightGames,
        RightCreator,
        RightWheel,
        RightCard,
        RightMoles,
        RightPhoto,
        RightNoAds,
    }

    /// <summary>Asks to be pressed, again and again.</summary>
    public static readonly Clip Wiggle = new Clip()
        .Turn(0, 0).Turn(.1f, 9).Turn(.25f, -9).Turn(.4f, 9).Turn(.55f, -6).Turn(.7f, 0).Scale(0, 1).Scale(.15f, 1.12f).Scale(.7f, 1).Lasting(3).Loop();

    private readonly Place place;
    private readonly Node marks = new("Marks", Rect.At(new(.5f, 1), 0, 0).Shift(33, -9));
    private Node? hanging;
    private float hangingHeight;

    private SideButton(Place place) => this.place = place;

    /// <summary>Whether there is something to read in what hangs below the name.</summary>
    public bool HasHanging
    {
        set
        {
            if (hanging!.Active == value) return;
            hanging.Active = value;
            LineUp();
        }
    }

    private float ExtraHeight => hanging is { Active: true } ? hangingHeight + 2 * HangingGap : 0;
    private bool IsRight => place >= Place.RightGames;

    /// <summary>Hidden until its room decides that there is something to go to.</summary>
    /// <param name="turn">In degrees, as if stuck on by hand.</param>
    /// <param name="moves">How the icon asks for attention.</param>
    public static Node Build(string name, Place place, string icon, string label, float turn, Action press, Animator? moves = null)
    {
        var button = new SideButton(place);
        var picture = new Node("Picture", Rect.Fill()) { new Image(icon) };
        picture.Angle = turn;
        var holder = new Node("Icon", Rect.Top(IconSize, IconSize)) { picture };
        if (moves is not null) holder.Add(moves);
        return new Node(name, Rect.At(new(button.IsRight ? 1 : 0, 1), IconSize + 8, 110).PivotAt(.5f, .5f))
        {
            button, new Button(press), new ButtonSound(), holder,
            new Node("Label", Rect.Bottom(110, 24)) { new Label(label, TextStyle.OnJelly) },
            button.marks,
        }.Hidden();
    }

    /// <summary>Puts a mark on the button's upper right corner.</summary>
    public void Add(Node mark) => marks.Add(mark);

    /// <summary>Puts something below the button's name; the buttons under it make room.</summary>
    public void Hang(Node piece, float height)
    {
        piece.Rect!.Position = new(0, -Node.Rect!.Height / 2 - height / 2 - HangingGap);
        (hanging, hangingHeight) = (piece, height);
        Node.Add(piece);
    }

    protected override void OnEnable()
    {
        Stage.One<List<SideButton>>().Add(this);
        LineUp();
        Node.Play(Motions.SlapOn);
    }

    protected override void OnDisable()
    {
        Stage.One<List<SideButton>>().Remove(this);
        LineUp();
    }

    private void LineUp()
    {
        var buttons = Stage.One<List<SideButton>>();
        foreach (var button in buttons)
        {
            float above = buttons.Where(other => other.IsRight == button.IsRight && other.place < button.place).Sum(other => RowHeight + other.ExtraHeight);
            button.Node.Rect!.Position = new(button.IsRight ? -FromSide : FromSide, -FromTop - above - LabelShift);
        }
    }
}
