using System.Numerics;

namespace Wubbix.Pet;

public sealed partial class PetFace
{
    private const int NoPriority = -99, LeastPriority = -50;
    private const string EyesFollow = "EyesFollow";

    private int targetPriority = NoPriority;

    /// <summary>Asks the eyes to look at a place of the world in this frame; the highest priority wins, of equal ones the last.</summary>
    public void LookAt(Vector3 position, int priority)
    {
        if (priority >= targetPriority)
        {
            targetPriority = priority;
            leftEye.LookAt(position);
            rightEye.LookAt(position);
        }
        animator.Set(EyesFollow, true);
        animator.Set("PlayMode", WubbixManager.Instance?.InPlayMode() ?? false);
    }

    private void MoveEyes()
    {
        leftEye.UpdateFollow();
        rightEye.UpdateFollow();
        animator.Look(leftEye.IrisFollow, rightEye.IrisFollow);
        if (targetPriority < LeastPriority)
        {
            leftEye.StopLooking();
            rightEye.StopLooking();
            animator.Set(EyesFollow, false);
        }
        targetPriority = NoPriority;
    }
}
