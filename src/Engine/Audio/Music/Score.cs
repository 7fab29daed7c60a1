namespace Engine;

/// <summary>A piece of music: a band, and sections that each have a harmony and a line for every player.</summary>
public sealed record Score
{
    public string? Id { get; init; }              // by which the music is asked for; the file's name where left out
    public string Is { get; init; } = "";
    public double Tempo { get; init; } = 100;     // beats a minute
    public int Beats { get; init; } = 4;          // in a bar
    public double Swing { get; init; } = 0.5;     // where the second half of a beat begins; 0.67 is a full shuffle
    public bool Loops { get; init; } = true;
    public double Louder { get; init; }           // dB against the other tracks
    public string Form { get; init; } = "A";      // the sections in the order they are played
    public Dictionary<string, Musician> Band { get; init; } = [];
    public Dictionary<string, Dictionary<string, string>> Sections { get; init; } = [];

    public int Bars => Form.Split(' ').Sum(section => Harmony(section).Length);
    public double Seconds => Bars * Beats * 60 / Tempo;

    /// <summary>The chords of a section, bar by bar.</summary>
    internal string[] Harmony(string section) => BarsOf(Lines(section)["harmony"]);

    /// <summary>The section's lines, on top of those of the section it is like; an empty line silences a player.</summary>
    internal Dictionary<string, string> Lines(string section, int models = 0)
    {
        if (models > Sections.Count) throw new InvalidDataException($"Section {section} is like itself.");
        Dictionary<string, string> own = Sections[section];
        var lines = own.TryGetValue("like", out string? model) ? Lines(model, models + 1) : [];
        foreach (var (role, line) in own)
            lines[role] = line;
        return lines;
    }

    internal static string[] BarsOf(string line) => line.Split('|', StringSplitOptions.TrimEntries);
}
