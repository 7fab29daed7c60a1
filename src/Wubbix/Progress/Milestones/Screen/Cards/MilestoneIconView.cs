using System.Numerics;

namespace Wubbix.Progress;

/// <summary>The next milestone's icon at the end of the road, grey until the player gets there.</summary>
public sealed class MilestoneIconView : Component
{
    private const float Scale = 1.54f;

    private PooledItem? icon;

    private MilestoneIconView() { }

    public static MilestoneIconView Build(string name)
    {
        var view = new MilestoneIconView();
        _ = new Node(name, Rect.Centre(0, 0)) { view };
        return view;
    }

    /// <param name="picture">None on the last sheet, and where the player has been already.</param>
    public void Show(string? picture, MilestoneItemsPool pool)
    {
        if (icon is not null) pool.Release(icon);
        icon = picture is null ? null : pool.Acquire(picture, Node, Scale);
        icon?.Badge.SetGrayedOut(true);
        Node.Scale = 1;
        Node.Active = icon is not null;
    }

    /// <summary>To the middle of the screen, where it grows and takes its colours.</summary>
    public async Task Animate(RevealStage stage, CancellationToken stop)
    {
        stage.Lift(Node);
        await Task.WhenAll(Fly(MPAnimationType.IconScale, MPAnimationsHelper.GetScreenCenterInLocalSpace(Node.Parent!), stop), icon!.Badge.AnimateGrayscale(1, 0, stop));
        stage.ShowSun();
    }

    /// <summary>Into the box of the milestone that it stands for.</summary>
    public async Task AnimateFly(MilestoneRewardsView box, RevealStage stage, CancellationToken stop)
    {
        stage.HideSun();
        await Fly(MPAnimationType.IconFly, MPAnimationsHelper.GetTargetPositionInLocalSpace(Node.Parent!, box.IconContainer.Position), stop);
        Node.Active = false;
        stage.PutBack(Node);
        box.CatchIcon();
    }

    private Task Fly(MPAnimationType kind, Vector2 to, CancellationToken stop)
    {
        var timing = MPAnimationsConfigs.Instance.GetConfig<FlyAndScaleAnimationConfig>(kind);
        var (from, size) = (Node.LocalPosition, Node.Scale);
        return Node.TweenNormalizedAsync(timing, timing.Duration, share =>
        {
            Node.LocalPosition = Vector3.Lerp(from, new(to, 0), share);
            Node.Scale = float.Lerp(size, timing.TargetScale, share);
        }, stop);
    }
}
