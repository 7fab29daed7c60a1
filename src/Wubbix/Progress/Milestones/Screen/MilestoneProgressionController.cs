using Wubbix.Util;

namespace Wubbix.Progress;

/// <summary>The milestone screen.</summary>
public sealed partial class MilestoneProgressionController : Singleton<MilestoneProgressionController>
{
    public static bool IsDuringLevelUpAnimation => false;

    public void Initialize(MilestoneData[] milestonesData) { }

    /// <param name="payload">What happened since the screen was last open; none when the player opens it.</param>
    public void TryShowPanel(MilestoneProgressionShowPayload? payload) { }

    public void HidePanel() { }

    public void Refresh(MilestoneData activeMilestone) { }
}
