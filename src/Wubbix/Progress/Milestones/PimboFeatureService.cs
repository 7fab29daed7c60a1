namespace Wubbix.Progress;

/// <summary>Tells rooms and menus which of their features the player has reached.</summary>
public sealed class PimboFeatureService
{
    private readonly List<PimboFeature> features = [];

    public static PimboFeatureService Instance => Stage.Current.One<PimboFeatureService>();

    public void AddFeature(PimboFeature feature) => features.Add(feature);

    /// <param name="name">Only for minigames: which one.</param>
    /// <param name="fallback">Would answer in a game without milestones. This one always has them, so it is never asked.</param>
    /// <returns>False too for what no milestone gives.</returns>
    public bool IsFeatureAvailable(PimboFeatureType type, string? name = null, Func<bool>? fallback = null)
    {
        string wanted = string.IsNullOrWhiteSpace(name) ? type.ToString() : name;
        return features.Find(feature => feature.Type == type && feature.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase)) is { IsUnlocked: true };
    }

    public bool IsFeatureAvailable(string typeName, string? name = null, Func<bool>? fallback = null) =>
        Enum.TryParse(typeName, out PimboFeatureType type) && IsFeatureAvailable(type, name, fallback);

    public void GoToFeature(PimboFeature? feature) => feature?.GoTo();
}
