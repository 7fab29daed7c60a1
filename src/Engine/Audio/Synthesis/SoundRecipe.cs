namespace Engine;

/// <summary>One sound: layers heard together. What is left out comes from the sound's family.</summary>
public sealed record SoundRecipe
{
    public SoundLayer[] Layers { get; init; } = [];
    public double Loop { get; init; }             // ms; 0: plays once
    public double Drive { get; init; }            // 0 clean, 1 warm, 4 crunchy
    public double Echo { get; init; }             // ms between the echoes; not for loops
    public double? Room { get; init; }            // 0 dry, 0.3 a small bathroom
    public double Louder { get; init; }           // dB against the family

    public string? Like { get; init; }            // the layers of another sound ...
    public double Shift { get; init; }            // ... higher by this many semitones
    public double[] Variants { get; init; } = []; // semitones; each is one more version, picked at random
    public string? OptionFor { get; init; }       // this is itself a version of that sound
    public string? Group { get; init; }           // sounds that are stopped together
    public int Limit { get; init; } = -1;         // how many may play at once
}
