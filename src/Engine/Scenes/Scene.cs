using System.Collections;

namespace Engine;

/// <summary>A loaded tree of nodes. Several are loaded at once.</summary>
public sealed class Scene(string name) : IEnumerable
{
    internal readonly List<Node> RootList = [];

    public string Name => name;
    public IReadOnlyList<Node> Roots => RootList;

    /// <summary>Where this scene's bodies fall and meet.</summary>
    public PhysicsWorld Physics => physics ??= new();

    private PhysicsWorld? physics;

    /// <summary>False while the scene is being built: its components wait for each other.</summary>
    public bool IsReady { get; private set; }

    public void Add(Node root)
    {
        RootList.Add(root);
        root.PutIn(this);
        if (root.ActiveInScene) Life.Refresh(root);
    }

    public Node? Find(string nodeName)
    {
        foreach (var root in RootList)
            if (root.Find(nodeName) is { } found) return found;
        return null;
    }

    public T? Get<T>() where T : class
    {
        foreach (var root in RootList)
            if (root.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// Nothing in the scene moves or counts time until it goes on; it is still drawn, and fits a window that changes.
    /// Other scenes, such as popups over it, aren't touched.
    /// </summary>
    public bool IsHeld => HoldCount > 0;

    /// <summary>How many want the scene to stand still.</summary>
    public int HoldCount { get; set; }

    internal void Open()
    {
        IsReady = true;
        Life.Refresh(RootList);
    }

    internal void StepPhysics(float seconds)
    {
        if (!IsHeld) physics?.Step(seconds);
    }

    internal void Remove(Node root) => RootList.Remove(root);

    IEnumerator IEnumerable.GetEnumerator() => RootList.GetEnumerator();
}
