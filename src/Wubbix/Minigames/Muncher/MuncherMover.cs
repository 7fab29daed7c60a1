using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The head goes to the lane under the finger and follows it. A flick, or a tap beside it, moves it by one lane.</summary>
public sealed class MuncherMover(MuncherBasket basket) : Component, IPressed, IUpdated
{
    /// <summary>A flick takes longer than the first and less than the second. Seconds.</summary>
    private const float MinTime = .01f, MaxTime = .5f;

    /// <summary>Board units between a tap and the head.</summary>
    private const float Beside = 10;

    private Touch? touch;
    private Vector2 start, last;
    private double startTime, moveTime;

    void IPressed.OnPress(Touch touch)
    {
        if (this.touch is not null) return;
        this.touch = touch;
        start = last = PlaceOf(touch);
        startTime = moveTime = Clock.Time;
        if (basket.GoTo(start.X)) ChooseLane();
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (touch != this.touch) return;
        this.touch = null;
        double time = Clock.Time - startTime;
        if (time >= MaxTime) return;
        var end = PlaceOf(touch);
        var way = end - start;
        float side = time > MinTime && way.X != 0 && Math.Abs(way.X) >= Math.Abs(way.Y) ? way.X : BesideHead(end.X);
        if (side > 0) basket.GoRight();
        else if (side < 0) basket.GoLeft();
    }

    public void Update()
    {
        if (touch is null) return;
        var at = PlaceOf(touch);
        if (at != last && basket.GoTo(at.X)) ChooseLane();
        last = at;
        if (Clock.Time - moveTime <= MaxTime) return;
        (startTime, start) = (moveTime, last);
    }

    protected override void OnDisable() => touch = null;

    /// <summary>Whoever has chosen a lane already doesn't flick: the head would run one lane too far.</summary>
    private void ChooseLane()
    {
        moveTime = Clock.Time;
        startTime = moveTime - MaxTime - .001f;
    }

    private float BesideHead(float x)
    {
        float side = x - basket.Node.LocalPosition.X;
        return Math.Abs(side) > Beside ? side : 0;
    }

    private Vector2 PlaceOf(Touch touch) => touch.On(basket.Node.Parent!);
}
