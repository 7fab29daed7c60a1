/*
 * Lies over the scene with a full-size picture until it has faded out. Build joins the overlay,
 * the Group that carries the opacity and the loading panel under one node. Show makes that node
 * active and opaque, FadeOut only sets the flag and the timer, and Update then lowers the opacity
 * frame by frame and switches the node off.
 */
namespace Wubbix.App;

/// <summary>Covers the running game for a moment, and fades away.</summary>
public sealed class SplashOverlay : MustInit.Item, IUpdated
{
    private const float Duration = 0.6f;

    /// <summary>From what is left of the fade to the opacity.</summary>
    private static readonly Curve Easing = Curve.Smooth((0, 0), (0.5f, 0.75f), (1, 1));

    private readonly Group canvasGroup = new();
    private readonly Node loadPanel = new("LoadPanel", Rect.Bottom(290, 60).Shift(0, 190))
    {
        new Paper(PaperStyle.Pill), new Label("Just a moment...", new TextStyle(19) { Weight = 140 }),
    };

    private bool isFading;
    private float timer;

    /// <summary>None before the main scene is there.</summary>
    public static SplashOverlay? Instance => Stage.Current.Scenes.Get<SplashOverlay>();

    public static Node Build()
    {
        var splash = new SplashOverlay();
        return new("SplashOverlay", Rect.Fill())
        {
            splash, splash.canvasGroup, new TouchArea(),
            new Node("Jelly", Rect.Fill()) { new Image("loader/jelly") { Style = PictureStyle.Plain, Covers = true } },
            splash.loadPanel,
        };
    }

    public override void Init() => LoadPanelSetActive(false);

    public void Show()
    {
        Node.Active = true;
        // Ends a fade under way; otherwise the next Update would overwrite the full opacity.
        isFading = false;
        canvasGroup.Opacity = 1;
    }

    public void FadeOut() => (isFading, timer) = (true, 0);

    public void LoadPanelSetActive(bool isActive) => loadPanel.Active = isActive;

    public void Update()
    {
        if (!isFading) return;
        timer += Clock.Delta;
        // Halfway, at 0.3 seconds, 0.5 is left and the opacity is still 0.75. The clamp makes a
        // late last frame end at 0.
        canvasGroup.Opacity = Easing.At(1 - Math.Clamp(timer / Duration, 0, 1));
        if (timer < Duration) return;
        isFading = false;
        Node.Active = false;
    }
}
