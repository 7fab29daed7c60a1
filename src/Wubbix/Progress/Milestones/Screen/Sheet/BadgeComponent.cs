namespace Wubbix.Progress;

/// <summary>A milestone's icon, which is grey paper until the milestone is reached.</summary>
public sealed class BadgeComponent(Image image) : Component
{
    public void SetGrayedOut(bool grayedOut) => image.Grey = grayedOut ? 1 : 0;

    public Task AnimateGrayscale(float from, float to, CancellationToken stop)
    {
        var timing = MPAnimationsConfigs.Instance.GetConfig<DurationAnimationConfig>(MPAnimationType.IconGrayscale);
        return Node.TweenNormalizedAsync(timing, timing.Duration, share => image.Grey = float.Lerp(from, to, share), stop);
    }
}
