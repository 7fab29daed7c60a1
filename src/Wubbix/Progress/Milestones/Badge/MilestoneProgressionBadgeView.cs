using System.Numerics;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>The badge in the top bar: the present milestone, in a ring that fills on the way to the next.</summary>
public sealed partial class MilestoneProgressionBadgeView : Component
{
    private MilestoneData? milestoneData;

    public static MilestoneProgressionBadgeView? Instance => Stage.Current.Scenes.Get<MilestoneProgressionBadgeView>();

    /// <summary>Shows the badge together with the way to the settings. A new player gets to know the pet first.</summary>
    public bool IsActive
    {
        get => badgeHolder.ActiveInScene;
        set
        {
            Show(value);
            SettingsButton.Instance?.IsActive = value;
        }
    }

    /// <summary>Where the tutorial finger points.</summary>
    public Node PointerPosition { get; } = new("PointerPosition", Rect.Bottom(0, 0));

    public void Initialize(MilestoneData data)
    {
        SetMilestone(data);
        slider.Value = MPService.Instance.GetCurrentProgress();
        Show(true);
    }

    public void SetMilestone(MilestoneData data)
    {
        bool isNew = milestoneData is not null && milestoneData != data;
        milestoneData = data;
        slider.Value = data.Progress;
        icon.Name = data.Theme.MilestoneIcon;
        if (isNew) icon.Node.Play(Motions.SlapOn);
        RefreshCards();
    }

    /// <summary>Fills the ring, a whole round in a second, then calls back. That goes on while the badge is hidden.</summary>
    public void SetProgress(float progressInCurrentMilestone, Action? callback = null)
    {
        float from = slider.Value, way = progressInCurrentMilestone - from;
        Log.Message($"MP :: OnAllFlightsCompleted. Duration: {way}");
        Tween.CancelAll(Node);
        if (way > 0)
        {
            tipSparkles.Play();
            Tween.Value(Node, from, progressInCurrentMilestone, way, FillTo, EaseFunc.CubicEaseOut, completed: Arrive);
        }
        else
        {
            FillTo(progressInCurrentMilestone);
            Arrive();
        }

        void Arrive()
        {
            tipSparkles.Stop();
            callback?.Invoke();
        }
    }

    /// <summary>The player has got the reward elsewhere.</summary>
    public void CheckCard(MilestoneRewardData reward)
    {
        if (reward.Source == MPRewardSource.path && reward.MilestoneIndex == milestoneData?.Index) RefreshCards();
    }

    public void RefreshCards()
    {
        if (milestoneData is null) return;
        for (int i = 0; i < cards.Length; i++)
        {
            var reward = milestoneData.PathRewards.ElementAtOrDefault(i);
            cards[i].IsActive = reward is { IsVisible: true };
            cards[i].Claim(reward is { IsUnlocked: true });
        }
    }

    public void Show(bool show)
    {
        show &= UserData.CustomizePressCount > 0;
        if (badgeHolder.Active == show) return;
        badgeHolder.Active = show;
        if (show) badgeHolder.Play(Motions.SlapOn);
    }

    /// <summary>Where earned progress lands, in the world.</summary>
    public Vector3 GetFlyPosition() => flyPosition.Position;

    /// <summary>Something has landed.</summary>
    public void Hop()
    {
        Node.Play(Motions.Hop);
        landing.Play();
    }

    /// <summary>Sends the tutorial finger to the badge.</summary>
    public void Point() => FingerPanel.Instance?.Point(PointerPosition, .3f, FingerPanel.PointType.PointUp);

    public void OnPress() => MilestoneProgressionController.Instance?.TryShowPanel(null);

    protected override void OnEnable() => RefreshCards();

    private void FillTo(float value)
    {
        slider.Value = value;
        tip.Angle = -360 * value;
        foreach (var card in cards)
            if (card.ReadyToClaim && card.Threshold <= value) card.TurnOver();
    }
}
