/*
 * Parses short texts into comparisons with one number, which Fits tests against a parameter's
 * present value.
 */
using System.Globalization;

namespace Engine;

/// <summary>What a parameter must be like: "Low", "!Low", "Phase=1", "Phase!=1", "Speed>2" or "Speed&lt;2".</summary>
public readonly record struct Condition(string Parameter, char Sign, float Value, bool IsNegated = false)
{
    public static implicit operator Condition(string text) => Parse(text);

    public static Condition Parse(string text)
    {
        int at = text.IndexOfAny(['=', '>', '<']);
        // A bare name means "not equal to 0" and "!Low" means "equal to 0", which also holds for a
        // parameter never set.
        if (at < 0) return text.StartsWith('!') ? new(text[1..].Trim(), '=', 0) : new(text.Trim(), '=', 0, IsNegated: true);
        float value = float.Parse(text[(at + 1)..], CultureInfo.InvariantCulture);
        bool isUnequal = at > 0 && text[at - 1] == '!';
        // In "Phase!=1" the sign is at 6 and the "!" at 5, so the name ends before 5.
        return new(text[..(isUnequal ? at - 1 : at)].Trim(), text[at], value, isUnequal);
    }

    /// <summary>
    /// The opposite of "Speed&gt;2" holds at 2 itself, so exactly one of the two fits.
    /// </summary>
    public Condition Opposite => this with { IsNegated = !IsNegated };

    public bool Fits(float actual) => IsNegated != Sign switch
    {
        '=' => actual == Value,
        '>' => actual > Value,
        _ => actual < Value,
    };
}
