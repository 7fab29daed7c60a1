namespace Engine;

/// <summary>The scenes that can be loaded, and those that are.</summary>
public sealed class SceneList
{
    private readonly Dictionary<string, Action<Scene>> builders = [];
    private readonly List<Scene> loaded = [];
    private readonly Queue<string> wanted = new();
    private readonly Queue<Scene> built = new();
    private readonly Dictionary<Type, Component> known = [];

    /// <summary>Raised with the scene's name when all of it has been created.</summary>
    public event Action<string>? Loaded;

    public IReadOnlyList<Scene> All => loaded;

    /// <summary>Nodes that outlive every scene.</summary>
    public Scene Lasting { get; }

    public SceneList()
    {
        Lasting = new Scene("Lasting");
        Lasting.Open();
        loaded.Add(Lasting);
    }

    public void Register(string name, Action<Scene> build) => builders[name] = build;

    public bool IsRegistered(string name) => builders.ContainsKey(name);
    public bool IsLoaded(string name) => Get(name) is not null;
    public Scene? Get(string name) => loaded.Find(s => s.Name == name);

    /// <summary>Adds a scene to those that are loaded. It is built in the next frame and comes to life in the one after; the very first one does both at once.</summary>
    public void Load(string name)
    {
        if (!builders.ContainsKey(name)) throw new ArgumentException($"There is no scene {name}.");
        wanted.Enqueue(name);
    }

    public void Unload(string name)
    {
        if (Get(name) is not { } scene) return;
        foreach (var root in scene.Roots) root.Destroy();
        loaded.Remove(scene);
        foreach (var (kind, component) in known)
            if (component.IsGone || component.Node.Scene == scene) known.Remove(kind);
    }

    /// <summary>The first active node of that name in any scene.</summary>
    public Node? Find(string name)
    {
        foreach (var scene in loaded)
            foreach (var root in scene.Roots)
                if (FindActive(root, name) is { } found) return found;
        return null;
    }

    /// <summary>The first component of that kind in any scene, inactive ones included.</summary>
    public T? Get<T>() where T : class
    {
        // Whoever there is one of gets asked for again and again.
        if (known.TryGetValue(typeof(T), out var last) && !last.IsGone && last is T still) return still;
        foreach (var scene in loaded)
        {
            if (scene.Get<T>() is not { } found) continue;
            if (found is Component component) known[typeof(T)] = component;
            return found;
        }
        return null;
    }

    /// <summary>The one component of its kind, made with its node when no scene has it. It outlives every scene.</summary>
    public T GetOrAdd<T>(Func<Node> build) where T : Component
    {
        if (Get<T>() is { } found) return found;
        Lasting.Add(build());
        return Get<T>()!;
    }

    /// <summary>Of several of a kind, this is from now on the one that <see cref="Get{T}"/> means.</summary>
    public void Prefer<T>(T component) where T : Component => known[typeof(T)] = component;

    internal void LoadWanted()
    {
        for (int left = built.Count; left > 0; left--) Open(built.Dequeue());
        for (int left = wanted.Count; left > 0; left--) Build(wanted.Dequeue());
    }

    internal bool HasHeld => loaded.Exists(static scene => scene.IsHeld);

    internal void StepPhysics(float seconds)
    {
        // What bodies tell each other may load or unload scenes.
        for (int i = 0; i < loaded.Count; i++) loaded[i].StepPhysics(seconds);
    }

    private void Build(string name)
    {
        var scene = new Scene(name);
        try
        {
            builders[name](scene);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Scene {name} could not be built.");
            TellLoaded(name);
            return;
        }
        if (loaded is [_]) Open(scene);
        else built.Enqueue(scene);
    }

    private void Open(Scene scene)
    {
        loaded.Add(scene);
        scene.Open();
        TellLoaded(scene.Name);
    }

    private void TellLoaded(string name)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
        {
            try { listener(name); }
            catch (Exception e) { Log.Exception(e, $"Mend the listener that failed when scene {name} had loaded; the others go on."); }
        }
    }

    private static Node? FindActive(Node node, string name)
    {
        if (!node.Active) return null;
        if (node.Name == name) return node;
        foreach (var child in node.Children)
            if (FindActive(child, name) is { } found) return found;
        return null;
    }
}
