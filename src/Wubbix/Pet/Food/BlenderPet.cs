using System.Numerics;

namespace Wubbix.Pet;

/// <summary>The pet as a hill of jelly behind the kitchen table. It never takes its eyes off the food.</summary>
public sealed class BlenderPet : Component, IUpdated
{
    private const float Width = 480, Height = 914, FaceSize = .92f, FaceBelowTop = 194;

    // Food so far from the face, in units of the world, turns the eyes all the way.
    private const float FarAway = 2.4f;

    private const string Outline = "M-240 457L-236 -127C-232 -317 -170 -457 0 -457C170 -457 232 -317 236 -127L240 457Z";

    private static readonly (string, float)[] Glints =
        [("M-209 -261C-202 -307 -188 -345 -162 -377", 14), ("M-138 -399v.1", 13), ("M186 -345C198 -323 205 -299 209 -273", 9)];

    private readonly FacePortrait face = new() { HasMouth = false };

    private BlenderPet() { }

    public static Node Build()
    {
        var pet = new BlenderPet();
        var face = new Node("Face", Rect.Centre(0, 0).Shift(0, Height / 2 - FaceBelowTop)) { pet.face };
        face.Scale = FaceSize;
        return new("PetBehind", Rect.OnBoard(300, 206 + Height / 2, Width, Height).FromBelow())
        {
            pet, new Node("Hill", Rect.Fill()) { new Gel(Outline, Glints) }, face,
        };
    }

    public void Update()
    {
        face.Mood = BlenderEngine.Instance is { BlenderUIState: BlenderEngine.State.BLENDER_IDLE } ? "rest" : "surprised";
        if (DraggableFood.Instance is not { } food) return;
        var way = (food.Node.Position - face.Node.Position) / FarAway;
        face.Glance = Vector2.Clamp(new(way.X, -way.Y), -Vector2.One, Vector2.One);
    }
}
