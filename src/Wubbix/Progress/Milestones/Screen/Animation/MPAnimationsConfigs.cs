namespace Wubbix.Progress;

/// <summary>The timing of everything that moves on the milestone screen.</summary>
public sealed class MPAnimationsConfigs
{
    private readonly Dictionary<MPAnimationType, AnimationConfig> configs = [];

    public MPAnimationsConfigs()
    {
        foreach (var config in DataFile.Read<List<AnimationConfig>>("data/milestone-animations.json")) configs[config.AnimationType] = config;
    }

    public static MPAnimationsConfigs Instance => Stage.Current.One<MPAnimationsConfigs>();

    /// <summary>An animation that the file doesn't tell takes the usual times.</summary>
    public T GetConfig<T>(MPAnimationType type) where T : AnimationConfig, new() => configs.GetValueOrDefault(type) as T ?? new T();
}
