using System.Numerics;

namespace Wubbix.Pet;

/// <summary>A finger's hold on a thing: the thing follows a little late, hangs against its way, and can be flicked somewhere.</summary>
/// <param name="thing">sits on the node that is carried</param>
/// <param name="leaning">its picture</param>
public sealed class Grip(Component thing, Node leaning)
{
    /// <summary>Share of the way to the finger that it covers in a second, were it to keep its speed.</summary>
    private const float FollowSpeed = 10;

    private const float DegreesPerUnit = 26, WidestLean = 18, LeanSpeed = 12;

    // A flick is what the finger does in its last moment. Lengths in hundredths of an inch.
    private const float FlickSeconds = .2f, ShortestFlick = 50;

    /// <summary>A flick reaches its goal when it goes anywhere near it. In degrees.</summary>
    private const float WidestAim = 120;

    private Finger? holder;
    private Vector3 start, lastStroke;

    /// <summary>Where the finger wants the thing.</summary>
    public Vector3 Goal { get; private set; }

    /// <summary>How far that has moved since the last frame.</summary>
    public Vector3 Movement { get; private set; }

    /// <summary>How far the finger went in its last moment.</summary>
    public Vector2 Flick => holder is null ? default : holder.MovementWithin(FlickSeconds) * 100 / Stage.Current.Screen.Dpi;

    public bool IsOf(Finger finger) => finger == holder;

    public void Take(Finger finger)
    {
        holder = finger;
        start = lastStroke = Goal = thing.Node.Position;
    }

    /// <summary>Once a frame, while the thing is held.</summary>
    public void Follow()
    {
        var before = Goal;
        if (Camera.Main is { } camera && holder is { } finger)
            Goal = start + camera.ToPlane(finger.Position) - camera.ToPlane(finger.StartPosition);
        Movement = Goal - before;
        var way = Goal - thing.Node.Position;
        thing.Node.Position += way * Math.Clamp(Stage.Current.Clock.Delta * FollowSpeed, 0, 1);
        Lean(way);
    }

    /// <summary>Whether the finger has gone so far since the last stroke. Slow hands rub as well as quick ones.</summary>
    public bool HasRubbed(float length)
    {
        if (Vector3.Distance(Goal, lastStroke) <= length) return false;
        lastStroke = Goal;
        return true;
    }

    /// <summary>The top is always a little late; without a way it comes to hang straight.</summary>
    public void Lean(Vector3 way = default)
    {
        float wanted = Math.Clamp(way.X * DegreesPerUnit, -WidestLean, WidestLean);
        leaning.Angle += (wanted - leaning.Angle) * Math.Clamp(Stage.Current.Clock.Delta * LeanSpeed, 0, 1);
    }

    public bool IsFlickedTo(Vector3 place)
    {
        var flick = Flick;
        if (flick.Length() < ShortestFlick) return false;
        var way = place - thing.Node.Position;
        var wanted = new Vector2(way.X, way.Y);
        float lengths = flick.Length() * wanted.Length();
        return lengths < 1e-15f || MathF.Acos(Math.Clamp(Vector2.Dot(flick, wanted) / lengths, -1, 1)) * 180 / MathF.PI < WidestAim;
    }
}
