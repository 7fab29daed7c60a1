using System.Globalization;

namespace Engine;

/// <summary>Hebrew, Arabic and their neighbours.</summary>
public static class RightToLeft
{
    public static bool IsIn(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08FF') || text.ContainsAnyInRange('\uFB1D', '\uFDFF') || text.ContainsAnyInRange('\uFE70', '\uFEFC');

    /// <summary>
    /// The letters of a short text as they stand from left to right. Only for letters that are shown one by one: a label does this itself.
    /// </summary>
    public static string InDisplayOrder(string text)
    {
        if (!IsIn(text)) return text;
        var runs = new List<(bool IsReversed, string Text)>();
        for (var letters = StringInfo.GetTextElementEnumerator(text); letters.MoveNext();)
        {
            string letter = letters.GetTextElement();
            bool isReversed = IsIn(letter);
            if (runs.Count > 0 && runs[^1].IsReversed == isReversed)
                runs[^1] = (isReversed, isReversed ? letter + runs[^1].Text : runs[^1].Text + letter);
            else
                runs.Add((isReversed, letter));
        }
        if (runs[0].IsReversed) runs.Reverse();
        return string.Concat(runs.Select(static run => run.Text));
    }
}
