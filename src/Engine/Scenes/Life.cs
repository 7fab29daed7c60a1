/*
 * Compares the state a component should have with its flags and calls the hooks that close the
 * gap. Node and Component call Refresh when activity or place changes; End leads to destruction.
 * Flags change before their hooks run, so a hook that triggers another Refresh meets the new state
 * and nothing is called twice.
 */
namespace Engine;

/// <summary>Leads components through their life. A failing hook is logged and never stops its neighbours.</summary>
internal static class Life
{
    /// <summary>Brings every component of a subtree to the state that its node's and its own flags ask for.</summary>
    public static void Refresh(Node root) => Refresh([root]);

    public static void Refresh(IReadOnlyList<Node> roots)
    {
        // Collected before any hook runs, so hooks may change the tree. OrderBy is stable: equal
        // CreationOrder keeps parents before children.
        var components = new List<Component>();
        foreach (var root in roots) Collect(root, components);
        foreach (var component in components.OrderBy(c => c.CreationOrder)) Refresh(component);
    }

    public static void Refresh(Component component)
    {
        bool isPlaced = component.Node.ActiveInScene && !component.IsGone;
        if (isPlaced && !component.IsCreated)
        {
            component.IsCreated = true;
            Call(component, component.Create, "be created");
        }
        // Asked afresh because OnCreate may have hidden the node, disabled the component or
        // destroyed it.
        bool shouldLive = isPlaced && component.Enabled && component.Node.ActiveInScene && !component.IsGone;
        if (shouldLive && !component.IsLive) Enable(component);
        else if (!shouldLive && component.IsLive) Disable(component);
        // Disabling only the component leaves its routines running; they stop when its node is
        // inactive or it is gone.
        if (!isPlaced) component.StopRoutines();
    }

    public static void End(Component component)
    {
        if (component.IsGone) return;
        // Set first, so a Refresh from the hooks below can't enable it again.
        component.IsGone = true;
        if (component.IsLive) Disable(component);
        component.StopRoutines();
        // A component whose node was never active gets no OnDestroy, as it had no OnCreate.
        if (component.IsCreated) Call(component, component.End, "be destroyed");
    }

    private static void Enable(Component component)
    {
        component.IsLive = true;
        component.Stage.Frames.Enter(component);
        Call(component, component.Enable, "be enabled");
    }

    private static void Disable(Component component)
    {
        component.IsLive = false;
        component.Stage.Frames.Leave(component);
        Call(component, component.Disable, "be disabled");
    }

    private static void Call(Component component, Action hook, string what)
    {
        try { hook(); }
        catch (Exception e) { Log.Exception(e, $"{component} failed to {what}; the rest goes on without it."); }
    }

    private static void Collect(Node node, List<Component> into)
    {
        into.AddRange(node.Components);
        foreach (var child in node.Children) Collect(child, into);
    }
}
