namespace Wubbix.Slime;

/// <summary>What a built-in material is made of, all by name.</summary>
/// <param name="Tiles">How often the texture is repeated across the sheet.</param>
/// <param name="ReliefStrength">1 as the relief was made, 0 flat.</param>
public sealed record MaterialRecipe(string Texture, float Tiles, string Relief, PieceRecipe[] Pieces, float ReliefStrength = 1);
