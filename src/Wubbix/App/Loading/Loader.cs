namespace Wubbix.App;

/// <summary>Covers the screen while the game starts. The pet sleeps behind its name, and wakes when all is ready.</summary>
public sealed class Loader : Component, IUpdated
{
    public enum State
    {
        OFF = 0,
        LOADING = 1,
        WAIT_APP_MANAGER = 2,
        FADE_OUT = 3,
        DONE = 4,
    }

    private const float FadeDuration = 0.8f;

    /// <summary>Name and text are flat after this part of the fade.</summary>
    private const float FoldShare = 0.2f;

    /// <summary>Seconds that a half-open eye is seen.</summary>
    private const float EyeStep = 0.07f;

    private const string Jelly = "loader/jelly", Logo = "loader/logo";
    private const string Asleep = "loader/face-asleep", Stirring = "loader/face-stirring", Peeking = "loader/face-peeking";
    private const string Waking = "loader/face-waking", Awake = "loader/face-awake";

    /// <summary>Wide windows have room for a larger name: zoom by the screen's width over its height.</summary>
    private static readonly Curve ScalerCurve = Curve.Linear((0.5f, 1), (1.3f, 1.4f));

    private static readonly Clip Breathing = new Clip().Scale(0, 1).Scale(1.3f, 1.03f).Scale(2.8f, 1).Loop();

    private readonly Group canvasGroup = new();
    private readonly Image face = new(Asleep) { Style = PictureStyle.Plain };
    private readonly Node logoHolder = new("LogoHolder", Rect.OnBoard(301.5f, 542.5f, 588, 214))
    {
        new Image(Logo) { Style = PictureStyle.Plain },
    };
    private readonly Node textPanel = new("TextPanel", Rect.Bottom(290, 60).Shift(0, 220).PivotAt(0.5f, 0.5f))
    {
        new Paper(PaperStyle.Pill),
        new Label("Just a moment...", new TextStyle(19) { Weight = 140 }),
    };

    private float timer;

    public string SceneToLoad { get; init; } = "";
    public bool WaitForAppManager { get; init; } = true;
    public State Current { get; private set; }

    /// <summary>Has the pictures of the first frame read on worker threads.</summary>
    public static void Prepare(Stage stage) => stage.Pictures.Read(Jelly, Asleep, Logo);

    public static void Build(Scene scene) => Build(scene, new Loader { SceneToLoad = FlowManager.SCENE_MAIN });

    public static void Build(Scene scene, Loader loader)
    {
        var canvas = Canvas.BuildApart("LoaderCanvas", depth: 100);
        canvas.Add(loader.canvasGroup);
        canvas.Add(new TouchArea());
        canvas.Add(new Node("Jelly", Rect.Fill()) { new Image(Jelly) { Style = PictureStyle.Plain, Covers = true } });
        canvas.Add(new Node("Face", Rect.OnBoard(328, 585.5f, 306, 289)) { loader.face });
        canvas.Add(loader.logoHolder);
        canvas.Add(loader.textPanel);
        canvas.Add(loader);
        scene.Add(canvas.Parent!);
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (Current == State.WAIT_APP_MANAGER && (AppManager.Ready || !WaitForAppManager)) Uncover();
        else if (Current == State.FADE_OUT) Fade();
    }

    protected override void OnCreate()
    {
        Get<Canvas>()!.Zoom = ScalerCurve.At(Stage.Screen.Size.X / Stage.Screen.Size.Y);
        face.Node.Play(Breathing);
        face.Prepare(Stirring, Peeking, Waking, Awake);
        Go(State.LOADING);
        if (SceneToLoad.Length == 0)
        {
            Log.Error("Missing sceneToLoad");
            return;
        }
        Stage.Scenes.Loaded += OnSceneLoaded;
        Stage.Scenes.Load(SceneToLoad);
    }

    protected override void OnDestroy() => Stage.Scenes.Loaded -= OnSceneLoaded;

    private void OnSceneLoaded(string name)
    {
        Log.Message("sceneLoaded: " + name);
        if (name != SceneToLoad) return;
        Go(State.WAIT_APP_MANAGER);
        Run(OpenEyes(Stirring, Peeking));
    }

    /// <summary>The first picture of the game takes longer than others, so it is drawn behind the cover; the fade begins after it.</summary>
    private void Uncover()
    {
        var view = Get<Canvas>()!.View!;
        if (!view.WarmsOthers)
        {
            view.WarmsOthers = true;
            // Nobody sees now how long it takes.
            AppManager.Cleanup();
        }
        else if (!view.AreOthersCold) FadeOut();
    }

    private void FadeOut()
    {
        Log.Message("Ready");
        Get<Canvas>()!.View!.HidesOthers = false;
        Go(State.FADE_OUT);
        Run(OpenEyes(Waking, Awake));
    }

    private void Fade()
    {
        canvasGroup.Opacity = Easings.Apply(1, 0, timer, FadeDuration, EaseFunc.SineEaseIn, 1);
        float height = Easings.Apply(1, 0, timer, FadeDuration * FoldShare, EaseFunc.SineEaseIn, 1);
        logoHolder.LocalScale = textPanel.LocalScale = new(1, height, 1);
        if (timer < FadeDuration) return;
        Go(State.DONE);
        Node.Parent!.Destroy();
    }

    private void Go(State next) => (Current, timer) = (next, 0);

    private IEnumerator<Wait> OpenEyes(string halfway, string open)
    {
        face.Name = halfway;
        yield return Wait.Seconds(EyeStep);
        face.Name = open;
    }
}
