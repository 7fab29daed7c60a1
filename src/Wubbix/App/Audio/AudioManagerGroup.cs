namespace Wubbix.App;

/// <summary>Sounds that are stopped together.</summary>
public sealed class AudioManagerGroup : Component
{
    public string Id { get; init; } = "";

    /// <summary>A new sound of the group stops the ones before.</summary>
    public bool Unique { get; init; }

    public IReadOnlyList<ManagedAudioClip> Clips { get; init; } = [];
}
