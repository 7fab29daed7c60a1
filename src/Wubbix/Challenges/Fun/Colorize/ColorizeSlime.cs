/*
 * Runs the painting game on the live slime. FunMode calls Begin, which prepares the slime, a fresh
 * brush and a fresh painting, and starts the Paint routine. That routine looks at the first finger
 * in each frame and turns its touches into dabs. OnDone and OnCancelConfirm both stop the routine;
 * the body goes back to the pet at once on leaving, or through the callback given to the done
 * panel. OnCreate has to run before Begin, as it makes the face and the swatches.
 */
using System.Numerics;
using Wubbix.Ads;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>The player paints the pet with a finger.</summary>
public sealed class ColorizeSlime : FunMode
{
    // Paint doesn't run, but the jelly gives way.
    private const float Looseness = .04f;

    // Hue, and what is added to saturation and value: a pale lilac to paint on.
    private const float GroundHue = .63f, GroundSaturation = -.52f, GroundValue = 0;

    // Below the face, from the middle of the canvas.
    private static readonly Vector2 HandPlace = new(130, -130);

    private const float LeastMovement = 1; // pixels of the screen
    private const int DabsPerSecond = 30;

    private readonly ColorizePanel panel;
    private JellyFace face = null!;
    private SlimePainting painting = null!;
    private HueBrush brush = null!;
    private Vector2 lastPlace;
    private bool isPainted;
    private double startTime;

    public ColorizeSlime() => panel = new(this);

    /// <summary>None before the main scene is there.</summary>
    public static ColorizeSlime? Instance => Stage.Current.Scenes.Get<ColorizeSlime>();

    public override Node MainPanel => panel.Node;
    protected override string ScreenName => "FunColorize";

    /// <summary>
    /// Needs the brush, which exists only from Begin on. Begin calls this, too, for the default
    /// swatch.
    /// </summary>
    public void OnChangeColor(ColorSwatch swatch)
    {
        FingerPanel.Instance?.Hide();
        (brush.Dye, brush.IsRainbow) = (swatch.Dye, swatch.IsRainbow);
        panel.Select(swatch);
    }

    public void OnDone()
    {
        // Stop clears IsActive, so a second tap neither opens the done panel nor sends the event
        // again.
        if (!IsActive) return;
        Stop();
        face.Smile();
        // GoHome is handed over, not called: the painted slime has to stay until the panel is
        // finished with it.
        FunDonePanel.Instance!.RenderAndShow(FunDonePanel.FunGame.colorize, GoHome);
        AppManager.AnalyticsEvent("ColorizeDone", new() { ["duration"] = (float)(Clock.Time - startTime) }, sendCountEvent: true);
    }

    /// <summary>The player is asked only where a picture would be lost.</summary>
    public void OnCancel()
    {
        FingerPanel.Instance?.Hide();
        if (isPainted) panel.CancelPanel.Active = true;
        else OnCancelConfirm();
    }

    public void OnCancelConfirm() => Leave();

    protected override void OnCreate()
    {
        face = new(Slimer);
        panel.Fill(FunColors.Read(), OnChangeColor);
    }

    protected override void Begin()
    {
        AppTimer.Instance.Start(TimerSection.paintTime);
        Slimer.ChangeSlime("__colorize");
        Slimer.ChangeSlimeColor(Slimer.ConvertSlimeTextureHSVToColor(GroundHue, GroundSaturation, GroundValue));
        // Brush and painting take their hues and texture from the slime when they are made, so
        // they must follow the change of slime and colour above.
        brush = new(Slimer);
        painting = new(Slimer, Slimer.Material!.MainTexture!);
        face.Node.Active = true;
        face.Mood = "eager";
        face.MatchJelly();
        isPainted = false;
        startTime = Clock.Time;
        AdManager.ShowIfAvailable(AdFlow.BannerFun);
        panel.Open();
        OnChangeColor(panel.DefaultSwatch);
        // After OnChangeColor, which hides the finger panel and would take this hint away.
        FingerPanel.Instance?.StirSample(1.5f, HandPlace);
        Run(Paint());
        AppManager.AnalyticsEvent("ColorizeStart");
    }

    /// <summary>
    /// Stop leaves the face alone, which lets it smile in OnDone; it goes only when the body is
    /// given back.
    /// </summary>
    protected override void GiveBack() => face.Node.Active = false;

    private IEnumerator<Wait> Paint()
    {
        var feel = new SlimeFeel(Slimer);
        try
        {
            feel.Loosen(Looseness);
            for (; ; )
            {
                yield return Wait.Frame;
                if (Stage.Fingers.Active is [var finger, ..] && Slimer.IsTouchingSlime(finger)) PaintAt(finger);
            }
        }
        finally
        {
            // The loop has no end of its own. Stopping the routine leads here, and the slime gets
            // back its usual feel.
            feel.RestoreTouch();
        }
    }

    private void PaintAt(Finger finger)
    {
        if (finger.IsDown)
        {
            // Each stroke starts again at radius 10 and strength .15, however thick the last one
            // had become.
            brush.Begin();
            Dab(finger.Position);
        }
        else if (Vector2.Distance(finger.Position, lastPlace) >= LeastMovement) PaintAlong(finger);
    }

    /// <summary>However few frames a computer shows, it paints as much.</summary>
    private void PaintAlong(Finger finger)
    {
        // A slow frame of .1 seconds gets 3 dabs. At 60 frames a second the product is about .5,
        // and the lower limit still gives one.
        int dabs = Math.Max(1, (int)MathF.Round(Clock.Delta * DabsPerSecond));
        for (int i = 1; i <= dabs; i++)
        {
            brush.GoOn();
            // Starts at 1, as the finger's last position belongs to the frame before. Three dabs
            // lie at 1/3, 2/3 and the full way, so the last is right under the finger.
            Dab(Vector2.Lerp(finger.LastPosition, finger.Position, (float)i / dabs));
        }
    }

    private void Dab(Vector2 place)
    {
        // Remembers the last dab, not the last frame: tiny movements add up until they reach
        // LeastMovement, while a resting finger paints nothing more.
        lastPlace = place;
        painting.Dab(Slimer.PointUnder(place), brush);
        // After the dab, so that one dab has one shift of hue. The rainbow moves on by .02 and is
        // round after 50 dabs.
        brush.Turn();
        // From now on, OnCancel asks before it leaves.
        isPainted = true;
    }
}
