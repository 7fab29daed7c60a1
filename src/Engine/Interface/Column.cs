namespace Engine;

/// <summary>Children from the top down.</summary>
public sealed class Column(float spacing = 0) : Line(1, spacing);
