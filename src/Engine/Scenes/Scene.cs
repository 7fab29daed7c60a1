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

    internal void Open()
    {
        IsReady = true;
        Life.Refresh(RootList);
    }

    internal void StepPhysics(float seconds) => physics?.Step(seconds);

    internal void Remove(Node root) => RootList.Remove(root);

    IEnumerator IEnumerable.GetEnumerator() => RootList.GetEnumerator();
}
