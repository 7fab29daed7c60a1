/*
 * Turns a list of nodes or two screen points into world points and moves the hand along them.
 * BeginPath enters PATH_IN by way of the delay; Update then calls WalkPath each frame of PATH, and
 * RepeatPath once the pause in PATH_OUT is over.
 */
using System.Numerics;

namespace Wubbix.App;

/// <summary>The hand walks from point to point, over and over.</summary>
public sealed partial class FingerPanel
{
    /// <summary>
    /// A leg of length 2 takes 1 s; below 1 it still takes .5 s, and above 2.6 no more than 1.3 s.
    /// </summary>
    private const float ShortestLeg = 0.5f, LongestLeg = 1.3f, SecondsPerUnit = 0.5f;

    private readonly List<Vector3> pathPoints = [];
    /// <summary>
    /// Null for a path made by Zip, which has no nodes to check or measure again.
    /// </summary>
    private Node[]? cachedPath;
    private int pathIndex;

    /// <param name="pause">Seconds at the end before the walk begins again.</param>
    public void ShowPath(IReadOnlyList<Node> objects, float delay, float pause = 1)
    {
        // Asking again for the path that is already shown changes nothing, so repeated requests
        // don't restart the walk.
        if (ModalPanel.IsAnyActive() || (InPath() && cachedPath is not null && cachedPath.SequenceEqual(objects))) return;
        cachedPath = [.. objects];
        pathPoints.Clear();
        foreach (var target in objects) pathPoints.Add(ConvertPos(target));
        BeginPath(delay, pause);
    }

    /// <summary>Walks between two points of the screen.</summary>
    public void Zip(Vector2 from, Vector2 to, float delay, float pause = 1)
    {
        cachedPath = null;
        pathPoints.Clear();
        pathPoints.Add(canvas.FromScreen(from));
        pathPoints.Add(canvas.FromScreen(to));
        BeginPath(delay, pause);
    }

    private void BeginPath(float delay, float pause)
    {
        pauseDuration = pause;
        // PATH_IN reads the first point, so an empty path must not get there.
        if (pathPoints.Count > 0) Begin(State.PATH_IN, delay);
        else Hide();
    }

    private void WalkPath()
    {
        // A path of one point has no leg and goes straight to its end.
        if (pathIndex + 1 >= pathPoints.Count)
        {
            SetState(State.PATH_OUT);
            return;
        }
        var (from, to) = (pathPoints[pathIndex], pathPoints[pathIndex + 1]);
        float distance = new Vector2(to.X - from.X, to.Y - from.Y).Length();
        float duration = Math.Clamp(distance * SecondsPerUnit, ShortestLeg, LongestLeg);
        hand.Target.Position = Easings.Apply(from, to, timer, duration, EaseFunc.SineEaseInOut);
        if (timer < duration) return;
        hand.Target.Position = to;
        pathIndex++;
        // With three points, the first leg ends in PATH_STOP and the second in PATH_OUT.
        SetState(pathIndex + 1 < pathPoints.Count ? State.PATH_STOP : State.PATH_OUT);
    }

    private void RepeatPath()
    {
        if (cachedPath is not { } objects)
        {
            Begin(State.PATH_IN, 0);
            return;
        }
        // Without this, ShowPath would take the path for one still running and return. It also
        // raises OnHide on each round.
        Hide();
        // Something on the way may be gone by now.
        if (Array.TrueForAll(objects, static target => target.ActiveInScene)) ShowPath(objects, 0, pauseDuration);
    }
}
