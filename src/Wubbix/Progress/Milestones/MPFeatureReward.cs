/*
 * Lets a milestone give a pet feature or minigame by passing each request on to the feature, its
 * service or the icon list.
 */
namespace Wubbix.Progress;

/// <summary>Something new that the pet can do, or a minigame.</summary>
public sealed class MPFeatureReward(PimboFeature feature) : IMPReward
{
    public PimboFeature Feature => feature;

    /// <summary>
    /// A feature has no price, so free changes nothing here.
    /// </summary>
    public bool TryClaim(bool free) => feature.TryUnlock();
    public void GoTo() => PimboFeatureService.Instance.GoToFeature(feature);
    public string? GetIcon() => MilestoneProgressionCreateData.Instance.GetFeatureIcon(feature.Type, feature.Name);
    public string GetAssetID() => feature.Id;
    public bool IsGiven() => feature.IsUnlocked;
}
