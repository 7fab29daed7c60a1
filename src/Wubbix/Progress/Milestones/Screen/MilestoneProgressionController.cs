using System.Diagnostics.CodeAnalysis;
using Wubbix.Ads;
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>The milestone screen: the player opens it from the badge, and it opens by itself to show what has been won.</summary>
public sealed partial class MilestoneProgressionController : Component
{
    public const string MP_TRACK = "MPLoop";

    /// <summary>Seconds after the start in which others have more to do.</summary>
    private const float QuietTime = 4;

    private MilestoneData[] milestonesData = [];
    private MilestoneScreen? screen;

    public static MilestoneProgressionController? Instance => Stage.Current.Scenes.Get<MilestoneProgressionController>();

    /// <summary>While the screen plays what has happened, others hold back.</summary>
    public static bool IsDuringLevelUpAnimation => Instance is { playing: not null };

    private static bool HasSeenRoad => UserData.UserOpenedMP > 0 || UserData.IsOld;

    /// <summary>What the screen is laid out on; none before it is built.</summary>
    public Canvas? MainCanvas => screen?.Node.GetInParents<Canvas>();

    public bool IsOpened => screen is { Node.Active: true };

    public void Initialize(MilestoneData[] milestones)
    {
        if (milestones.Length == 0) Log.Warning("[MilestoneProgression] No milestones provided by service.");
        else
        {
            milestonesData = milestones;
            Run(PrepareScreen());
        }
    }

    /// <param name="payload">What happened since the screen was last open; none when the player opens it.</param>
    public void TryShowPanel(MilestoneProgressionShowPayload? payload)
    {
        Log.Message($"[MilestoneProgression] Trying to show panel with payload: {payload}");
        if (payload is null && !UserData.OnBoardingDone) Log.Message("[MilestoneProgression] Onboarding not completed yet.");
        else if (milestonesData.Length == 0) Log.Warning("[MilestoneProgression] There is no road to show.");
        else if (payload is { Steps.Count: > 0 }) Play(payload);
        else if (playing is not null) return;
        else OpenForPlayer();
    }

    /// <summary>What is still on its way to the badge is shown at once, else the road would spoil it.</summary>
    private void OpenForPlayer()
    {
        if (MPService.Instance.TakePending() is { } fresh) waiting.Enqueue(fresh);
        if (waiting.Count > 0) PlayWaiting();
        else if (HasSeenRoad) ShowRoad();
        else PlayFirstVisit();
    }

    /// <summary>The player leaves, perhaps past an ad.</summary>
    public void HidePanel()
    {
        if (!IsOpened || isLeaving) return;
        isLeaving = true;
        AppManager.Try(() => playing?.Cancel());
        DisableIdleTracking();
        if (closesItself || MPRewardsService.InTransition) Activate(false);
        else FlowManager.SimpleAdShow(AdFlow.MPClosed, () => Activate(false));
    }

    /// <summary>Follows a change that the player hasn't earned on the road.</summary>
    public void Refresh(MilestoneData activeMilestone)
    {
        if (!IsOpened || playing is not null) return;
        screen!.Path.UnlockMilestone(activeMilestone.Index);
        // The signal that follows has the sheets drawn anew.
        screen.Path.Replay.CatchUp();
    }

    protected override void OnDestroy() => playing?.Cancel();

    /// <summary>Builds the screen while the player looks at the pet, and has its pictures drawn, so that it opens at once.</summary>
    private IEnumerator<Wait> PrepareScreen()
    {
        yield return Wait.Seconds(QuietTime);
        BuildScreen();
        yield return Wait.Frame;
        if (IsOpened) yield break;
        ShowTruth();
        Image.PrepareBelow(screen.Node);
    }

    [MemberNotNull(nameof(screen))]
    private void BuildScreen()
    {
        if (screen is not null) return;
        screen = MilestoneScreen.Build(HidePanel);
        Node.Add(screen.Root);
        screen.Path.Initialize(milestonesData);
    }

    private void ShowRoad()
    {
        Activate(true);
        ShowTruth();
        TryShowPointer();
    }

    private void ShowTruth()
    {
        screen!.Path.Replay.CatchUp();
        screen.Path.Refresh();
    }

    private void Activate(bool activate)
    {
        isLeaving = false;
        if (activate == IsOpened) return;
        PetFace.Instance?.SetAnimatorPaused(activate);
        FlyManager.Instance?.SetAnimatorPaused(activate);
        MusicManager.Instance.FadeTo(activate ? MP_TRACK : MusicManager.Home);
        if (activate) Open();
        else Close();
    }

    private void Open()
    {
        AudioManager.Instance.StopGroup("PetVoice", onlyIfUnique: false);
        BuildScreen();
        screen.Arrive();
        EnableIdleTracking();
    }

    private void Close()
    {
        DisableIdleTracking();
        FingerPanel.Instance?.Hide();
        screen!.Leave();
        WubbixManager.Instance?.RefreshMenus();
    }
}
