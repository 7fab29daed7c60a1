namespace Engine;

/// <summary>A letter's number in the font and its measures for text of size 1. The ink runs from the leftmost to the rightmost centre line.</summary>
internal readonly record struct Letter(ushort Glyph, float Advance, float InkLeft, float InkRight);
