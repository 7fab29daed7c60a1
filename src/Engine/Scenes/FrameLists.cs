/*
 * Runs the frame hooks of live components, sorted into one list for each interface they implement.
 * Life calls Enter when a component goes live and Leave when it stops. A component that leaves
 * turns into a null hole, so indexes stay valid in a running pass. LateUpdate closes the holes at
 * its end and so must not run inside another pass. A hook that throws is logged and the pass goes
 * on.
 */
namespace Engine;

/// <summary>The components that take part in frames. Entries may come and go while a pass runs; nothing allocates once the lists have grown.</summary>
internal sealed class FrameLists
{
    private readonly List<Component> starting = [];
    private readonly List<Component> startingNow = [];
    private readonly List<IUpdated?> updated = [];
    private readonly List<IAnimated?> animated = [];
    private readonly List<ILateUpdated?> lateUpdated = [];
    private readonly List<IPaused?> paused = [];

    /// <summary>Looked up once a frame: most of the time nobody has to be asked where it belongs.</summary>
    public bool HasHeldScenes { get; set; }

    public void Enter(Component component)
    {
        if (!component.IsStarted) starting.Add(component);
        if (component is IUpdated u) updated.Add(u);
        if (component is IAnimated a) animated.Add(a);
        if (component is ILateUpdated l) lateUpdated.Add(l);
        if (component is IPaused p) paused.Add(p);
    }

    public void Leave(Component component)
    {
        // Holes keep the running pass in step; Tidy closes them.
        if (component is IUpdated u) Clear(updated, u);
        if (component is IAnimated a) Clear(animated, a);
        if (component is ILateUpdated l) Clear(lateUpdated, l);
        if (component is IPaused p) Clear(paused, p);
    }

    public void Start()
    {
        // Start hooks may enable more components, which Enter adds to starting. Working from a
        // second list keeps this loop valid; the newcomers wait for the next call.
        startingNow.AddRange(starting);
        starting.Clear();
        foreach (var component in startingNow)
        {
            // A component switched off and on before its start is listed twice, and IsStarted
            // skips the second entry. One that is off now is skipped too; Enter lists it again
            // when it returns.
            if (!component.IsLive || component.IsStarted) continue;
            // Set before the hook, so a start that throws is not tried again.
            component.IsStarted = true;
            try { component.Start(); }
            catch (Exception e) { Log.Exception(e, $"{component} failed to start."); }
        }
        startingNow.Clear();
    }

    public void Update()
    {
        // The count is taken once: components that enter during the pass are appended behind it
        // and get their first turn in the next one.
        for (int i = 0, count = updated.Count; i < count; i++)
        {
            if (updated[i] is not { } next || IsHeld(next)) continue;
            try { next.Update(); }
            catch (Exception e) { Log.Exception(e, $"{next} failed in this frame."); }
        }
    }

    public void Animate()
    {
        for (int i = 0, count = animated.Count; i < count; i++)
        {
            if (animated[i] is not { } next || IsHeld(next)) continue;
            try { next.Animate(); }
            catch (Exception e) { Log.Exception(e, $"{next} failed to move in this frame."); }
        }
    }

    public void LateUpdate()
    {
        for (int i = 0, count = lateUpdated.Count; i < count; i++)
        {
            if (lateUpdated[i] is not { } next || IsHeld(next)) continue;
            try { next.LateUpdate(); }
            catch (Exception e) { Log.Exception(e, $"{next} failed late in this frame."); }
        }
        Tidy();
    }

    public void Pause(bool isPaused)
    {
        for (int i = 0, count = paused.Count; i < count; i++)
        {
            if (paused[i] is not { } next) continue;
            try { next.OnPause(isPaused); }
            catch (Exception e) { Log.Exception(e, $"{next} failed to {(isPaused ? "pause" : "resume")}."); }
        }
    }

    /// <summary>
    /// The cast holds because Enter fills the lists from components only.
    /// </summary>
    private bool IsHeld(object component) => HasHeldScenes && ((Component)component).IsHeld;

    private void Tidy()
    {
        updated.RemoveAll(static u => u is null);
        animated.RemoveAll(static a => a is null);
        lateUpdated.RemoveAll(static l => l is null);
        paused.RemoveAll(static p => p is null);
    }

    private static void Clear<T>(List<T?> list, T entry) where T : class
    {
        // With three entries, clearing index 1 leaves the third at index 2, so a running loop
        // neither skips nor repeats it. A component that comes back is appended at the end and
        // loses its old turn.
        int at = list.IndexOf(entry);
        if (at >= 0) list[at] = null;
    }
}
