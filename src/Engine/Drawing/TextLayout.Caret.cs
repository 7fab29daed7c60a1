/*
 * Turns a place in the text into a caret position and back, by walking words and glyphs in the
 * same order and with the same gaps as PlaceLine; Arrange has to run first.
 */
using SkiaSharp;

namespace Engine;

public sealed partial class TextLayout
{
    /// <summary>Where a caret stands on the baseline when it is before the character at <paramref name="index"/>.</summary>
    public SKPoint CaretAt(int index)
    {
        // No words means no lines, so the style's alignment alone places the caret.
        var caret = lines.Count > 0 ? new SKPoint(lines[0].X, lines[0].Baseline) : new SKPoint(Left(0), Top(Size) + Size);
        int last = -1;
        foreach (var line in lines)
        {
            float x = line.X;
            for (int i = 0; i < line.WordCount; i++)
            {
                var word = WordInOrder(line, i);
                x += i == 0 ? 0 : word.SpaceBefore * Size;
                for (int g = word.Start; g < word.Start + word.Count; g++)
                {
                    var glyph = shaper.Glyphs[g];
                    float end = x + glyph.Advance * Size;
                    // The highest character before index decides, wherever it stands in the line;
                    // in a right-to-left word the caret goes to its left side.
                    if (glyph.Index < index && glyph.Index > last)
                        (last, caret) = (glyph.Index, new SKPoint(word.RightToLeft ? x : end, line.Baseline));
                    x = end;
                }
            }
        }
        // Trailing spaces have no glyphs: after "ab" and two spaces, index 4 lies two space widths
        // beyond the b.
        return last < 0 ? caret : new SKPoint(caret.X + WhiteBetween(last + 1, index), caret.Y);
    }

    /// <summary>The character before which a caret stands nearest to a point.</summary>
    public int CaretNear(SKPoint point)
    {
        int nearest = 0;
        float least = float.MaxValue;
        for (int i = 0; i <= text!.Length; i++)
        {
            // A caret can't stand inside a surrogate pair.
            if (i < text.Length && char.IsLowSurrogate(text[i]))
                continue;
            var caret = CaretAt(i);
            // Height counts fourfold, so that the right line matters more than the nearest letter:
            // 10 down weighs as much as 40 across.
            float distance = MathF.Abs(caret.X - point.X) + MathF.Abs(caret.Y - Size / 2 - point.Y) * 4;
            if (distance < least)
                (nearest, least) = (i, distance);
        }
        return nearest;
    }

    /// <summary>White at the end of a line belongs to no word.</summary>
    private float WhiteBetween(int start, int end)
    {
        float width = 0;
        for (int i = start; i < end; i++)
            width += char.IsWhiteSpace(text![i]) ? shaper.SpaceWidth * Size : 0;
        return width;
    }
}
