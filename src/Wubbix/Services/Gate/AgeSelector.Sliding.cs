using System.Numerics;

namespace Wubbix.Services;

/// <summary>The years follow a finger on the cake, and a mouse wheel.</summary>
internal sealed partial class AgeSelector : IDragged, IWheeled
{
    /// <summary>Board units that a finger moves for one entry.</summary>
    private const float EntrySize = (Above + Below) / 2;

    /// <summary>Seconds for which a flick goes on, and those after which a finger that rests doesn't flick any more.</summary>
    private const float Glide = .35f, Rest = .1f;

    private const int FarthestFlick = 20;

    private bool isHeld;
    private float grip, speed, turned;
    private double movedAt;

    void IDragged.OnDragBegin(Touch touch) => (isHeld, grip, speed, movedAt) = (true, pos - Along(touch), 0, Clock.Time);

    void IDragged.OnDrag(Touch touch)
    {
        float next = grip + Along(touch), seconds = (float)(Clock.Time - movedAt);
        if (seconds > 0) speed = float.Lerp(speed, (next - pos) / seconds, .5f);
        movedAt = Clock.Time;
        SlideTo(next);
    }

    void IDragged.OnDragEnd(Touch touch)
    {
        isHeld = false;
        if (Clock.Time - movedAt < Rest) Select((int)MathF.Round(pos + Math.Clamp(speed * Glide, -FarthestFlick, FarthestFlick)));
        Refresh();
    }

    bool IWheeled.OnWheel(Vector2 notches)
    {
        turned -= notches.Y;
        int whole = (int)turned;
        turned -= whole;
        if (whole != 0) Step(whole);
        return true;
    }

    private float Along(Touch touch) => (Direction == ScrollDir.Vertical ? touch.On(Node).Y : -touch.On(Node).X) / EntrySize;

    /// <summary>The list is a circle: the hand keeps hold of the same place on it.</summary>
    private void SlideTo(float place)
    {
        float turn = MathF.Floor(place / entries.Count) * entries.Count;
        (pos, grip) = (place - turn, grip - turn);
        Select((int)MathF.Round(pos));
        Refresh();
    }
}
