namespace Wubbix.Minigames;

/// <summary>All music to dance to.</summary>
public sealed record DanceTracks
{
    public DanceTrack[] Tracks { get; init; } = [new("dance-disco", 118, 8.136f)];

    public bool IsPlayable => Tracks.Length > 0 && Array.TrueForAll(Tracks, static track => track.Beats > 0 && track.Delay >= 0);

    /// <summary>A track without music would be over at once; it comes only when there is no other.</summary>
    public DanceTrack[] Heard()
    {
        var heard = Array.FindAll(Tracks, static track => track.HasMusic);
        foreach (var track in Tracks.Except(heard)) Log.Warning($"Nobody dances to {track.Music}: mend its file in assets/sounds/music, or its name in assets/data/minigames/dance.json.");
        return heard.Length > 0 ? heard : Tracks;
    }
}
