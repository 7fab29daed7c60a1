/*
 * Draws the pet with a jar on its head, for the panels that name the slime and show it finished.
 * The constructor puts pet, hollow and jar into one body node, and the owner fills the jar through
 * Holder. If asked to rise, the body slides up each time the carrier is enabled; otherwise it
 * stands still.
 */
using System.Numerics;

namespace Wubbix.Slime;

/// <summary>The pet carries a jar in a hollow on its head.</summary>
internal sealed class JarCarrier : Component
{
    private const float JarScale = 1.55f, PetScale = 1.2f;
    private const string Hill = "M-262 900V470C-262 60 -190 -184 0 -184C190 -184 262 60 262 470V900Z";

    private static readonly (string, float)[] Glints =
        [("M-200 -6C-192 -52 -174 -90 -150 -116", 14), ("M-128 -134v.1", 13), ("M174 -84C187 -64 196 -40 201 -16", 9)];

    /// <summary>
    /// Starts 700 below its place, overshoots by 18 at .3 seconds and settles at .42.
    /// </summary>
    private static readonly Clip Rises = new Clip().Y(0, -700).Y(.3f, 18, EaseFunc.CubicEaseOut).Y(.42f, 0);

    private static readonly PaperStyle Hollow = new(static sheet => sheet.Blur("M-134 0A134 17 0 0 0 134 0A134 17 0 0 0 -134 0Z", 5, .5f, 0, 0));

    private readonly FacePortrait face;
    private readonly Node body;
    private readonly bool rises;

    /// <param name="holder">Name of the jar's place.</param>
    /// <param name="rises">Comes from below; else it stands there already.</param>
    public JarCarrier(string holder, string mood, Vector2 glance, bool rises)
    {
        this.rises = rises;
        face = new() { Mood = mood, Glance = glance };
        var pet = new Node("Pet", Rect.OnBoard(300, 810, 0, 0))
        {
            new Node("Hill", Rect.Centre(524, 1800)) { new Gel(Hill, Glints) },
            new Node("Face", Rect.Centre(0, 0)) { face },
        };
        (pet.Scale, face.Node.Scale) = (PetScale, .9f);
        var jar = new Node(holder, Rect.OnBoard(300, 438, 0, 0)) { Holder };
        jar.Scale = JarScale;
        // Pet, hollow and jar share this node so that the rise moves them as one; the carrier's
        // own node stays where it is.
        body = new("Carrier", Rect.Fill()) { pet, new Node("Hollow", Rect.OnBoard(300, 604, 300, 60)) { new Paper(Hollow) }, jar };
        _ = new Node("JarCarrier", Rect.Fill()) { this, body };
    }

    public CanisterHolder Holder { get; } = new();

    protected override void OnEnable()
    {
        if (rises) body.Play(Rises);
    }
}
