namespace Engine;

/// <summary>A chord such as F, Dm7 or C7sus: its root as a note and its tones as semitones above.</summary>
internal sealed record Chord(int Root, int[] Tones)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["9"] = [0, 4, 10, 14],
        ["m9"] = [0, 3, 10, 14],
        ["add9"] = [0, 4, 7, 14],
        ["7sus"] = [0, 5, 7, 10],
        ["sus"] = [0, 5, 7],
        ["dim7"] = [0, 3, 6, 9],
    };

    public static Chord Parse(string name)
    {
        int letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        return new Chord(Note.Parse(name[..letters] + "4"), Kinds[name[letters..]]);
    }

    /// <summary>The degree of the chord's scale, in semitones above its root.</summary>
    public int Degree(int degree) => degree switch
    {
        2 => 2,
        3 => Tones[1],
        4 => 5,
        5 => Tones.Contains(6) ? 6 : 7,
        6 => 9,
        7 => Tones.Contains(11) ? 11 : 10,
        8 => 12,
        9 => 14,
        _ => 0,
    };

    /// <summary>The tones inside the octave above a note, from the lowest, so that each takes the nearest way from chord to chord.</summary>
    public int[] Voicing(int from)
    {
        int[] tones = Tones.Length > 3 ? Tones[1..] : Tones; // the root of a rich chord is left to the bass
        return [.. tones.Select(tone => Above(from, Root + tone)).Order()];
    }

    /// <summary>The root as the first such note from the given one upwards.</summary>
    public int RootAbove(int from) => Above(from, Root);

    private static int Above(int from, int note) => from + ((note - from) % 12 + 12) % 12;
}
