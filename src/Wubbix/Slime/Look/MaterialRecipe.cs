namespace Wubbix.Slime;

/// <summary>What a built-in material is made of, all by name.</summary>
/// <param name="Tiles">How often the texture is repeated across the sheet.</param>
public sealed record MaterialRecipe(string Texture = "", float Tiles = 1, string Relief = "", string Details = "");
