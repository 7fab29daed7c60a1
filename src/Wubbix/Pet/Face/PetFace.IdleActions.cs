/*
 * Lets the pet act by itself after a random wait, and rewards the player for stirring the slime.
 * UpdateIdleAction decides whether there is room for an action and hands over to WaitForAction or,
 * for a sulking pet, to WaitForYawn. Both count on the same idleActionTimer, so an action of
 * either kind starts the wait anew. The reward for stirring comes a moment later through
 * PlayDragReward.
 */
using System.Numerics;
using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>What the pet does when it is left alone, and when the slime is stirred.</summary>
public sealed partial class PetFace
{
    private const float WhistlesFrom = .65f;
    private const float CalmAfter = 2.5f;
    private const float RewardDelay = .7f, LabelHeight = .7f;
    private const float VeryTired = .1f, YawnsLater = 4, StaysAwakeUpTo = .97f;

    private float idleActionTimer, nextIdleActionTime, nextDragActionTime;

    /// <summary>
    /// With the drag time at 0, the first stir after an idle action is answered almost at once;
    /// only ResetDragAction draws a real wait between reactions.
    /// </summary>
    public void ResetIdleAction()
    {
        (idleActionTimer, nextDragActionTime) = (0, 0);
        nextIdleActionTime = Draw(settings.IdleActionIntervalFrom, settings.IdleActionIntervalTo);
    }

    public void ResetDragAction()
    {
        idleActionTimer = 0;
        nextDragActionTime = Draw(settings.DragActionIntervalFrom, settings.DragActionIntervalTo);
    }

    private bool IsCalm =>
        !isMunching && !isDraggingFood && !isSleeping && !IsHappy && timerFromHappy > CalmAfter && !IsInLove && !InBrushingTeethAnimation();

    private void UpdateIdleAction()
    {
        bool isStirred = slimer is { InDrag: true };
        if (IsSick)
        {
            if (isStirred) BottomMenu.Instance?.WashCTA();
            return;
        }
        if (!HasRoomForActions()) return;
        bool isDragged = isStirred && WubbixManager.Instance is { } manager && manager.InPlayMode();
        // A dissatisfied pet outside its idle state acts only when it is dragged in play mode and
        // not happy yet; left alone, it can at most yawn.
        if (InIdle() || (IsCalm && satisfied) || (!satisfied && isDragged && !IsHappy)) WaitForAction(isDragged);
        else if (IsCalm && !satisfied && !InYawn()) WaitForYawn();
    }

    /// <summary>Nothing else wants the player's eye.</summary>
    private bool HasRoomForActions() => AppManager.Ready && !IsInLove && !inDailyEmotion && IsUncovered();

    private static bool IsUncovered() =>
        !WubbixManager.IsCovered && CommonUIManager.DailyRewardPanel is not { IsLive: true } && !HitTheMoleManager.IsCurrentlyOpen;

    private void WaitForAction(bool isDragged)
    {
        idleActionTimer += Clock.Delta;
        if (isDragged)
        {
            if (idleActionTimer <= nextDragActionTime) return;
            DragAnim(stayHappy: false);
            ResetDragAction();
            GameUtils.DelayedActionInvoke(this, PlayDragReward, RewardDelay);
        }
        else if (idleActionTimer > nextIdleActionTime)
        {
            int level = UserData.CurrentLevel;
            // From level 2 on, a draw of .65 or more whistles, about 35 in 100. The range grows
            // with the level: 2 at levels 2 and 3, 3 at 4 and 5, then 5.
            if (level >= 2 && Stage.Random.NextSingle() >= WhistlesFrom) SetTriggerRandomInt("Whistle", level < 4 ? 2 : level < 6 ? 3 : 5);
            else SetTriggerRandomInt("IdleAction", 6);
            ResetIdleAction();
        }
    }

    /// <summary>Even a pet that sulks has to yawn when it can hardly keep its eyes open.</summary>
    private void WaitForYawn()
    {
        idleActionTimer += Clock.Delta;
        if (idleActionTimer <= nextIdleActionTime + YawnsLater || UserData.CurrentLevel < 4 || PetStatus.Wakefullness >= VeryTired) return;
        // The timer is not reset on a failed draw, so the chance of about 3 in 100 comes again at
        // each update, and the yawn falls at an unpredictable moment soon after the wait.
        if (Stage.Random.NextSingle() <= StaysAwakeUpTo) return;
        animator.Fire("Yawn");
        ResetIdleAction();
    }

    private void PlayDragReward()
    {
        if (MilestoneProgressionController.IsDuringLevelUpAnimation) return;
        if (!UserData.OnBoardingDone)
        {
            // Before onboarding is done, only the first play counts. It adds 1 to happiness on top
            // of the usual amount, but pays no coins.
            if (UserData.OnboardingState != PetOnboardingState.FirstPlay) return;
            PetStatus.AddHappiness(1);
        }
        PetStatus.AddHappiness(FirebaseHelper.GetFloat("PlayDragStatusFill", .2f));
        if (UserData.OnBoardingDone && Stage.Random.NextSingle() < FirebaseHelper.GetFloat("PlayDragCoinsProb", .6f)) PayForPlaying();
    }

    private void PayForPlaying()
    {
        int coins = GameUtils.GetClamped(FirebaseHelper.GetInts("PlayDragCoinsPerLevel", "10,15,20,30,40"), UserData.CurrentLevel);
        if (coins <= 0) return;
        // AddCoins is told not to animate, as the label flying up from the latest finger position
        // shows the gain.
        UserData.Instance.AddCoins(coins, "playDrag", showAnimation: false);
        CoinsPanel.Instance?.PlusCoinsFly(slimer!.LatestFingerPos + LabelHeight * Vector3.UnitY, coins);
    }
}
