namespace Wubbix.Minigames;

/// <summary>A piece of music to dance to.</summary>
/// <param name="Music">Of assets/sounds/music.</param>
/// <param name="Beats">A minute.</param>
/// <param name="Delay">Seconds from the start of the music to the first arrow.</param>
public sealed record DanceTrack(string Music, float Beats, float Delay)
{
    /// <summary>Seconds of four beats.</summary>
    public float Interval => 60 / Beats * 4;

    public bool HasScore => Stage.Current.Assets.Has($"{SoundBook.Folder}/music/{Music}.json");
    public bool IsHeard => Stage.Current.Sounds.Library.Music(Music) is { HasFailed: false };
}
