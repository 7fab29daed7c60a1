/*
 * Points the tutorial finger at a card after a run, and at the way back when the player does
 * nothing. PlayAll calls TryShowPointer, which picks a card or else tries to start the idle
 * countdown. With EnableIdleTracking, a touch stops the countdown, and lifting the last finger or
 * hiding the tutorial finger starts it anew. The hint appears only if IsIdle still holds when the
 * time is up.
 */
namespace Wubbix.Progress;

/// <summary>Sends the tutorial finger to a new reward, and shows an idle player the way back.</summary>
public sealed partial class MilestoneProgressionController
{
    private MilestoneRewardData? rewardToPointOn;
    private Routine? idleWait;
    private bool pointerShown;

    /// <summary>To the button that leads back to the pet.</summary>
    public void PointAtWayBack(float delay) => Point(screen!.BackButton, delay, FingerPanel.PointType.PointUp, hideAfterAnyTouch: false);

    private void TryShowPointer()
    {
        if (UserData.IsOld)
        {
            UserData.UserOpenedMP = 2;
            UserData.IsOld = false;
        }
        else if (UserData.UserOpenedMP == 0)
        {
            UserData.UserOpenedMP = 1;
            // Cards of milestone 0 can lie face down because UserOpenedMP was 0, so the road is
            // refreshed now that it is 1.
            screen!.Path.RefreshView();
            if (ViewOf(screen.Path.Replay.Index).RewardsView.GetCard(0) is not { } first) return;
            Point(first.PointerPosition, .3f, FingerPanel.PointType.PointDown, hideAfterAnyTouch: true);
            return;
        }
        else if (rewardToPointOn is { } reward)
        {
            rewardToPointOn = null;
            // What was won before the last milestone has gone out of sight.
            if (reward.MilestoneIndex == screen!.Path.Replay.Index && ViewOf(reward.MilestoneIndex).GetCard(reward) is { } card)
            {
                var side = reward.Source == MPRewardSource.milestone ? FingerPanel.PointType.PointDown : FingerPanel.PointType.PointUp;
                Point(card.PointerPosition, .1f, side, hideAfterAnyTouch: true);
                return;
            }
        }
        TryStartIdleCountdown();
    }

    private void EnableIdleTracking()
    {
        // Taking the handlers off first keeps them from being added twice.
        DisableIdleTracking();
        Stage.Fingers.Down += OnIdleFingerDown;
        Stage.Fingers.Up += OnIdleFingerUp;
        if (FingerPanel.Instance is { } finger) finger.OnHide += TryStartIdleCountdown;
    }

    private void DisableIdleTracking()
    {
        Stage.Fingers.Down -= OnIdleFingerDown;
        Stage.Fingers.Up -= OnIdleFingerUp;
        // OnHide is let go before EndIdleHint, because hiding the finger there could otherwise
        // start a new countdown.
        if (FingerPanel.Instance is { } finger) finger.OnHide -= TryStartIdleCountdown;
        EndIdleHint();
    }

    private void OnIdleFingerDown(Finger finger) => EndIdleHint();

    private void OnIdleFingerUp(Finger finger)
    {
        if (Stage.Fingers.Count == 0) TryStartIdleCountdown();
    }

    private void EndIdleHint()
    {
        idleWait?.Stop();
        // A finger that points at a reward wasn't put up by the idle hint, so it stays.
        if (!pointerShown) return;
        pointerShown = false;
        FingerPanel.Instance?.Hide();
    }

    private void TryStartIdleCountdown()
    {
        idleWait?.Stop();
        // A delay under 1 turns the hint off.
        if (MPService.CloseButtonHandIndicatorDelay >= 1 && IsIdle) idleWait = Run(WaitAndShowIdleFinger());
    }

    private IEnumerator<Wait> WaitAndShowIdleFinger()
    {
        yield return Wait.Seconds(MPService.CloseButtonHandIndicatorDelay);
        // A run may have begun or the popup opened during the wait.
        if (!IsIdle) yield break;
        pointerShown = true;
        PointAtWayBack(delay: .1f);
    }

    /// <summary>
    /// Without a FingerPanel this is false, while a missing popup counts as closed.
    /// </summary>
    private bool IsIdle => IsOpened && playing is null && Stage.Fingers.Count == 0 && FingerPanel.Instance is { IsBusy: false }
        && MilestoneRVClaimPopup.Instance is not { Node.ActiveInScene: true };

    private MilestoneView ViewOf(int milestone) => screen!.Path.GetMilestoneView(milestone);

    private static void Point(Node at, float delay, FingerPanel.PointType pointType, bool hideAfterAnyTouch) =>
        FingerPanel.Instance?.Point(at, delay, pointType, hideAfterAnyTouch: hideAfterAnyTouch);
}
