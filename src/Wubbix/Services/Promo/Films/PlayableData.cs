namespace Wubbix.Services;

/// <summary>Makes a film a small game: it stops for the player now and then.</summary>
public sealed record PlayableData(PauseData[] PauseData)
{
    /// <param name="video">Such as "promotion/plonkit/videos/00-plonkit".</param>
    /// <returns>None where the film has no script, or one that can't be read.</returns>
    public static PlayableData? Read(string video)
    {
        string file = $"art/{video.Replace("/videos/", "/jsons/")}.json";
        return Stage.Current.Assets.Has(file) ? DataFile.ReadOrNull<PlayableData>(file, static script => script.PauseData is [_, ..] pauses && pauses.All(static pause => pause.Points.Length > 0)) : null;
    }
}
