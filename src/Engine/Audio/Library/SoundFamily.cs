namespace Engine;

/// <summary>Sounds of one kind: equally loud, in the same room.</summary>
public sealed record SoundFamily
{
    public string Is { get; init; } = "";
    public double Loudness { get; init; } = -22;  // LUFS, loudest 0.4 s
    public double Room { get; init; }
    public string? Group { get; init; }
    public bool OneAtATime { get; init; }         // a new sound of the group stops the one before
    public int Turn { get; init; } = 9;           // families of a low turn are made first: heard as soon as the game is seen
    public Dictionary<string, SoundRecipe> Sounds { get; init; } = [];
}
