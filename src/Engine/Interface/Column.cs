namespace Engine;

/// <summary>Children from the top down.</summary>
public sealed class Column(float spacing = 0) : LineLayout(1, spacing);
