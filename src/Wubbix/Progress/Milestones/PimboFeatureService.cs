namespace Wubbix.Progress;

/// <summary>Tells rooms and menus which of their features the player has reached.</summary>
public sealed class PimboFeatureService
{
    private readonly List<PimboFeature> features = [];

    public static PimboFeatureService Instance => Stage.Current.One<PimboFeatureService>();

    public void AddFeature(PimboFeature feature) => features.Add(feature);

    /// <param name="name">Only for minigames: which one.</param>
    /// <returns>False too for what no milestone gives.</returns>
    public bool IsFeatureAvailable(PimboFeatureType type, string? name = null)
    {
        string wanted = string.IsNullOrWhiteSpace(name) ? type.ToString() : name;
        return features.Find(feature => feature.Type == type && feature.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase)) is { IsUnlocked: true };
    }

    public bool IsFeatureAvailable(string typeName, string? name = null) =>
        Enum.TryParse(typeName, out PimboFeatureType type) && IsFeatureAvailable(type, name);

    public void GoToFeature(PimboFeature? feature) => feature?.GoTo();
}
