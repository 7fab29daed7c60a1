/*
 * Draws a strip that stands in for a banner and can be clicked. Show builds it on a canvas of its
 * own and returns the component, which the caller keeps for Remove. Update fits the strip to the
 * measured height of a banner and scales the words along with it.
 */
using SkiaSharp;

namespace Wubbix.Ads;

/// <summary>A strip where a banner would be. It says so.</summary>
public sealed class TestBanner : Component, IUpdated
{
    /// <summary>
    /// The height that the words are laid out for; at a measured height of 47 they are drawn at
    /// half size. A Stripe of 32 is 16 of colour and 16 of gap.
    /// </summary>
    private const float BoardHeight = 94, TapeHeight = 12, Stripe = 32;

    private static readonly TextStyle Words = new(18) { Weight = 145, Align = TextAlign.Left };
    private static readonly TextStyle Explanation = new(13.5f) { Weight = 130, Color = Palette.Plum, Align = TextAlign.Left };

    private static readonly PaperStyle Strip = new(sheet =>
    {
        float left = -sheet.Width / 2, top = -sheet.Height / 2, tape = TapeHeight / BoardHeight * sheet.Height;
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 0), Palette.Cream);
        // Invariant, because a decimal comma from the player's language would split one number of
        // the path into two.
        sheet.Fill(FormattableString.Invariant($"M{left} {top}h{sheet.Width}v{tape}h{-sheet.Width}Z"), Palette.Marigold);
        // Runs past the right edge because the stripes lean 8 to the left on their way down, so
        // one that starts just outside still reaches in.
        for (float x = left; x < sheet.Width / 2 + Stripe; x += Stripe)
            sheet.Fill(FormattableString.Invariant($"M{x} {top}h{Stripe / 2}l{-Stripe / 4} {tape}h{-Stripe / 2}Z"), Palette.DeepMarigold);
    });

    private readonly Node words = new("Words", Rect.Centre(420, BoardHeight))
    {
        new Node("Picture", Rect.Centre(74, 74).Shift(-172, -6)) { new Image("marks/film-asleep") },
        new Node("Nothing", Rect.Centre(330, 24).Shift(47, 7)) { new Label("No ad network connected", Words) },
        new Node("Explanation", Rect.Centre(330, 20).Shift(47, -22)) { new Label("Place for a banner", Explanation) },
    };

    public static TestBanner Show(bool isAtTop, Action click)
    {
        var banner = new TestBanner();
        var canvas = Canvas.BuildApart("TestBannerCanvas", depth: 40, hidesOthers: false);
        canvas.Add(new Node("TestBanner", isAtTop ? Rect.Top(BoardHeight) : Rect.Bottom(BoardHeight)) { banner, new Paper(Strip), new Button(click) { GivesWay = false }, banner.words });
        Stage.Current.Scenes.Lasting.Add(canvas.Parent!);
        return banner;
    }

    /// <summary>
    /// Two steps up, past the canvas, is the node that Show added to the stage; destroying that one
    /// takes the canvas along.
    /// </summary>
    public void Remove() => Node.Parent!.Parent!.Destroy();

    public void Update()
    {
        // Pixels turned into canvas units: 50 pixels at 0.94 units each give 47. This needs a
        // canvas above the node.
        float height = CorvaneAds.MeasureBanner(Stage.Screen) * Node.GetInParents<Canvas>()!.UnitsPerPixel;
        if (Node.Rect!.Height == height) return;
        // Only the height changes; the width keeps its old value.
        Node.Rect.SizeDelta = new(Node.Rect.SizeDelta.X, height);
        words.Scale = height / BoardHeight;
    }
}
