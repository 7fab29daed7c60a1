using System.Numerics;
using Wubbix.Pet;

namespace Wubbix.Gallery;

/// <summary>The pet's face on its jelly, while the rest of it is covered: it comes up from where it is in the room, and looks at what the finger does.</summary>
public sealed class GalleryPet : Component, IUpdated
{
    /// <summary>On the board.</summary>
    private const float FaceHeight = 158;

    /// <summary>To the right of the middle: on its left it has the gems.</summary>
    private const float FaceShift = 24;

    private const float FaceSize = .57f, RoomHeight = 594;

    private static readonly Vector2 AtSheet = new(0, .8f);

    private static readonly Clip Rises = new Clip()
        .Y(0, FaceHeight - RoomHeight).Y(.24f, 14, EaseFunc.CubicEaseOut).Y(.34f, 0, EaseFunc.SineEaseInOut)
        .Scale(0, 1 / FaceSize).Scale(.26f, 1, EaseFunc.CubicEaseOut);

    private static readonly Clip Cheers = new Clip().Y(.12f, 14, EaseFunc.SineEaseOut).Y(.26f, 0, EaseFunc.SineEaseIn).ScaleY(.34f, .94f).ScaleY(.46f, 1);

    private readonly FacePortrait face = new() { Mood = "eager" };
    private readonly Node head;

    private GalleryPet() => head = new("Head", Rect.Fill()) { new Node("Face", Rect.Centre(0, 0)) { face, PortraitAccessory.Build() } };

    public static GalleryPet Build()
    {
        var pet = new GalleryPet();
        pet.face.Node.Scale = FaceSize;
        _ = new Node("Pet", Rect.Top(0, 0).Shift(FaceShift, -FaceHeight)) { pet, pet.head };
        return pet;
    }

    /// <summary>Name of a whole face in data/face/poses.json.</summary>
    public string Mood { set => face.Mood = value; }

    /// <summary>The pet likes its new jelly.</summary>
    public void Cheer() => head.Play(Cheers);

    public void Update()
    {
        // There is one pet: a popup has it look over its own edge.
        face.Node.Active = !ModalPanel.IsAnyActive();
        face.Watch(Node.GetInParents<Canvas>()?.View, otherwise: AtSheet);
    }

    protected override void OnEnable() => head.Play(Rises);
}
