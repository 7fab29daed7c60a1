using System.Numerics;
using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>The pet at the edge of a game. It looks at what happens, cheers and winces.</summary>
public sealed class Onlooker : Component, IUpdated
{
    // Something so far from the face turns the eyes all the way.
    private const float FarAway = 420;

    private static readonly Clip Jump = new Clip()
        .ScaleY(.07f, .95f).Y(.16f, 26, EaseFunc.QuadraticEaseOut).ScaleY(.16f, 1.04f).Y(.3f, 0, EaseFunc.QuadraticEaseIn).ScaleY(.36f, .97f).ScaleY(.46f, 1);

    private static readonly Clip Shudder = new Clip()
        .ScaleY(.06f, .94f).X(.05f, -9).X(.12f, 8).X(.19f, -6).X(.26f, 4).X(.33f, 0).ScaleY(.34f, 1);

    // Popups have a pet of their own: this one dives meanwhile. Board units, and seconds down and up.
    private const float Depth = 700, Diving = .2f, Rising = .3f;

    private readonly FacePortrait face;
    private string mood;
    private Vector2 home;
    private Node? target;
    private float moodLeft, dive, depth = Depth;

    private Onlooker(string mood, bool hasMouth) => face = new() { Mood = this.mood = mood, HasMouth = hasMouth };

    /// <summary>The face between events.</summary>
    public string Mood
    {
        set
        {
            if (moodLeft <= 0) face.Mood = value;
            mood = value;
        }
    }

    /// <param name="top">Where the jelly is highest, on the drawing board.</param>
    /// <param name="mood">Between events: a face of data/face/poses.json.</param>
    /// <param name="faceDown">From the top to the eyes.</param>
    /// <param name="mouth">For a game that is played in it: its own one, placed below the top.</param>
    internal static Onlooker Build(float top = 1004, string mood = "eager", HillShape? shape = null, float faceDown = 146, Node? mouth = null)
    {
        var pet = new Onlooker(mood, hasMouth: mouth is null);
        _ = new Node("Onlooker", Rect.OnBoard(Canvas.BoardWidth / 2, top + HillShape.Height, HillShape.Width, HillShape.Height).PivotAt(.5f, 0))
        {
            pet, new JellyPaper(shape ?? HillShape.Head), new Node("Face", Rect.Top(0, 0).Shift(0, -faceDown)) { pet.face },
        };
        pet.face.Node.Scale = mouth is null ? .74f : .62f;
        if (mouth is not null) pet.Node.Add(mouth);
        pet.home = pet.Node.Rect!.Position;
        return pet;
    }

    /// <summary>The pet hangs from the upper edge, its face to the fore.</summary>
    /// <param name="eyes">Down from the upper edge of the drawing board.</param>
    /// <param name="jelly">From the back to the front; places are counted from the middle of the board's upper edge.</param>
    internal static Onlooker BuildAbove(string mood, float eyes, params ReadOnlySpan<Node> jelly)
    {
        var pet = new Onlooker(mood, hasMouth: true) { depth = -Depth };
        var node = new Node("Onlooker", Rect.OnBoard(Canvas.BoardWidth / 2, 0, 0, 0)) { pet };
        foreach (var piece in jelly) node.Add(piece);
        node.Add(new Node("Face", Rect.Centre(0, 0).Shift(0, -eyes)) { pet.face });
        pet.face.Node.Scale = .56f;
        pet.home = node.Rect!.Position;
        return pet;
    }

    /// <summary>Where the face is.</summary>
    public Node Face => face.Node;

    /// <summary>The eyes follow something; none looks straight ahead.</summary>
    public void LookAt(Node? thing) => target = thing;

    public void Cheer() => React("joy", .9f, Jump);
    public void Wince() => React("ouch", .8f, Shudder);

    /// <summary>Makes a face for a while.</summary>
    /// <param name="face">Of data/face/poses.json.</param>
    public void React(string face, float seconds, Clip? move = null)
    {
        this.face.Mood = face;
        moodLeft = seconds;
        if (move is not null) Node.Play(move);
    }

    protected override bool IgnoresHold => true;

    public void Update()
    {
        Dive();
        if (moodLeft > 0 && (moodLeft -= Clock.Delta) <= 0) face.Mood = mood;
        face.Glance = target is { IsGone: false, ActiveInScene: true } ? Towards(target) : default;
    }

    /// <summary>Comes up with the game.</summary>
    protected override void OnEnable()
    {
        dive = 1;
        Dive();
    }

    private void Dive()
    {
        dive = Math.Clamp(dive + (ModalPanel.IsAnyActive() ? Clock.Delta / Diving : -Clock.Delta / Rising), 0, 1);
        Node.Rect!.Position = home - new Vector2(0, depth * Easings.Apply(0, 1, dive, 1, EaseFunc.SineEaseInOut));
    }

    private Vector2 Towards(Node thing)
    {
        var way = face.Node.FromWorld(thing.Position);
        return Vector2.Clamp(new Vector2(way.X, -way.Y) / FarAway, -Vector2.One, Vector2.One);
    }
}
