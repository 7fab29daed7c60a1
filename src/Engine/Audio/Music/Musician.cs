namespace Engine;

/// <summary>One player of a band.</summary>
public sealed record Musician
{
    public string Plays { get; init; } = "";      // an instrument
    public double Level { get; init; } = 1;
    public double Pan { get; init; }              // -1 left, 1 right
    public double Room { get; init; } = 0.2;
    public int Octave { get; init; }              // sounds this many octaves above what is written
    public string? From { get; init; }            // chord tones are taken from the octave above this note; a drum has none
    public double Strum { get; init; }            // ms between the notes of a chord
}
