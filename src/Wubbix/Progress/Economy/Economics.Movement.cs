using Wubbix.Slime;

namespace Wubbix.Progress;

/// <summary>Playing with the slime pays a little.</summary>
public sealed partial class Economics
{
    private const float MOVING_VELOCITY = 2.5f;

    private float subCredit;
    private double lastFingerUpCreditTime;

    /// <summary>Seconds that the slime has been moved in this run.</summary>
    public float SlimeMoveTime { get; private set; }

    /// <param name="velocity">Of the whole slime.</param>
    public void CalculateSlimeMoveCredits(float velocity)
    {
        bool isMoved = Slimer.Instance is { IsFingerActive: true } || velocity > MOVING_VELOCITY;
        if (isMoved)
        {
            SlimeMoveTime += Clock.Delta;
            for (subCredit += Clock.Delta; subCredit > CreditsMovementSeconds; subCredit -= CreditsMovementSeconds)
                AddCredits(CreditsMovement, MOVE, showAnimation: true);
        }
        if (InfoPanel is { Node.ActiveInScene: true } panel) panel.Animator.Set(CreditsPanel.IS_ACTIVE, isMoved);
    }

    public void OnPlayFingerUp()
    {
        if (IsFingerUpDelayPassed(2)) AddCredits(CreditsFingerUp, MOVE, showAnimation: true);
    }

    /// <summary>True at most once in so many seconds.</summary>
    public bool IsFingerUpDelayPassed(float delay)
    {
        if (Clock.Time - lastFingerUpCreditTime <= delay) return false;
        lastFingerUpCreditTime = Clock.Time;
        return true;
    }
}
