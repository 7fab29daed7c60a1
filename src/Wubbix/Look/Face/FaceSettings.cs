namespace Wubbix.Look;

/// <summary>Timing of what the face does by itself, in seconds.</summary>
public sealed record FaceSettings(
    float BlinkIntervalFrom, float BlinkIntervalTo, float BlinkTransitionDuration, float BlinkDuration, float PokeTransitionDuration,
    float IdleActionIntervalFrom, float IdleActionIntervalTo, float DragActionIntervalFrom, float DragActionIntervalTo);
