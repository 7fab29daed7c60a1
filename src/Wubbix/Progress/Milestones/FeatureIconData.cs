namespace Wubbix.Progress;

/// <summary>The picture of a feature.</summary>
public sealed class FeatureIconData
{
    public PimboFeatureType Type { get; init; }

    /// <summary>Only for minigames: which one.</summary>
    public string Name { get; init; } = "";

    public string Icon { get; init; } = "";
}
