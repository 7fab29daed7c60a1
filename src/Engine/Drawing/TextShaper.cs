/*
 * Turns a text into two flat lists: glyphs, and words that each mark a stretch of those glyphs by
 * start and count. Shape walks the text once, gathers white space into the gap before the next
 * word and hands each word to AddWord. There AddPart takes stretches from the lettering, and for a
 * sign it can't draw AddForeign turns to a system font or a box. Both lists are reused, so a
 * result holds only until the next Shape.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Cuts a plain text into words and looks up the glyphs of each.</summary>
internal sealed class TextShaper(Lettering lettering)
{
    private const char HardSpace = '\u00A0';

    public List<TextGlyph> Glyphs { get; } = [];
    public List<TextWord> Words { get; } = [];

    public void Shape(string text)
    {
        Glyphs.Clear();
        Words.Clear();
        bool startsLine = false;
        float space = 0;
        for (int i = 0; i < text.Length;)
        {
            int length = WordLength(text.AsSpan(i));
            if (length > 0)
            {
                AddWord(text, i, length, space, startsLine);
                (startsLine, space) = (false, 0);
                i += length;
                continue;
            }
            if (text[i] == '\n')
            {
                // A break right after another leaves an empty line, kept as a word without glyphs:
                // a, two breaks and b give three words. A single break at the start or end of the
                // text adds none.
                if (startsLine)
                    Words.Add(new TextWord(Glyphs.Count, 0, 0, 0, true, false, false));
                (startsLine, space) = (true, 0);
            }
            else if (text[i] != '\r')
                space += SpaceWidth;
            i++;
        }
    }

    public float SpaceWidth => lettering.TryGet(' ', out var space) ? space.Advance : .3f;

    private static int WordLength(ReadOnlySpan<char> text)
    {
        int length = 0;
        // .NET counts the hard space as white space, so it is let through by name to hold its
        // neighbours in one word.
        while (length < text.Length && (text[length] == HardSpace || !char.IsWhiteSpace(text[length])))
            length++;
        return length;
    }

    private void AddWord(string text, int index, int length, float space, bool startsLine)
    {
        int first = Glyphs.Count;
        var word = text.AsSpan(index, length);
        bool rightToLeft = RightToLeft.IsIn(word);
        for (int i = 0; i < length;)
        {
            int part = Glyphs.Count;
            i += AddPart(word[i..], index + i);
            if (rightToLeft)
                MoveToFront(first, part);
        }
        float width = 0;
        for (int i = first; i < Glyphs.Count; i++)
            width += Glyphs[i].Advance;
        // A word without letters, such as a number, takes the direction of the word before it on
        // the same line, so several numbers in a row after a right-to-left word are all reversed.
        bool isReversed = rightToLeft || (!startsLine && Words.Count > 0 && Words[^1].IsReversed && !HasLetter(word));
        Words.Add(new TextWord(first, Glyphs.Count - first, width, space, startsLine, rightToLeft, isReversed));
    }

    private static bool HasLetter(ReadOnlySpan<char> word)
    {
        foreach (char sign in word)
        {
            if (char.IsLetter(sign))
                return true;
        }
        return false;
    }

    /// <summary>Adds the longest run of signs that one font draws; returns its length.</summary>
    private int AddPart(ReadOnlySpan<char> text, int index)
    {
        int length = 0;
        while (length < text.Length && OwnLetter(text[length..], out var letter))
        {
            char next = length + 1 < text.Length ? text[length + 1] : ' ';
            float advance = letter.Advance + lettering.Kerning(text[length], next);
            Glyphs.Add(new TextGlyph(letter.Glyph, index + length, advance, letter.InkLeft, letter.InkRight));
            length++;
        }
        return length > 0 ? length : AddForeign(text, index);
    }

    private bool OwnLetter(ReadOnlySpan<char> text, out Letter letter)
    {
        char character = text[0] == HardSpace ? ' ' : text[0];
        // A letter with a combining mark is one text element of two or more chars, so it goes to
        // AddForeign whole instead of being parted from its mark.
        return lettering.TryGet(character, out letter) && StringInfo.GetNextTextElementLength(text) == 1;
    }

    private int AddForeign(ReadOnlySpan<char> text, int index)
    {
        int length = StringInfo.GetNextTextElementLength(text);
        var font = FontFor(text);
        if (font == null)
        {
            if (IsVisible(text))
                Glyphs.Add(new TextGlyph(lettering.Box.Glyph, index, lettering.Box.Advance, lettering.Box.InkLeft, lettering.Box.InkRight));
            return length;
        }
        // The run grows by whole text elements. An invisible sign has no font and so ends it too.
        while (length < text.Length && !OwnLetter(text[length..], out _) && FontFor(text[length..]) == font)
            length += StringInfo.GetNextTextElementLength(text[length..]);
        font.Shape(text[..length], index, Glyphs);
        return length;
    }

    private static SystemFont? FontFor(ReadOnlySpan<char> text)
    {
        Rune.DecodeFromUtf16(text, out var rune, out _);
        return IsVisible(text) ? SystemFont.For(rune.Value) : null;
    }

    private static bool IsVisible(ReadOnlySpan<char> text)
    {
        Rune.DecodeFromUtf16(text, out var rune, out _);
        return Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Control or UnicodeCategory.Format);
    }

    private void MoveToFront(int first, int part)
    {
        int added = Glyphs.Count - part;
        // Reversing everything and then each half again swaps the halves but keeps the order
        // within them: A B and the new C become C B A, then C A B.
        Glyphs.Reverse(first, Glyphs.Count - first);
        Glyphs.Reverse(first, added);
        Glyphs.Reverse(first + added, part - first);
    }
}
