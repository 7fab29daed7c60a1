namespace Wubbix.Minigames;

/// <summary>All music to dance to.</summary>
public sealed record DanceTracks
{
    public DanceTrack[] Tracks { get; init; } = [new("dance-disco", 118, 8.136f)];

    public bool IsPlayable => Tracks.Length > 0 && Array.TrueForAll(Tracks, static track => track.Beats > 0 && track.Delay >= 0 && track.HasScore);

    /// <summary>A dance to broken music would be over at once; it comes only when there is no other.</summary>
    public DanceTrack[] Heard => Array.FindAll(Tracks, static track => track.IsHeard) is [_, ..] heard ? heard : [.. Tracks];
}
