/*
 * Checks the pet's needs and fires the trigger of the one it lacks. The result is kept in
 * satisfied, which also steers the idle actions towards playing or yawning.
 */
using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>A pet that lacks something shows it.</summary>
public sealed partial class PetFace
{
    private const float Lack = .25f;
    private const float SulksAfter = 5;

    private void UpdateDissatisfaction()
    {
        // Withdrawn before any early return, so that an old complaint cannot play once the pet is
        // busy or content.
        animator.Unfire("Hungry");
        animator.Unfire("Tired");
        animator.Unfire("Bored");
        animator.Unfire("Dirty");
        if (IsBusy() || timerFromHappy < SulksAfter) return;
        // A content pet is checked only in idle and after onboarding; a discontented one is
        // checked further, so that it can recover.
        if (satisfied && !(InIdle() && UserData.OnBoardingDone)) return;
        if (InYawn() || InBrushingTeethAnimation()) return;

        string? need = FindNeed();
        satisfied = need is null;
        animator.Set("Satisfied", satisfied);
        if (need is not null) animator.Fire(need);
    }

    private bool IsBusy() =>
        IsSick || IsInLove || isDraggingFood || isMunching || isSleeping || IsHappy || inRhythm || inDailyEmotion || inVoiceRepeat
        || BlenderEngine.Instance is { IsActive: true } || HitTheMoleManager.IsCurrentlyOpen;

    private string? FindNeed()
    {
        var room = WubbixManager.Instance?.GetAppState();
        if (room == WubbixManager.State.Dress || (room == WubbixManager.State.Play && slimer is { IsFingerTouching: true })) return null;
        return CheckDissatisfaction(Lack);
    }

    /// <summary>The most pressing need below the threshold, as the face's trigger for it.</summary>
    public static string? CheckDissatisfaction(float threshold)
    {
        // The order decides, not the amounts: at a threshold of .25, happiness .2 and fullness .05
        // give "Bored". A value of exactly .25 is no lack.
        if (PetStatus.Happiness < threshold) return "Bored";
        if (PetStatus.Fullness < threshold) return "Hungry";
        if (PetStatus.Cleanliness < threshold) return "Dirty";
        return PetStatus.Wakefullness < threshold ? "Tired" : null;
    }
}
