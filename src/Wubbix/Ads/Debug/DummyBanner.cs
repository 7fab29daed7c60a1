/*
 * Keeps a strip as high as the banner it stands for. Everything is laid out for a height of 94
 * units; Update asks the given function for the real height in pixels, converts it to canvas
 * units, and resizes the strip and scales the words when it differs. The width either follows the
 * screen or stays in proportion to the height.
 */
using static System.FormattableString;

namespace Wubbix.Ads;

/// <summary>A strip where a banner would be. It says so.</summary>
public sealed class DummyBanner(Func<float> measure) : Component, IUpdated
{
    private const float BoardHeight = 94, TapeHeight = 12, Stripe = 32;

    /// <summary>Width for each unit of height, of banners that don't fill the screen.</summary>
    private const float FixedShape = 6.4f;

    private static readonly TextStyle Words = new(18) { Weight = 145, Align = TextAlign.Left };
    private static readonly TextStyle Explanation = new(13.5f) { Weight = 130, Color = Palette.Plum, Align = TextAlign.Left };

    private static readonly PaperStyle Strip = new(sheet =>
    {
        // The tape keeps its share of the strip: 12 at a height of 94, 6 at 47.
        float left = -sheet.Width / 2, top = -sheet.Height / 2, tape = TapeHeight / BoardHeight * sheet.Height;
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 0), Palette.Cream);
        sheet.Fill(Invariant($"M{left} {top}h{sheet.Width}v{tape}h{-sheet.Width}Z"), Palette.Marigold);
        // Goes one step past the right edge, because the stripes lean left by 8 and would leave a
        // gap there.
        for (float x = left; x < sheet.Width / 2 + Stripe; x += Stripe)
            sheet.Fill(Invariant($"M{x} {top}h{Stripe / 2}l{-Stripe / 4} {tape}h{-Stripe / 2}Z"), Palette.DeepMarigold);
    });

    /// <summary>
    /// Read once when the banner is built; a later change shows only on a new banner.
    /// </summary>
    private readonly bool fillsWidth = AdManager.IsBannerAdaptive();
    private readonly Node words = new("Words", Rect.Centre(420, BoardHeight))
    {
        new Node("Picture", Rect.Centre(74, 74).Shift(-172, -6)) { new Image("marks/film-asleep") },
        new Node("Nothing", Rect.Centre(330, 24).Shift(47, 7)) { new Label("No ad network connected", Words) },
        new Node("Explanation", Rect.Centre(330, 20).Shift(47, -22)) { new Label("Place for a banner", Explanation) },
    };

    /// <param name="measure">Its height in pixels.</param>
    public static Node Build(bool isAtTop, Func<float> measure)
    {
        var banner = new DummyBanner(measure);
        return new(isAtTop ? "DummyBannerTop" : "DummyBannerBottom", banner.ChooseRect(isAtTop)) { banner, new Paper(Strip), new TouchArea(), banner.words };
    }

    public void Update()
    {
        // Needs a canvas among the parents, so the node has to be attached before its first
        // update.
        float height = measure() * Node.GetInParents<Canvas>()!.UnitsPerPixel;
        // Does the work only when the height has changed; a banner of exactly 94 already fits as
        // it was built.
        if (Node.Rect!.Height == height) return;
        // A strip that fills the screen keeps its horizontal size. Any other gets 6.4 times its
        // height, so 50 gives 320.
        Node.Rect.SizeDelta = new(fillsWidth ? Node.Rect.SizeDelta.X : height * FixedShape, height);
        // Scaled as a whole, so picture and texts keep their places relative to each other.
        words.Scale = height / BoardHeight;
    }

    private Rect ChooseRect(bool isAtTop)
    {
        if (fillsWidth) return isAtTop ? Rect.Top(BoardHeight) : Rect.Bottom(BoardHeight);
        return isAtTop ? Rect.Top(BoardHeight * FixedShape, BoardHeight) : Rect.Bottom(BoardHeight * FixedShape, BoardHeight);
    }
}
