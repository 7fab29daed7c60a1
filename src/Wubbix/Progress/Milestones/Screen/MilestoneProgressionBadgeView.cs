using Wubbix.Util;

namespace Wubbix.Progress;

/// <summary>The badge in the top bar: the present milestone and the way to the next.</summary>
public sealed partial class MilestoneProgressionBadgeView : Singleton<MilestoneProgressionBadgeView>
{
    public void Initialize(MilestoneData data) => SetMilestone(data);

    /// <summary>Shows the badge together with the way to the settings.</summary>
    public new bool IsActive { set { } }

    /// <summary>Sends the finger to the badge.</summary>
    public void Point() { }

    public void SetMilestone(MilestoneData data) { }

    /// <summary>Fills the badge, then calls back. A badge that nobody sees is full at once.</summary>
    public void SetProgress(float progressInCurrentMilestone, Action? callback = null) => callback?.Invoke();

    /// <summary>The player has got the reward elsewhere.</summary>
    public void CheckCard(MilestoneRewardData reward) { }
}
