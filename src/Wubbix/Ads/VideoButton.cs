/*
 * Shows either a video button or three hopping dots, depending on whether a press would lead
 * anywhere. Build makes one outer node holding the component, the button and the dots. Verify
 * switches between the two, at once when the component is enabled and then about once a second
 * from Update.
 */
using SkiaSharp;

namespace Wubbix.Ads;

/// <summary>A button that begins with a video. As long as none is ready, three dots hop in its place.</summary>
public sealed class VideoButton : Component, IUpdated
{
    /// <summary>Seconds between two looks for a video.</summary>
    private const double VerifyInterval = 1;

    private static readonly SKColor[] Dots = [Palette.Tomato, Palette.Marigold, Palette.Rose];

    private readonly AdFlow flow;
    private readonly Node button, loading = BuildDots();
    /// <summary>
    /// So far back that the first Update verifies, whatever the clock says.
    /// </summary>
    private double lastVerifyTime = double.MinValue;

    private VideoButton(AdFlow flow, Rect rect, string text, Action press)
    {
        this.flow = flow;
        button = FilmRest.Allow(PaperButton.Video("Button", Rect.Centre(rect.Width, rect.Height), text, press), flow);
    }

    public static Node Build(string name, Rect rect, string text, AdFlow flow, Action press)
    {
        var video = new VideoButton(flow, rect, text, press);
        // The component sits on the outer node, not on either child that Verify switches, so
        // hiding one never hides it.
        return new(name, rect) { video, video.button, video.loading };
    }

    public void Update()
    {
        if (Clock.Time - lastVerifyTime > VerifyInterval) Verify();
    }

    protected override void OnEnable() => Verify();

    private void Verify()
    {
        lastVerifyTime = Clock.Time;
        // The button also shows without an available ad once FilmsOfTheDay.AreOver is true for
        // this flow.
        bool isReady = AdManager.IsAvailable(flow) || FilmsOfTheDay.AreOver(flow);
        (button.Active, loading.Active) = (isReady, !isReady);
    }

    private static Node BuildDots()
    {
        var dots = new Node("Loading", Rect.Centre(100, 40));
        for (int i = 0; i < Dots.Length; i++)
        {
            float size = 18 - 2 * i, start = .15f * i;
            // Dots start 0, 0.15 and 0.3 seconds in. The last lands at 0.62, leaving a rest before
            // all repeat together at 0.9.
            var hops = new Clip().Y(start, 0).Y(start + .16f, 12, EaseFunc.QuadraticEaseOut).Y(start + .32f, 0, EaseFunc.QuadraticEaseIn).Lasting(.9f).Loop();
            dots.Add(new Node($"Dot{i + 1}", Rect.Centre(size, size).Shift(28 * (i - 1), 0)) { new Paper(Dot(Dots[i])), new Animator(new Choreography().Start("Hops", hops)) });
        }
        return dots;
    }

    private static PaperStyle Dot(SKColor colour) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), colour));
}
