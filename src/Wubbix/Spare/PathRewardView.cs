using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>A reward beside a road, grey until the filling reaches it.</summary>
public sealed class PathRewardView(Image? rewardIcon, Image? background) : Component
{
    private const byte LockedIconAlpha = 128;

    private float splineT;

    public SKColor LockedColor { get; init; } = new(128, 128, 128);
    public SKColor UnlockedColor { get; init; } = SKColors.White;

    public MilestoneRewardData? Reward { get; private set; }
    public bool IsUnlocked { get; private set; }

    /// <param name="place">The share of the road at which it lies.</param>
    public void Setup(MilestoneRewardData reward, float place)
    {
        (Reward, splineT, IsUnlocked) = (reward, place, false);
        UpdateLook();
    }

    /// <summary>Once reached, it stays so.</summary>
    public void CheckProgress(float fillProgress)
    {
        if (IsUnlocked || fillProgress < splineT) return;
        IsUnlocked = true;
        UpdateLook();
    }

    private void UpdateLook()
    {
        if (background is not null) background.Tint = IsUnlocked ? UnlockedColor : LockedColor;
        if (rewardIcon is not null) rewardIcon.Tint = SKColors.White.WithAlpha(IsUnlocked ? byte.MaxValue : LockedIconAlpha);
    }
}
