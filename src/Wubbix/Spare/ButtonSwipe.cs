using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Notices a finger that goes down on its node and leaves it upwards or downwards.</summary>
public sealed class ButtonSwipe : Component, IPressed, IDragged, IHovered
{
    /// <summary>How much steeper than it is wide a swipe must be.</summary>
    private const float Steepness = 1.5f;

    /// <summary>Of the screen's width; beyond it a flat movement is no swipe any more.</summary>
    private const float SidewaysLimit = 0.1f;

    private const float ShortestSwipe = 0.00001f;

    private bool isSwiping;

    public Action? OnSwipeUp { get; set; }
    public Action? OnSwipeDown { get; set; }

    public void OnPress(Touch touch) => isSwiping = true;
    public void OnRelease(Touch touch) => isSwiping = false;

    public void OnDrag(Touch touch)
    {
        var moved = Vector2.Abs(touch.Position - touch.StartPosition);
        if (moved.Y < Steepness * moved.X && moved.X > SidewaysLimit * Stage.Screen.Width) isSwiping = false;
    }

    public void OnDragEnd(Touch touch) => isSwiping = false;

    public void OnExit(Touch touch)
    {
        if (!isSwiping) return;
        isSwiping = false;
        var moved = touch.Position - touch.StartPosition;
        if (moved.Length() <= ShortestSwipe || MathF.Abs(moved.Y) <= Steepness * MathF.Abs(moved.X)) return;
        if (moved.Y > 0) OnSwipeUp?.Invoke();
        else OnSwipeDown?.Invoke();
    }

    protected override void OnDisable() => isSwiping = false;
}
