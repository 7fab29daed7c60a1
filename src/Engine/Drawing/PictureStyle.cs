namespace Engine;

/// <summary>How a picture is cut out: the white edge as a part of the item's size, and whether it throws a shadow.</summary>
public readonly record struct PictureStyle(float Edge, bool Shadow)
{
    public static readonly PictureStyle Plain;
    public static readonly PictureStyle Sticker = new(.045f, true);

    /// <summary>A sticker whose edge has the same width at any size, such as a worn hat.</summary>
    public static PictureStyle WithEdge(float width, float size) => new(width / size, true);
}
