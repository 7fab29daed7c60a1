namespace Engine;

/// <summary>Notes as numbers: C4 is 60, each semitone one more.</summary>
public static class Note
{
    public static int Parse(string name)
    {
        int tone = "C D EF G A B".IndexOf(name[0]);
        int sign = name[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        return tone + sign + 12 * (1 + name[^1] - '0');
    }

    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);
}
