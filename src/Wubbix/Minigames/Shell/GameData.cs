using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Minigames;

/// <summary>Reads what a game's designer has written: assets/data/minigames/NAME.json.</summary>
public static class GameData
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, Converters = { new JsonStringEnumConverter(), new ColourConverter() },
    };

    /// <summary>What can't be read, or isn't playable, gives way to a new <typeparamref name="T"/>, which always is.</summary>
    public static T Read<T>(string name, Predicate<T> isPlayable) where T : class, new()
    {
        string file = $"data/minigames/{name}.json";
        try
        {
            if (JsonSerializer.Deserialize<T>(Stage.Current.Assets.ReadText(file), Format) is { } data && isPlayable(data)) return data;
            Log.Error($"{file} holds nothing that can be played; the game uses its simplest round.");
        }
        // A game's own check may also stumble over what is missing.
        catch (Exception e)
        {
            Log.Exception(e, $"{file} can't be read; the game uses its simplest round.");
        }
        return new();
    }
}
