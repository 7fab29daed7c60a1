namespace Engine;

/// <summary>Glyphs that stay on one line, and the white before them, measured for size 1.</summary>
/// <param name="IsReversed">It stands to the left of the word before, as words of a right-to-left script do, and the numbers among them.</param>
internal readonly record struct TextWord(int Start, int Count, float Width, float SpaceBefore, bool StartsLine, bool RightToLeft, bool IsReversed);
