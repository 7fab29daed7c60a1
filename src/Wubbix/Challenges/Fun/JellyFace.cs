using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The pet's face on its own jelly while somebody else plays with it: it rides on the jelly and watches the finger.</summary>
internal sealed class JellyFace : Component, IUpdated
{
    // Of the middle between the eyes, in the world.
    private const float Height = .55f, LookDown = .25f;

    private readonly FacePortrait portrait = new() { Mood = "eager" };
    private readonly Slimer slimer;
    private ChildSlime? rider;

    public JellyFace(Slimer slimer)
    {
        this.slimer = slimer;
        _ = new Node("JellyFace") { this, new Node("Face", Rect.Centre(0, 0)) { portrait, PortraitAccessory.Build() } };
        Node.Active = false;
        slimer.Node.Add(Node);
    }

    public string Mood { set => portrait.Mood = value; }

    /// <summary>For a photo.</summary>
    public void Smile() => portrait.Strike("joy");

    /// <summary>Eyelids and cheeks take the color that the jelly has now.</summary>
    public void MatchJelly() =>
        portrait.Dye(CreateData.Instance.AllIrisColors.GetValueOrDefault(WubbixManager.CurrentIrisColor)?.Color ?? Palette.Marigold, slimer.AverageColor);

    public void Update() => portrait.Watch(slimer.MainCamera, new(0, LookDown));

    protected override void OnEnable()
    {
        Node.Scale = 1 / PetFace.Pixels;
        Node.Position = new(0, Height, 0);
        rider = new ChildSlime(Node, Slimer.VertexBelow(Node.Position), scale: 1, allow3dRotation: false, zDelta: 0, zRotation: 0, noStretch: false);
        slimer.AddExternalChild(rider, startDelta: true);
    }

    protected override void OnDisable()
    {
        if (rider is not null) slimer.RemoveExternalChild(rider);
    }
}
