namespace Engine;

/// <summary>Glyphs that stay on one line, and the white before them, measured for size 1.</summary>
internal readonly record struct TextWord(int Start, int Count, float Width, float SpaceBefore, bool StartsLine, bool RightToLeft);
