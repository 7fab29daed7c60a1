using System.Numerics;

namespace Wubbix.Slime;

/// <summary>The pet at work: a hill of jelly in a chef's hat that follows the finger with its eyes.</summary>
internal sealed class Cook : Component, IUpdated
{
    // The hat is late by so much of its way each second, and leans with the pet's eyes.
    private const float HatSpeed = 12, HatLean = 4, HatTurn = -7;

    // A popup brings the pet itself. Seconds for the way, and how deep it is.
    private const float Diving = .16f, Rising = .3f, Depth = 760;

    private const string Hill = "M-240 290C-240 0 -176 -180 0 -180C176 -180 240 0 240 290Z";

    // Where nothing hides its foot.
    private const string TallHill = "M-290 900C-290 680 -240 480 -240 290C-240 0 -176 -180 0 -180C176 -180 240 0 240 290C240 480 290 680 290 900Z";

    private static readonly (string, float)[] Glints =
        [("M-200 -6C-192 -52 -174 -90 -150 -116", 14), ("M-128 -134v.1", 13), ("M174 -84C187 -64 196 -40 201 -16", 9)];

    private static readonly Clip Happy = new Clip().Y(.12f, 12, EaseFunc.SineEaseOut).Y(.26f, 0, EaseFunc.SineEaseIn).ScaleY(.34f, .96f).ScaleY(.46f, 1);

    private readonly FacePortrait face;
    private readonly Node body = new("Body", Rect.Centre(0, 0));
    private float dive;
    private readonly Node hat = new("Hat", Rect.Centre(168, 168).Shift(-4, 222)) { new Image("accessories/chef-hat") { Style = PictureStyle.WithEdge(7, 168) } };

    /// <param name="scale">1 is as large as on the screen where the pet is at home.</param>
    public Cook(string name, Rect place, float scale, bool hasMouth = false, bool isTall = false)
    {
        face = new() { Mood = "content", HasMouth = hasMouth };
        body.Add(new Node("Hill", isTall ? Rect.Centre(600, 1800) : Rect.Centre(480, 580)) { new Gel(isTall ? TallHill : Hill, Glints) });
        body.Add(new Node("Face", Rect.Centre(0, 0)) { face });
        body.Add(hat);
        _ = new Node(name, place) { this, body };
        (Node.Scale, face.Node.Scale) = (scale, .9f);
    }

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string Mood { set => face.Mood = value; }
    public bool HasHat { set => hat.Active = value; }
    public Vector2 Glance => face.Glance;

    /// <summary>Where it looks without a finger: -1..1 to the right and down.</summary>
    public Vector2 Work { get; set; } = new(0, 1);

    /// <summary>The pet likes what was chosen.</summary>
    public void Cheer() => Node.Play(Happy);

    public void Update()
    {
        face.Watch(Node.GetInParents<Canvas>()?.View ?? Camera.Main, Work);
        float turn = HatTurn + HatLean * face.Glance.X;
        hat.Angle += (turn - hat.Angle) * Math.Min(1, HatSpeed * Clock.Delta);
        dive = Math.Clamp(dive + (ModalPanel.IsAnyActive() ? Clock.Delta / Diving : -Clock.Delta / Rising), 0, 1);
        body.Rect!.Position = new(0, -Depth * Easings.Interpolate(dive, EaseFunc.SineEaseInOut));
    }
}
