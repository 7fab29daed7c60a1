/*
 * Queues what has been earned and plays it on the milestone screen. Play puts a payload into
 * waiting and starts a run, at once or when Limelight is free; a run in progress picks new
 * payloads up itself. Prepare turns the replay back to the start of the first payload, PlaySteps
 * turns each payload's steps into commands and runs them, and Settle brings the road up to date,
 * also after a cancel or an error. While playing is set, Play starts no second run.
 */
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>Plays what the player has earned, step by step. However that ends, the road is free again and shows the truth.</summary>
public sealed partial class MilestoneProgressionController
{
    private readonly Queue<MilestoneProgressionShowPayload> waiting = new();
    private CancellationTokenSource? playing;
    /// <summary>
    /// isCalled stays true from the call to Limelight until PlayWaiting, so several payloads ask
    /// for it just once.
    /// </summary>
    private bool closesItself, isCalled, isLeaving;

    /// <summary>Opens as soon as the player can see it. What is earned while the screen still plays follows afterwards.</summary>
    private void Play(MilestoneProgressionShowPayload payload)
    {
        waiting.Enqueue(payload);
        if (playing is not null) Expect(payload);
        else if (IsOpened && !isLeaving) PlayWaiting();
        else if (!isCalled)
        {
            isCalled = true;
            Limelight.WhenFree(Answer);
        }

        // The player may have come here first.
        void Answer()
        {
            // isCalled is false by now if PlayFirstVisit has played the queue already.
            if (isCalled) PlayWaiting();
        }
    }

    private void PlayWaiting()
    {
        isCalled = false;
        // Who comes here first because of a card sees the first box open as well.
        if (!HasSeenRoad && !waiting.Any(OpensBox)) waiting.Enqueue(GetFirstOpenPayload());
        // PlayAll runs up to its first await before this returns, so playing is set by then.
        _ = PlayAll();
    }

    private static bool OpensBox(MilestoneProgressionShowPayload payload) => payload.Steps.Exists(static step => step is MilestoneTransitionStep or FirstMilestoneStep);

    private void PlayFirstVisit()
    {
        AppManager.AnalyticsEvent("LevelUp", new() { ["level"] = UserData.CurrentLevel }, sendCountEvent: true);
        waiting.Enqueue(GetFirstOpenPayload());
        PlayWaiting();
    }

    private static MilestoneProgressionShowPayload GetFirstOpenPayload()
    {
        var service = MPService.Instance;
        return new() { StartProgress = service.GetCurrentProgress(), StartMilestoneIndex = service.GetCurrentMilestoneIndex(), Steps = { new FirstMilestoneStep() } };
    }

    private async Task PlayAll()
    {
        using var run = playing = new CancellationTokenSource();
        var timing = MPAnimationsConfigs.Instance.GetConfig<MPOpenPanelAnimationConfig>(MPAnimationType.OpenPanelForGiveReward);
        try
        {
            Prepare();
            await Node.DelayAsync(timing.DelayBeforeStart, run.Token);
            while (waiting.TryDequeue(out var payload))
            {
                await PlaySteps(payload, run.Token);
                // A payload that comes during this wait is played as well, because the loop looks
                // at waiting again.
                if (closesItself && waiting.Count == 0) await Node.DelayAsync(timing.DelayBeforeClosingScreen, run.Token);
            }
        }
        catch (OperationCanceledException)
        {
            Log.Message("[MilestoneProgression] The player left before all was shown.");
        }
        catch (Exception e)
        {
            Log.Exception(e, "The milestone screen skips the rest of what has been earned, and shows where the player is.");
        }
        // Cleared before TryShowPointer, since IsIdle is false during a run.
        playing = null;
        if (IsGone) return;
        Settle();
        // A cancelled run means that the player has left, so nothing is closed or pointed at.
        if (run.IsCancellationRequested) return;
        if (closesItself) HidePanel();
        else TryShowPointer();
    }

    private void Prepare()
    {
        var first = waiting.Peek();
        rewardToPointOn = null;
        closesItself = MPService.AutoCloseEnabled;
        Activate(true);
        var path = screen!.Path;
        path.Replay.Rewind(first);
        foreach (var payload in waiting) Expect(payload);
        path.Refresh();
        path.SetScrollEnabled(false);
        screen.ActivateBlocker(true);
    }

    /// <summary>Its cards stay hidden until it is played. With a new milestone to look at, the player closes the road.</summary>
    private void Expect(MilestoneProgressionShowPayload payload)
    {
        screen!.Path.Replay.Cover(payload);
        // This can only go from true to false: one payload that opens a box keeps the screen open
        // after the whole run, whatever the others hold.
        closesItself &= !OpensBox(payload);
    }

    private async Task PlaySteps(MilestoneProgressionShowPayload payload, CancellationToken stop)
    {
        // The last payload that names a reward wins; one without keeps the earlier reward.
        rewardToPointOn = payload.RewardToPointOn ?? rewardToPointOn;
        var commands = new CommandManager();
        for (int i = 0; i < payload.Steps.Count; i++)
        {
            Log.Message($"[MilestoneProgression] Step {i}: {payload.Steps[i]}");
            // The commands are made before the first one plays, so an unknown step throws before
            // this payload shows anything.
            commands.Add(CommandFor(payload.Steps[i], stop));
        }
        await commands.RunAsync();
    }

    private MilestoneCommand CommandFor(ProgressStep step, CancellationToken stop) => step switch
    {
        MilestoneTransitionStep transition => new MilestoneUnlockCommand(screen!, transition, stop),
        ProgressFillStep fill => new MilestoneProgressFillCommand(screen!, fill, stop),
        RewardStep reward => new MilestonePathRewardShowCommand(screen!, reward, stop),
        FirstMilestoneStep => new MilestoneFirstOpenCommand(screen!, stop),
        _ => throw new ArgumentOutOfRangeException(nameof(step)),
    };

    private void Settle()
    {
        waiting.Clear();
        screen!.Settle();
        // The replay catches up first, so that the refreshed view shows the present state.
        screen.Path.Replay.CatchUp();
        screen.Path.RefreshView();
    }
}
