namespace Engine;

/// <summary>A recipe written at one pitch and played at any.</summary>
public sealed record Instrument
{
    public string At { get; init; } = "C4";
    public SoundLayer[] Layers { get; init; } = [];
}
