namespace Wubbix.Ui;

/// <summary>What one popup's frame is like, measured on the drawing board.</summary>
/// <param name="Title">On the ribbon. Without one there is no ribbon.</param>
/// <param name="Top">Where the sheet begins: the middle of the ribbon.</param>
/// <param name="Height">Of the sheet.</param>
public sealed record PopupLook(string Title, float Top, float Height)
{
    public float Width { get; init; } = 508;
    public float RibbonWidth { get; init; } = 350;

    /// <summary>A popup holds everything else back; what only looks like one doesn't.</summary>
    public bool IsModal { get; init; } = true;

    /// <summary>Rays of light turn behind the pet.</summary>
    public bool IsFestive { get; init; }

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string PetMood { get; init; } = "rest";

    /// <summary>False where something is worn over the mouth.</summary>
    public bool HasMouth { get; init; } = true;

    /// <summary>1 is for sheets as wide as usual.</summary>
    public float PetSize { get; init; } = 1;

    /// <summary>How much further than usual the pet looks over the ribbon.</summary>
    public float PetRise { get; init; }

    /// <summary>Moves with the pet; places count from the middle of its body.</summary>
    public Node? BehindPet { get; init; }
    public Node? WornByPet { get; init; }

    /// <summary>A place on the board for a piece, counted down from the top of the sheet.</summary>
    public Rect At(float x, float down, float width, float height) => Rect.OnBoard(x, Top + down, width, height);
}
