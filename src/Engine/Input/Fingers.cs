using System.Numerics;

namespace Engine;

/// <summary>
/// All fingers of the frame. A lifted finger stays in the list for the frame in which it is up.
/// Hosts report presses whenever they happen; the game sees them from the next frame on, a quick tap included.
/// </summary>
public sealed class Fingers
{
    private enum Kind { Press, Move, Lift }

    private readonly List<Finger> active = [];
    private readonly Queue<(Kind Kind, int Index, Vector2 At)> reports = new();

    /// <summary>Raised in the frame in which a finger goes down or up, before any update.</summary>
    public event Action<Finger>? Down, Up;

    /// <summary>This frame's fingers. Code may add fingers of its own; they retire like real ones once lifted.</summary>
    public List<Finger> Active => active;

    /// <summary>How many touch the screen.</summary>
    public int Count
    {
        get
        {
            int count = 0;
            foreach (var finger in active)
                if (finger.IsPresent) count++;
            return count;
        }
    }

    /// <summary>Asked for each new finger: does it go down on something of the interface?</summary>
    public Func<Vector2, bool>? IsOverInterface { get; set; }

    public void Press(int index, Vector2 at) => reports.Enqueue((Kind.Press, index, at));
    public void Move(int index, Vector2 at) => reports.Enqueue((Kind.Move, index, at));
    public void Lift(int index, Vector2 at) => reports.Enqueue((Kind.Lift, index, at));

    internal void BeginFrame(float seconds)
    {
        foreach (var finger in active)
        {
            finger.WasPresent = finger.IsPresent;
            finger.LastPosition = finger.Position;
            finger.Age += seconds;
        }
        while (reports.TryPeek(out var report) && Apply(report)) reports.Dequeue();
        foreach (var finger in active) finger.LeaveTrail();
        foreach (var finger in active)
        {
            if (finger.IsDown) Tell(Down, finger);
            else if (finger.IsUp) Tell(Up, finger);
        }
    }

    internal void EndFrame() => active.RemoveAll(static f => !f.IsPresent);

    /// <summary>False when the report must wait: a finger is felt where it went down, and moves or is lifted in the next frame at the earliest.</summary>
    private bool Apply((Kind Kind, int Index, Vector2 At) report)
    {
        var finger = With(report.Index);
        if (report.Kind == Kind.Press)
        {
            if (finger is { IsPresent: false }) return false;
            if (finger is null) active.Add(new(report.Index, report.At) { StartedOverInterface = IsOverInterface?.Invoke(report.At) ?? false });
            return true;
        }
        if (finger is null) return true;
        if (finger.IsDown) return false;
        finger.Position = report.At;
        if (report.Kind == Kind.Lift) finger.IsPresent = false;
        return true;
    }

    private static void Tell(Action<Finger>? listeners, Finger finger)
    {
        try { listeners?.Invoke(finger); }
        catch (Exception e) { Log.Exception(e, "Whoever waited for a finger failed."); }
    }

    private Finger? With(int index)
    {
        foreach (var finger in active)
            if (finger.Index == index) return finger;
        return null;
    }
}
