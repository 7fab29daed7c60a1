using System.Numerics;

namespace Wubbix.Slime;

/// <summary>How the sheet lies at the moment; the arrays have a place for each of its vertices.</summary>
/// <param name="TexturePlaces">0..1 across the sheet, counted from below.</param>
public readonly record struct SheetShape(Vector3[] Positions, Vector3[] Normals, Vector2[] TexturePlaces, IReadOnlyList<SlimeDent> Dents);
