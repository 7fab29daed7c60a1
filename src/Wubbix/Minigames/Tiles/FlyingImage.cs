/*
 * Carries a picture and its caption from one node to another, with the caption's colour and the
 * flight's length chosen per call. Build makes a piece that can fly many times, and Fly sets
 * everything that differs between flights before it starts the clip and the FlyTo routine. The
 * clip moves the inner look, the routine the outer node, so the two movements add up.
 * FlyingImageEngine takes pieces from a pool and uses the landed callback to put them back.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>A coin or a clock that has been on a tile: shows what it is worth, then flies to where it counts.</summary>
public sealed class FlyingImage : Component
{
    /// <summary>Seconds before the flight.</summary>
    private const float Showing = .6f;

    private static readonly TextStyle Text = new(18) { Weight = 145 };
    private static readonly PaperStyle Pill = PaperStyle.Round(Palette.Plum, Palette.DeepPlum);

    private static readonly Clip Appearing = new Clip()
        .Scale(0, 0).Scale(.16f, 1.2f, EaseFunc.QuadraticEaseOut).Scale(.28f, 1).Y(0, 0).Y(.28f, 62, EaseFunc.QuadraticEaseOut).Y(Showing, 62).Y(Showing + .5f, 0).Scale(Showing, 1).Scale(Showing + .5f, .8f);

    private readonly Image picture = new();
    private readonly Label worth = new("", Text);
    private readonly Node look = new("Look", Rect.Fill());

    public static FlyingImage Build()
    {
        var image = new FlyingImage();
        image.look.Add(new Node("CoinsTextAnim", Rect.Centre(92, 44).Shift(50, 0)) { new Paper(Pill), new Node("CoinsText", Rect.Fill(24, 0, 6, 4)) { image.worth } });
        image.look.Add(new Node("Image", Rect.Centre(60, 60)) { image.picture });
        _ = new Node("FlyingImage", Rect.Centre(60, 60)) { image, image.look };
        return image;
    }

    public void Fly(string art, string text, SKColor color, Node from, Node to, float seconds, Action landed)
    {
        (picture.Name, worth.Text, worth.Style) = (art, text, Text with { Color = color });
        Node.Position = from.Position;
        look.Play(Appearing);
        Run(FlyTo(to, seconds, landed));
    }

    private IEnumerator<Wait> FlyTo(Node to, float seconds, Action landed)
    {
        AudioManager.Instance.Play("CoinFlyOne");
        yield return Wait.Seconds(Showing);
        // Taken after the wait, so the flight begins where the node is by then.
        var start = Node.Position;
        // With zero seconds or less there is no flight: landed is called right after the showing,
        // with the node still at its start.
        for (float t = 0; t < seconds;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            var end = to.Position;
            Node.Position = new(Easings.Apply(start.X, end.X, t, seconds, EaseFunc.Linear), Easings.Apply(start.Y, end.Y, t, seconds, EaseFunc.CubicEaseIn), end.Z);
        }
        // Comes last, since the callback may hide this piece and give it to the next flight.
        landed();
    }
}
