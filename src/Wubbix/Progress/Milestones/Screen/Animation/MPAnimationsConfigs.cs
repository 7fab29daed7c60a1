using System.Text.Json;
using System.Text.Json.Serialization;

namespace Wubbix.Progress;

/// <summary>The timing of everything that moves on the milestone screen.</summary>
public sealed class MPAnimationsConfigs
{
    private const string FILE = "data/milestone-animations.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };

    private readonly Dictionary<MPAnimationType, AnimationConfig> configs = [];

    public MPAnimationsConfigs()
    {
        try
        {
            foreach (var config in JsonSerializer.Deserialize<AnimationConfig[]>(Stage.Current.Assets.ReadText(FILE), Format) ?? [])
                configs[config.AnimationType] = config;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or FormatException)
        {
            Log.Exception(e, $"The milestone screen moves in its plainest way; mend {FILE}.");
        }
    }

    public static MPAnimationsConfigs Instance => Stage.Current.One<MPAnimationsConfigs>();

    /// <summary>An animation that the file doesn't tell takes the usual times.</summary>
    public T GetConfig<T>(MPAnimationType type) where T : AnimationConfig, new() => configs.GetValueOrDefault(type) as T ?? new T();
}
