namespace Wubbix.Progress;

public sealed class MPOpenPanelAnimationConfig : AnimationConfig
{
    /// <summary>For a screen that closes by itself.</summary>
    public float DelayBeforeClosingScreen { get; init; } = 1;
}
