using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The running engine. A host steps it frame by frame and has it drawn; scenes, time, touch and services hang on it.</summary>
public sealed class Stage : IDisposable
{
    private static Stage? current;

    private readonly ConcurrentDictionary<Type, object> ones = [];
    private readonly ConcurrentDictionary<Type, Lock> making = [];
    private readonly List<Task> coming = [];
    private readonly List<Node> endingNodes = [];
    private readonly List<Component> endingComponents = [];
    private readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    private string? dataFolder, temporaryFolder;

    public Stage(Screen screen)
    {
        Screen = screen;
        current = this;
        Prints = new PrintStock(Clock, screen);
        Scenes = new SceneList();
        Renderer = new Renderer(this);
        Touches = new Touches(this);
        Fingers.IsOverInterface = Touches.IsOverInterface;
        SynchronizationContext.SetSynchronizationContext(MainThread);
    }

    public static Stage Current => current ?? throw new InvalidOperationException("The engine isn't running.");
    public static bool IsRunning => current is not null;

    public Screen Screen { get; }
    public Clock Clock { get; } = new();
    public Random Random { get; set; } = new();
    public SceneList Scenes { get; }
    public Fingers Fingers { get; } = new();
    public Touches Touches { get; }
    public Keys Keys { get; } = new();
    public Sounds Sounds { get; init; } = Sounds.Unheard(SoundLibrary.Empty);
    public MainThread MainThread { get; } = new();
    public Preferences Preferences { get; init; } = new();

    /// <summary>Where the player's files lie; without a chosen place, a folder that is temporary.</summary>
    [AllowNull]
    public string DataFolder { get => dataFolder ??= MakeTemporaryFolder(); init => dataFolder = value; }

    public Platform Platform { get; init; } = new();
    public AssetFolder Assets { get; set; } = AssetFolder.Beside(AppContext.BaseDirectory);

    public List<Camera> Cameras { get; } = [];
    public Renderer Renderer { get; }
    public Pictures Pictures => One<Pictures>();
    public Lettering Lettering => One<Lettering>();

    internal PrintStock Prints { get; }
    internal FrameLists Frames { get; } = new();
    internal List<Routine> Routines { get; } = [];
    internal TweenList Tweens { get; } = new();

    /// <summary>
    /// The one instance of a class in this run, made when first asked for. Whatever the game keeps for as long as it
    /// runs hangs here instead of in static fields, so that a second start begins afresh. Any thread may ask.
    /// </summary>
    public T One<T>() where T : class, new() => (T)(ones.TryGetValue(typeof(T), out var one) ? one : Make<T>());

    /// <summary>
    /// Begins to make what <see cref="One{T}"/> will soon be asked for on a worker thread, because it takes too long for a frame.
    /// </summary>
    public void Prepare<T>() where T : class, new() => coming.Add(Task.Run(One<T>));

    public void Step(float seconds)
    {
        MainThread.Drain();
        Clock.Advance(seconds);
        Sounds.Step(seconds);
        Fingers.BeginFrame(seconds);
        Keys.BeginFrame();
        Scenes.LoadWanted();
        Frames.HasHeldScenes = Scenes.HasHeld;
        Scenes.StepPhysics(Clock.Delta);
        Frames.Start();
        Touches.Update();
        Frames.Update();
        StepRoutines();
        Tweens.Step(Clock.Delta);
        Frames.Animate();
        Frames.LateUpdate();
        EndDestroyed();
        Fingers.EndFrame();
        Preferences.FlushNowAndThen(Clock.RealTime);
        Prints.TidyNowAndThen();
    }

    /// <summary>The game goes to the background, or comes back.</summary>
    public void Pause(bool isPaused)
    {
        Sounds.IsPaused = isPaused;
        Frames.Pause(isPaused);
        if (isPaused) Preferences.Flush();
    }

    /// <summary>The game asks to be closed; the host does it after this frame.</summary>
    public void Quit() => IsQuitting = true;

    public bool IsQuitting { get; private set; }

    internal void Destroy(Node node) => endingNodes.Add(node);
    internal void Destroy(Component component) => endingComponents.Add(component);

    public void Dispose()
    {
        // What ends here belongs to this stage, even if another has begun meanwhile.
        var running = current;
        current = this;
        // What nobody has asked for yet still reads this stage's files. Whether it fails matters to nobody any more.
        Task.WhenAll(coming).ContinueWith(static _ => { }, TaskScheduler.Default).Wait();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) Destroy(root);
        EndDestroyed();
        foreach (var one in ones.Values.OfType<IDisposable>()) End(one);
        End(Renderer);
        Sounds.Dispose();
        Preferences.Dispose();
        if (temporaryFolder is not null) Directory.Delete(temporaryFolder, recursive: true);
        if (SynchronizationContext.Current == MainThread) SynchronizationContext.SetSynchronizationContext(outerContext);
        current = running == this ? null : running;
    }

    /// <summary>Whoever asks for one that is just being made waits for it, but never for any other.</summary>
    private object Make<T>() where T : class, new()
    {
        lock (making.GetOrAdd(typeof(T), static _ => new()))
            return ones.GetOrAdd(typeof(T), static _ => new T());
    }

    private void StepRoutines()
    {
        for (int i = 0, count = Routines.Count; i < count; i++) Routines[i].Update();
        Routines.RemoveAll(static r => !r.IsRunning);
    }

    private void EndDestroyed()
    {
        // Hooks may destroy more; that belongs to this frame too.
        for (int i = 0; i < endingComponents.Count; i++) End(endingComponents[i]);
        endingComponents.Clear();
        for (int i = 0; i < endingNodes.Count; i++) End(endingNodes[i]);
        endingNodes.Clear();
    }

    /// <summary>Whatever fails at the end, the player's progress still has to be saved after it.</summary>
    private static void End(IDisposable one)
    {
        try
        {
            one.Dispose();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{one.GetType().Name} can't end properly.");
        }
    }

    private static void End(Component component)
    {
        if (component.IsGone) return;
        Life.End(component);
        component.Node.Drop(component);
    }

    private static void End(Node node)
    {
        if (node.IsGone) return;
        EndBelow(node);
        node.Detach();
    }

    private static void EndBelow(Node node)
    {
        foreach (var component in node.Components.ToArray()) Life.End(component);
        foreach (var child in node.Children.ToArray()) EndBelow(child);
        node.IsGone = true;
    }

    /// <summary>One inside another, so that what is kept beside the player's files goes with them.</summary>
    private string MakeTemporaryFolder()
    {
        temporaryFolder = Directory.CreateTempSubdirectory().FullName;
        return Directory.CreateDirectory(Path.Combine(temporaryFolder, "data")).FullName;
    }
}
