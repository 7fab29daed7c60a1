namespace Engine;

/// <summary>
/// Reads a score into single notes. The tokens of a bar share it evenly:
/// A4 a note, 1 to 9 a degree of the chord, a b c ... the chord's tones from the lowest, x the whole chord or a drum
/// (X louder, o softer), - holds, . rests. A note with ! is louder, with ? softer.
/// </summary>
internal sealed class ScoreReader(Score score)
{
    private readonly List<PlayedNote> notes = [];

    public static List<PlayedNote> Read(Score score)
    {
        var reader = new ScoreReader(score);
        int bar = 0;
        foreach (string section in score.Form.Split(' '))
            bar += reader.ReadSection(section, bar);
        return reader.notes;
    }

    private int ReadSection(string section, int firstBar)
    {
        Chord[][] harmony = [.. score.Harmony(section).Select(bar => bar.Split(' ').Select(Chord.Parse).ToArray())];
        foreach (var (role, line) in score.Lines(section))
        {
            if (!score.Band.TryGetValue(role, out Musician? musician)) continue;
            string[] bars = Score.BarsOf(line);
            for (int i = 0; i < harmony.Length; i++)
                ReadBar(musician, Tokens(bars[i % bars.Length]), harmony[i], firstBar + i);
        }
        return harmony.Length;
    }

    /// <summary>Named notes stand apart; everything else is one letter a beat and needs no spaces.</summary>
    private static string[] Tokens(string bar)
    {
        bool namesNotes = bar.Any(char.IsAsciiDigit) && bar.Any(c => c is >= 'A' and <= 'G');
        return namesNotes ? bar.Split(' ') : [.. bar.Where(c => c != ' ').Select(c => c.ToString())];
    }

    private void ReadBar(Musician musician, string[] tokens, Chord[] chords, int bar)
    {
        for (int i = 0; i < tokens.Length; i++)
        {
            if (tokens[i] is "." or "-") continue;
            int end = i + 1;
            while (end < tokens.Length && tokens[end] == "-") end++;
            double start = Time(bar, (double)i / tokens.Length);
            double seconds = Time(bar, (double)end / tokens.Length) - start;
            double strength = tokens[i][^1] switch { '!' or 'X' => 1, 'o' or '?' => 0.45, _ => 0.75 };
            int[] pitches = Pitches(tokens[i].TrimEnd('!', '?'), chords[i * chords.Length / tokens.Length], musician);
            for (int k = 0; k < pitches.Length; k++)
                notes.Add(new PlayedNote(musician, start + k * musician.Strum / 1000, seconds, pitches[k], strength));
        }
    }

    private static int[] Pitches(string token, Chord chord, Musician musician)
    {
        char first = token[0];
        if (first is >= 'A' and <= 'G') return [Note.Parse(token)];
        if (musician.From == null) return [0]; // a drum
        int from = Note.Parse(musician.From);
        if (char.IsAsciiDigit(first)) return [chord.RootAbove(from) + chord.Degree(first - '0')];
        int[] voicing = chord.Voicing(from);
        if (first is 'x' or 'X' or 'o') return voicing;
        var (octave, tone) = Math.DivRem(first - 'a', voicing.Length);
        return [voicing[tone] + 12 * octave];
    }

    /// <summary>Seconds at which a part of a bar is reached; swing lengthens the first half of every beat.</summary>
    private double Time(int bar, double part)
    {
        double beats = part * score.Beats, whole = Math.Floor(beats), rest = beats - whole;
        rest = rest < 0.5 ? 2 * rest * score.Swing : score.Swing + (2 * rest - 1) * (1 - score.Swing);
        return (bar * score.Beats + whole + rest) * 60 / score.Tempo;
    }
}
