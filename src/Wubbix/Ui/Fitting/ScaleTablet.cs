namespace Wubbix.Ui;

/// <summary>Makes a thing smaller on screens that are wide for their height.</summary>
public sealed class ScaleTablet(float tabletScale = .8f) : Component
{
    private float? originalScale;

    protected override void OnEnable()
    {
        originalScale ??= Node.Scale;
        Node.Scale = originalScale.Value * (ScreenUtils.IsDeviceTabletAspectRatio() ? tabletScale : 1);
    }
}
