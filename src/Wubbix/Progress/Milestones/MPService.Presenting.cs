namespace Wubbix.Progress;

/// <summary>Hands what has been earned to the badge and the milestone screen, once nothing flies any more.</summary>
public sealed partial class MPService
{
    // Waits until the badge has filled; what is earned meanwhile joins it, so that no reward goes unseen.
    private MilestoneProgressionShowPayload? pending;
    private bool opensPanel;

    private void Present(MilestoneProgressionShowPayload gain, bool opensPanelToo, float delta)
    {
        AccumulatePendingPayload(gain);
        opensPanel |= opensPanelToo;
        if (VisualXPFlyManager.Instance is { IsEnabled: true } flights)
        {
            flights.OnAllFlightsCompleted -= OnAllFlightsCompleted;
            flights.OnAllFlightsCompleted += OnAllFlightsCompleted;
            flights.FlyXP(delta);
            return;
        }
        if (opensPanel && HasNewMilestone(pending!)) ShowMilestoneOnBadge();
        FillBadge(progress, ShowPending);
    }

    /// <summary>Rewards that still wait for the badge, for a player who wants to see them now.</summary>
    public MilestoneProgressionShowPayload? TakePending()
    {
        if (!opensPanel) return null;
        VisualXPFlyManager.Instance?.OnAllFlightsCompleted -= OnAllFlightsCompleted;
        var payload = pending!;
        (pending, opensPanel) = (null, false);
        FillBadge(progress, ShowMilestoneOnBadge);
        return payload;
    }

    private void AccumulatePendingPayload(MilestoneProgressionShowPayload gain)
    {
        pending ??= new() { StartProgress = gain.StartProgress, StartMilestoneIndex = gain.StartMilestoneIndex, RewardToPointOn = gain.RewardToPointOn };
        pending.Steps.AddRange(gain.Steps);
        pending.EndProgress = gain.EndProgress;
        pending.EndMilestoneIndex = gain.EndMilestoneIndex;
    }

    private void OnAllFlightsCompleted()
    {
        VisualXPFlyManager.Instance?.OnAllFlightsCompleted -= OnAllFlightsCompleted;
        // The ring closes before the next milestone takes its place.
        FillBadge(HasNewMilestone(pending!) ? 1 : progress, () =>
        {
            // What has left meanwhile is shown together with this, when it has landed.
            if (VisualXPFlyManager.Instance is { IsFlying: true }) return;
            Log.Message($"MP :: OnAllFlightsCompleted. {(opensPanel ? "Opening" : "Not opening")} panel.");
            ShowPending();
        });
    }

    private void ShowPending()
    {
        // The player has come first.
        if (pending is not { } payload) return;
        bool opens = opensPanel;
        (pending, opensPanel) = (null, false);
        if (HasNewMilestone(payload)) ShowMilestoneOnBadge();
        if (opens) MilestoneProgressionController.Instance?.TryShowPanel(payload);
    }

    private static void FillBadge(float share, Action then)
    {
        if (MilestoneProgressionBadgeView.Instance is { } badge) badge.SetProgress(share, then);
        else then();
    }

    private void ShowMilestoneOnBadge() => MilestoneProgressionBadgeView.Instance?.SetMilestone(ActiveMilestone!);

    private static bool HasNewMilestone(MilestoneProgressionShowPayload payload) => payload.StartMilestoneIndex != payload.EndMilestoneIndex;
}
