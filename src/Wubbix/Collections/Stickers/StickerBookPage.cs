namespace Wubbix.Collections;

/// <summary>A page of the sticker book: one picture, cut into pieces.</summary>
/// <param name="Name">Part of stored keys.</param>
public sealed record StickerBookPage(string Name, string Title, string SpriteFileName)
{
    public int Rows { get; init; } = 3;
    public int Cols { get; init; } = 3;

    /// <summary>The picture's name among the art.</summary>
    public string Image => "stickers/" + SpriteFileName;

    public int Pieces => Rows * Cols;

    public bool Equals(StickerBookPage? other) => other?.Name == Name;
    public override int GetHashCode() => Name.GetHashCode(StringComparison.Ordinal);
}
