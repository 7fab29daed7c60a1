using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The kind of a decoration's pieces, whose pictures its materials name.</summary>
/// <param name="HasLetter">Each piece shows a letter.</param>
public sealed record DecoPiece(string Name, bool HasLetter = false)
{
    private const string Pictures = "decorations/pieces/";

    // White letters can't be read on brighter ones.
    private const float BrightPiece = .85f;

    private static readonly DecoPiece[] All =
    [
        new("paper"),
        new("letter", HasLetter: true),
        new("bare"),
    ];

    /// <summary>For a letter on a piece of that colour.</summary>
    public static SKColor LetterColourOn(SKColorF piece) => Lighting.Brightness(piece) > BrightPiece ? Palette.Ink : Palette.Paper;

    public static DecoPiece? Load(string name) => Array.Find(All, piece => piece.Name == name);

    /// <summary>Pictures of pieces are named like textures.</summary>
    public static string PictureOf(string texture) => Pictures + texture;

    public static bool HasPicture(string texture) => SlimeStorage.IsPlainId(texture) && Stage.Current.Pictures.Has(PictureOf(texture));
}
