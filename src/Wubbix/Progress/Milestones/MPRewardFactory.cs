/*
 * Turns one entry of the milestone list into a reward object, or into null when it can't be used.
 * Create sends features down their own path, since they have no catalogue type, and looks up the
 * other known types in CreateData. Refusals go through Skip, which logs the reason, except when
 * the catalogue itself is missing.
 */
namespace Wubbix.Progress;

/// <summary>Turns what a list names into rewards. What this version of the game doesn't know is left out.</summary>
public sealed class MPRewardFactory
{
    public static MPRewardFactory Instance => Stage.Current.One<MPRewardFactory>();

    /// <summary>None when the entry can't be used.</summary>
    public IMPReward? Create(MilestoneRewardDto entry)
    {
        // A missing or blank name becomes an empty one, which both creating methods turn away by
        // its length.
        string name = entry.Name?.Trim() ?? "";
        if (entry.Type == MPRewardType.features) return CreateFeatureReward(name);
        return KindOf(entry.Type) is { } kind
            ? CreateElementReward(entry, kind, name)
            : Skip($"Unsupported reward type '{entry.Type}' not in this build");
    }

    private static CreateElement.ElemType? KindOf(MPRewardType type) => type switch
    {
        MPRewardType.proto => CreateElement.ElemType.proto,
        MPRewardType.deco => CreateElement.ElemType.deco,
        MPRewardType.color => CreateElement.ElemType.color,
        MPRewardType.food => CreateElement.ElemType.food,
        MPRewardType.iriscolor => CreateElement.ElemType.iriscolor,
        MPRewardType.accessory => CreateElement.ElemType.accessory,
        _ => null,
    };

    private static IMPReward? CreateElementReward(MilestoneRewardDto entry, CreateElement.ElemType type, string name)
    {
        if (name.Length == 0) return Skip($"Missing name for {entry.Type} reward");
        if (CreateData.Instance.GetElement(type, name) is { } element) return new MPCreateElementReward(element, entry.Count);
        // Without a catalogue no name can be found, so blaming the single entry in the log would
        // mislead.
        return CreateData.Instance.IsMissing ? null : Skip($"Unknown {entry.Type} '{name}' not in this build");
    }

    private static IMPReward? CreateFeatureReward(string name)
    {
        if (name.Length == 0) return Skip("Missing feature name for reward");
        // "a|b" gives the feature type a and the name b; without a bar the name is null.
        string[] parts = name.Split('|');
        if (!Enum.TryParse(parts[0], ignoreCase: true, out PimboFeatureType type)) return Skip($"Unknown feature '{parts[0]}' not in this build");
        var feature = new PimboFeature(type, parts.ElementAtOrDefault(1));
        // The service gets the same object that the reward holds, so both work on one feature.
        PimboFeatureService.Instance.AddFeature(feature);
        return new MPFeatureReward(feature);
    }

    private static IMPReward? Skip(string reason)
    {
        Log.Warning($"[MilestoneProgression] {reason} — skipped.");
        return null;
    }
}
