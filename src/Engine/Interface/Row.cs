namespace Engine;

/// <summary>Children from the left to the right.</summary>
public sealed class Row(float spacing = 0) : LineLayout(0, spacing);
