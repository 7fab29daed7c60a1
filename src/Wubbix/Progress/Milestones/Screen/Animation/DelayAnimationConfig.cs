namespace Wubbix.Progress;

/// <summary>Only a wait.</summary>
public sealed class DelayAnimationConfig : AnimationConfig;
