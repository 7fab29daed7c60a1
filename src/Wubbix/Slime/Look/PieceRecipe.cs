namespace Wubbix.Slime;

/// <summary>Small things of one shape, spread over the whole sheet.</summary>
/// <param name="Size">Smallest and largest, in slime-local units.</param>
public sealed record PieceRecipe(PieceShape Shape, string[] Colours, int Count, float[] Size);
