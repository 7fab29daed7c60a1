using Wubbix.Ads;
using Wubbix.App;
using Wubbix.Util;

namespace Wubbix.Progress;

/// <summary>Offers a reward for a video.</summary>
public sealed partial class MilestoneRVClaimPopup : Singleton<MilestoneRVClaimPopup>
{
    public void Show(MilestoneRewardData reward, Action onClaimed) => FlowManager.SimpleRVShow(AdFlow.MilestoneRV, () =>
    {
        MPRewardsService.Instance.TryGiveReward(reward, setFree: false, sendAnalytics: true);
        onClaimed();
    });
}
