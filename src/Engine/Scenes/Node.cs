using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>
/// A named place in a scene with components and children. Children are drawn in their order, over their parent.
/// x goes right, y up, z away from the viewer.
/// </summary>
public sealed class Node : IEnumerable
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world;
    private bool isWorldKnown;
    private bool active = true;
    private Layer? layer;
    private int order;
    private bool hasOrders;
    private List<Node>? drawn;
    private Scene? scene;

    /// <summary>What clips move, and where it rests without them.</summary>
    internal List<RestingValue>? Resting;

    public Node(string name, Rect? rect = null)
    {
        Name = name;
        Rect = rect;
        if (rect is not null) rect.Node = this;
    }

    public Node(string name, float x, float y, float z = 0) : this(name) => localPosition = new(x, y, z);

    public string Name { get; set; }

    /// <summary>A word by which code recognises a kind of node.</summary>
    public string? Tag { get; set; }

    /// <summary>The place on a canvas; none for nodes of the world.</summary>
    public Rect? Rect { get; }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public Scene? Scene => Parent is null ? scene : Parent.Scene;

    /// <summary>True once the node has been destroyed; whoever still holds it must let go.</summary>
    public bool IsGone { get; internal set; }

    /// <summary>Lifts a node over (or under) its brothers; equals keep their order.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (Parent is not null) Parent.hasOrders = true;
        }
    }

    /// <summary>What cameras choose by; a node without one has its parent's.</summary>
    public Layer Layer { get => layer ?? Parent?.Layer ?? Layer.Default; set => layer = value; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            if (Parent is null ? scene is not null : Parent.ActiveInScene) Life.Refresh(this);
        }
    }

    /// <summary>For trees of which a part is shown later.</summary>
    public Node Hidden()
    {
        Active = false;
        return this;
    }

    public bool ActiveInScene => active && !IsGone && (Parent is null ? scene is { IsReady: true } : Parent.ActiveInScene);

    // ---- place

    public Vector3 LocalPosition
    {
        get => Rect is null ? localPosition : new(Rect.Place, localPosition.Z);
        set
        {
            if (LocalPosition == value) return;
            localPosition = value;
            if (Rect is not null) Rect.Place = new(value.X, value.Y);
            Moved();
        }
    }

    public Quaternion LocalRotation { get => localRotation; set => Set(ref localRotation, value); }
    public Vector3 LocalScale { get => localScale; set => Set(ref localScale, value); }

    /// <summary>Turn in the picture plane, in degrees, against the clock.</summary>
    public float Angle
    {
        get => 2 * MathF.Atan2(localRotation.Z, localRotation.W) * 180 / MathF.PI;
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * MathF.PI / 180);
    }

    /// <summary>The same scale in x and y.</summary>
    public float Scale { get => localScale.X; set => LocalScale = new(value, value, 1); }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.FromWorld(value);
    }

    /// <summary>From this node's space to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (isWorldKnown) return world;
            world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * Matrix4x4.CreateTranslation(LocalPosition);
            if (Parent is not null) world *= Parent.World;
            isWorldKnown = true;
            return world;
        }
    }

    /// <summary>Size of this node's units in the world, turns left out.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var m = World;
            return new(new Vector3(m.M11, m.M12, m.M13).Length(), new Vector3(m.M21, m.M22, m.M23).Length(), new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);
    public Vector3 FromWorld(Vector3 point) => Matrix4x4.Invert(World, out var back) ? Vector3.Transform(point, back) : Vector3.Zero;

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        Moved();
    }

    internal Layer? OwnLayer => layer;

    /// <summary>The pixel where the pivot was drawn last, and how many pixels a unit had.</summary>
    internal (Vector3 Place, bool KeptSize)? DrawnAt;

    /// <summary>Children from the back to the front.</summary>
    internal List<Node> InDrawingOrder => hasOrders ? Sorted(children, drawn ??= []) : children;

    internal static List<Node> Sorted(List<Node> nodes, List<Node> into)
    {
        into.Clear();
        foreach (var node in nodes)
        {
            int at = into.Count;
            while (at > 0 && into[at - 1].order > node.order) at--;
            into.Insert(at, node);
        }
        return into;
    }

    internal void Moved()
    {
        // Below a node whose place is unknown all places are unknown already.
        if (!isWorldKnown) return;
        isWorldKnown = false;
        foreach (var child in children) child.Moved();
    }

    // ---- tree

    public void Add(Node child) => Insert(children.Count, child);

    public void Insert(int at, Node child)
    {
        if (child.Parent is not null || child.scene is not null) throw new InvalidOperationException($"{child.Name} has a place already; use MoveTo.");
        children.Insert(at, child);
        child.Parent = this;
        hasOrders |= child.order != 0;
        child.Forget();
        if (child.ActiveInScene) Life.Refresh(child);
    }

    public void Add(Component component)
    {
        component.SitOn(this);
        components.Add(component);
        if (ActiveInScene) Life.Refresh(component);
    }

    internal void Drop(Component component) => components.Remove(component);

    public T With<T>(T component) where T : Component
    {
        Add(component);
        return component;
    }

    /// <summary>Hands the node to another parent, by default without moving it in the world.</summary>
    public void MoveTo(Node parent, bool keepWorldPlace = true)
    {
        var place = World;
        bool wasActive = ActiveInScene;
        Detach();
        parent.children.Add(this);
        Parent = parent;
        parent.hasOrders |= order != 0;
        Forget();
        if (keepWorldPlace && Matrix4x4.Invert(parent.World, out var inward) && Matrix4x4.Decompose(place * inward, out var scale, out var rotation, out var position))
        {
            LocalScale = scale;
            LocalRotation = rotation;
            LocalPosition = position;
        }
        if (wasActive != ActiveInScene) Life.Refresh(this);
    }

    /// <summary>Position among its brothers = drawing order, 0 at the back.</summary>
    public int Index
    {
        get => Brothers.IndexOf(this);
        set
        {
            var brothers = Brothers;
            brothers.Remove(this);
            brothers.Insert(Math.Clamp(value, 0, brothers.Count), this);
        }
    }

    public void BringToFront() => Index = int.MaxValue;
    public void SendToBack() => Index = 0;

    /// <summary>Takes effect at the end of the frame; until then the node is still found.</summary>
    public void Destroy() => Stage.Current.Destroy(this);

    /// <summary>Destroys all children like <see cref="Destroy"/>, but they are no longer found from now on.</summary>
    public void DestroyChildren()
    {
        foreach (var child in children.ToArray())
        {
            child.Destroy();
            child.Detach();
        }
    }

    internal void PutIn(Scene? place)
    {
        scene = place;
        Forget();
    }

    internal void Detach()
    {
        if (Parent is not null) Parent.children.Remove(this);
        else scene?.Remove(this);
        Parent = null;
        scene = null;
    }

    private List<Node> Brothers => Parent?.children ?? scene?.RootList ?? throw new InvalidOperationException($"{Name} has no place yet.");

    private void Forget()
    {
        isWorldKnown = false;
        foreach (var child in children) child.Forget();
    }

    // ---- search

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one of this node and all below, parents before children, inactive ones included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>() is { } found) return found;
        return null;
    }

    public List<T> GetAllBelow<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>This node and all below, parents before children, inactive ones included.</summary>
    public IEnumerable<Node> SelfAndBelow
    {
        get
        {
            yield return this;
            foreach (var child in children)
                foreach (var node in child.SelfAndBelow) yield return node;
        }
    }

    /// <summary>The first node of that exact name, this one included: depth first, parents before children, inactive ones included.</summary>
    public Node? Find(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
            if (child.Find(name) is { } found) return found;
        return null;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children) child.Collect(found);
    }

    public override string ToString() => Name;

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();
}
