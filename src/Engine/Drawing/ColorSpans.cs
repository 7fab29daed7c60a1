/*
 * Splits marked text into plain text and a list of places where the colour changes. TakeFrom walks
 * the text once; at each position Mark either consumes a whole mark or returns 0, and then the
 * character is kept. At reads the list that the latest TakeFrom left. Red marks round the b of abc
 * leave red from 1 and null from 2.
 */
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Takes <c>&lt;color=#RRGGBB&gt;text&lt;/color&gt;</c> marks out of a text and remembers where which colour starts.</summary>
internal sealed class ColorSpans
{
    private const string Opening = "<color=#", Closing = "</color>";

    private readonly List<(int Start, SKColor? Color)> spans = [];
    private readonly Stack<SKColor> open = [];
    private readonly StringBuilder plain = new();

    public string TakeFrom(string text, bool obey)
    {
        spans.Clear();
        if (!obey || !text.Contains('<'))
            return text;

        open.Clear();
        plain.Clear();
        for (int i = 0; i < text.Length;)
        {
            int length = Mark(text.AsSpan(i));
            if (length == 0)
                plain.Append(text[i++]);
            i += length;
        }
        return plain.ToString();
    }

    /// <summary>The colour at a place of the plain text; null is the text's own.</summary>
    public SKColor? At(int index)
    {
        SKColor? color = null;
        foreach (var span in spans)
        {
            // Starts never decrease, so the search can stop here. Of several spans with one start
            // the last wins.
            if (span.Start > index)
                break;
            color = span.Color;
        }
        return color;
    }

    private int Mark(ReadOnlySpan<char> text)
    {
        // With no colour open, a closing mark stays in the text.
        if (text.StartsWith(Closing, StringComparison.OrdinalIgnoreCase) && open.TryPop(out _))
        {
            spans.Add((plain.Length, open.TryPeek(out var outer) ? outer : null));
            return Closing.Length;
        }
        int end = text.IndexOf('>');
        // The slice keeps the # and ends before the >.
        if (!text.StartsWith(Opening, StringComparison.OrdinalIgnoreCase) || end < 0
            || !SKColor.TryParse(text[(Opening.Length - 1)..end].ToString(), out var color))
            return 0;
        open.Push(color);
        spans.Add((plain.Length, color));
        return end + 1;
    }
}
