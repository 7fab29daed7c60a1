namespace Engine;

/// <summary>One drawn sign of a text, measured for size 1. <paramref name="Index"/> is its place in the plain text.</summary>
internal record struct TextGlyph(ushort Glyph, int Index, float Advance, float InkLeft, float InkRight)
{
    /// <summary>Null for the game's own letters.</summary>
    public SystemFont? Font { get; init; }
    public float ShiftX { get; init; }
    public float ShiftY { get; init; }
}
