using System.Numerics;
using System.Text.Json;
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Services;

namespace Screens;

/// <summary>
/// An empty stage with a camera and a canvas, for one exhibit. Points are those of the 600 x 1300 drawing boards,
/// y counted down from the top.
/// </summary>
sealed class Stand : IDisposable
{
    private readonly QuietHost host;
    private readonly Camera camera = new() { IsMain = true, Background = new SKColor(0xFF8FD9C8) };
    private readonly List<(float At, Action Act)> later = [];
    private float time;

    /// <summary>Seconds after which something won't come any more.</summary>
    private const float LongestWait = 60;

    public Stand(int width, int height)
    {
        Log.Written += Listen;
        host = new QuietHost(width, height);
        Stage.Random = new Random(1);
        Stage.Clock.Calendar = new GameCalendar(new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero), Stage.Clock);
        // The questions of the first start have been answered, by somebody who is grown up whatever the settings say.
        GameUtils.SetPrefsDate("GateApproved", Stage.Clock.UtcNow);
        Stage.Preferences.SetInt("BirthYear", 1);
        Stage.Scenes.Register("Stand", scene =>
        {
            Scene = scene;
            scene.Add(new Node("Camera", 0, 0, -10) { camera });
            scene.Add(Canvas = Engine.Canvas.Build("Canvas", camera));
        });
        Stage.Scenes.Load("Stand");
        host.Step();
    }

    public Stage Stage => host.Stage;
    public Scene Scene { get; private set; } = null!;

    /// <summary>Where interface pieces go.</summary>
    public Node Canvas { get; private set; } = null!;

    /// <summary>The exhibit shows how the game takes a fault, which it also logs.</summary>
    public bool ShowsFault { private get; set; }

    /// <summary>The game logs what fails and goes on; here it counts.</summary>
    public bool HasFailed { get; private set; }

    public SKColor Background { set => camera.Background = value; }

    /// <summary>Half the height of the world that is seen.</summary>
    public float ViewSize { set => camera.Size = value; }

    /// <summary>Remote values, before the game is opened.</summary>
    public void Configure(params (string Key, int Value)[] values) =>
        File.WriteAllText(Path.Combine(Stage.DataFolder, "remote-config.json"), JsonSerializer.Serialize(values.ToDictionary()));

    /// <summary>Opens the game itself and waits until the player can begin.</summary>
    public void OpenGame()
    {
        Game.Open(Stage);
        WaitUntil(() => AppManager.Ready && Stage.Scenes.Get<Loader>() is null);
    }

    /// <summary>Adds what all rooms share, and no room.</summary>
    public void AddCommonScreens()
    {
        Stage.Scenes.Register(FlowManager.SCENE_INTRO, static _ => { });
        CommonUIManager.Build(Scene);
        Scene.Add(new Node("Application") { new AppManager() });
    }

    /// <summary>Adds those who show films.</summary>
    public void AddAds()
    {
        Canvas.Add(CrossPromoBanner.Build());
        AdManager.Init(isMature: true);
    }

    /// <summary>Does something some seconds from now, to be seen in a strip of pictures.</summary>
    public void Later(float seconds, Action act) => later.Add((time + seconds, act));

    /// <summary>Lets time pass before the first picture.</summary>
    public void Wait(float seconds)
    {
        float end = time + seconds - host.TimeStep / 2;
        while (time < end) Step();
    }

    public void WaitUntil(Func<bool> isDone)
    {
        float begun = time;
        while (!isDone())
        {
            if (time - begun > LongestWait) throw new TimeoutException("What this waits for never comes.");
            Step();
        }
    }

    public void Step()
    {
        // Some rules count frames, so they last as long as in the game.
        host.TimeStep = 1f / Stage.Clock.TargetFrameRate;
        time += host.TimeStep;
        for (int i = 0; i < later.Count; i++)
        {
            if (later[i].At > time) continue;
            var act = later[i].Act;
            later.RemoveAt(i--);
            act();
        }
        host.Step();
        while (!AreWorkersIdle()) Thread.Sleep(1);
        // The whole game brings a camera of its own.
        if (Camera.Main != camera) camera.Enabled = false;
    }

    public void Press(float x, float y, int finger = 0) => Stage.Fingers.Press(finger, OnScreen(x, y));
    public void Move(float x, float y, int finger = 0) => Stage.Fingers.Move(finger, OnScreen(x, y));
    public void Lift(float x, float y, int finger = 0) => Stage.Fingers.Lift(finger, OnScreen(x, y));

    public void Tap(float x, float y)
    {
        Press(x, y);
        Lift(x, y);
    }

    /// <summary>Taps a node of the game that is open.</summary>
    public void Tap(Node node)
    {
        var at = Camera.Main!.ToScreen(node.Position);
        Stage.Fingers.Press(0, at);
        Stage.Fingers.Lift(0, at);
    }

    /// <summary>Draws a finger from one point to another within some seconds, from now on, and lifts it there unless told to hold.</summary>
    public void Drag(float fromX, float fromY, float toX, float toY, float seconds = .2f, bool holds = false)
    {
        Press(fromX, fromY);
        for (float t = host.TimeStep; t < seconds; t += host.TimeStep)
        {
            var at = Vector2.Lerp(new(fromX, fromY), new(toX, toY), t / seconds);
            Later(t, () => Move(at.X, at.Y));
        }
        Later(seconds, () => Move(toX, toY));
        if (!holds) Later(seconds, () => Lift(toX, toY));
    }

    public SKImage TakePicture() => host.TakePicture();

    /// <summary>Nothing goes on before they are: so their answers come in the same frame every time, however busy the machine is.</summary>
    private static bool AreWorkersIdle()
    {
        ThreadPool.GetMaxThreads(out int all, out _);
        ThreadPool.GetAvailableThreads(out int idle, out _);
        return idle == all && ThreadPool.PendingWorkItemCount == 0;
    }

    private Vector2 OnScreen(float x, float y) => camera.ToScreen(Canvas.ToWorld(new(x - 300, 650 - y, 0)));

    public void Dispose()
    {
        host.Dispose();
        Log.Written -= Listen;
    }

    private void Listen(LogEntry entry) => HasFailed |= entry.Level == LogLevel.Error && !ShowsFault;
}
