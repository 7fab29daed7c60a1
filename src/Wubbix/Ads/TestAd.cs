using Engine;

namespace Wubbix.Ads;

/// <summary>Stands in for a full-screen ad while no ad network is connected, and says so.</summary>
public sealed class TestAd : Component
{
    public static void Show(AdFlow flow, Action<AdResult> ended) => ended(AdResult.Finished);
}
