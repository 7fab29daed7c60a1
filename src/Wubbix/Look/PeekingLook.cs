namespace Wubbix.Look;

/// <summary>How the pet looks over the edge of a sheet.</summary>
public record PeekingLook
{
    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string PetMood { get; init; } = "rest";

    /// <summary>False where something is worn over the mouth.</summary>
    public bool HasMouth { get; init; } = true;

    /// <summary>1 is for sheets as wide as usual.</summary>
    public float PetSize { get; init; } = 1;

    /// <summary>How much further than usual the pet looks over the edge.</summary>
    public float PetRise { get; init; }

    /// <summary>Moves with the pet; places count from the middle of its body.</summary>
    public Node? BehindPet { get; init; }
    public Node? WornByPet { get; init; }
}
