using System.Text.Json;

namespace Wubbix.Services;

/// <summary>Makes a film a small game: it stops for the player now and then.</summary>
public sealed record PlayableData(PauseData[] PauseData)
{
    /// <param name="video">Such as "promotion/plonkit/videos/00-plonkit".</param>
    /// <returns>None where the film has no script, or one that can't be read.</returns>
    public static PlayableData? Read(string video)
    {
        string file = $"art/{video.Replace("/videos/", "/jsons/")}.json";
        if (!Stage.Current.Assets.Has(file)) return null;
        try
        {
            var script = JsonSerializer.Deserialize<PlayableData>(Stage.Current.Assets.ReadText(file), JsonSerializerOptions.Web);
            if (script is { PauseData: [_, ..] pauses } && pauses.All(static pause => pause is { Points.Length: > 0 })) return script;
            Log.Error($"{file} has no pause that shows where to touch; the film plays without.");
        }
        catch (JsonException e)
        {
            Log.Exception(e, $"{file} can't be read; the film plays without.");
        }
        return null;
    }
}
