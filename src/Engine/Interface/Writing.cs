/*
 * Keeps an edited text with a selection held as two ends, the anchor and the caret, which coincide
 * when nothing is chosen. Insert and Remove both replace the chosen range through Insert, which
 * trims to the limit and collapses the selection. Positions are indices of chars, while the limit
 * and the steps count whole text elements.
 */
using System.Globalization;

namespace Engine;

/// <summary>A text while it is being written, with a caret and what is chosen.</summary>
internal sealed class Writing
{
    private int anchor;

    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The most characters there may be, as players count them; 0 knows no limit.</summary>
    public int Limit { get; set; }

    public int ChoiceStart => Math.Min(anchor, Caret);
    public int ChoiceEnd => Math.Max(anchor, Caret);
    public string Choice => Text[ChoiceStart..ChoiceEnd];

    public void Set(string text)
    {
        Text = Shortened(text, Limit > 0 ? Limit : int.MaxValue);
        // Pulls the caret back into a shorter text and drops the choice.
        Go(Caret);
    }

    public void Go(int to) => anchor = Caret = Math.Clamp(to, 0, Text.Length);

    public void ChooseAll() => (anchor, Caret) = (0, Text.Length);

    public void Insert(string text)
    {
        string before = Text[..ChoiceStart], after = Text[ChoiceEnd..];
        // What is chosen gives its room back: with a limit of 5 and "bc" chosen in "abcde", 5 - 1
        // - 2 leaves room for 2.
        int room = Limit > 0 ? Limit - Length(before) - Length(after) : int.MaxValue;
        text = Shortened(string.Concat(text.Where(static c => !char.IsControl(c))), room);
        Text = before + text + after;
        Go(before.Length + text.Length);
    }

    /// <summary>Takes away what is chosen or, without a choice, one character beside the caret.</summary>
    public void Remove(bool ahead)
    {
        // Chooses the neighbouring element for Insert to cut out; at the text's end or start
        // nothing is chosen and nothing goes.
        if (ChoiceStart == ChoiceEnd) anchor = ahead ? Next : Previous;
        Insert("");
    }

    public void Step(bool right)
    {
        if (ChoiceStart != ChoiceEnd) Go(right ? ChoiceEnd : ChoiceStart);
        else Go(right ? Next : Previous);
    }

    private int Next => Caret < Text.Length ? Caret + StringInfo.GetNextTextElementLength(Text, Caret) : Caret;

    private int Previous
    {
        get
        {
            int at = 0;
            // Elements are measured forwards, so this walks from the start and keeps the last
            // boundary before the caret.
            for (int next = 0; next < Caret; next += StringInfo.GetNextTextElementLength(Text, next)) at = next;
            return at;
        }
    }

    private static int Length(string text) => new StringInfo(text).LengthInTextElements;

    private static string Shortened(string text, int most)
    {
        if (most <= 0) return "";
        return Length(text) <= most ? text : new StringInfo(text).SubstringByTextElements(0, most);
    }
}
