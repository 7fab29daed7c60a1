/*
 * Shows a picture with its worth above a starting node, then carries both to a target and reports
 * the landing. Build makes the piece with its node; Fly fills it in, places it and starts two
 * things side by side: a clip on the inner look, and the FlyTo routine on the outer node. Both
 * count from the same moment and share the constants Showing and Flight, so they end together.
 */
namespace Wubbix.Minigames;

/// <summary>A coin or a clock that has been on a tile: shows what it is worth, then flies to where it counts.</summary>
public sealed class FlyingBonus : Component
{
    // Seconds.
    private const float Showing = .6f, Flight = .5f;

    private static readonly TextStyle Text = new(18) { Weight = 145, Color = Palette.Paper };
    private static readonly PaperStyle Pill = PaperStyle.Round(Palette.Plum, Palette.DeepPlum);

    /// <summary>
    /// Rises by 62 and waits there until .6, then sinks back to 0 by 1.1 seconds, so that the
    /// picture ends on the target and not above it.
    /// </summary>
    private static readonly Clip Appearing = new Clip()
        .Scale(0, 0).Scale(.16f, 1.2f, EaseFunc.QuadraticEaseOut).Scale(.28f, 1).Y(0, 0).Y(.28f, 62, EaseFunc.QuadraticEaseOut).Y(Showing, 62).Y(Showing + Flight, 0).Scale(Showing, 1).Scale(Showing + Flight, .8f);

    private readonly Image picture = new();
    private readonly Label worth = new("", Text);
    private readonly Node look = new("Look", Rect.Fill());

    public static FlyingBonus Build()
    {
        var bonus = new FlyingBonus();
        bonus.look.Add(new Node("CoinsTextAnim", Rect.Centre(92, 44).Shift(50, 0)) { new Paper(Pill), new Node("CoinsText", Rect.Fill(24, 0, 6, 4)) { bonus.worth } });
        bonus.look.Add(new Node("Image", Rect.Centre(60, 60)) { bonus.picture });
        _ = new Node("FlyingBonus", Rect.Centre(60, 60)) { bonus, bonus.look };
        return bonus;
    }

    public void Fly(string art, string text, Node from, Node to, Action landed)
    {
        (picture.Name, worth.Text) = (art, text);
        Node.Position = from.Position;
        look.Play(Appearing);
        Run(FlyTo(to, landed));
    }

    private IEnumerator<Wait> FlyTo(Node to, Action landed)
    {
        AudioManager.Instance.Play("CoinFlyOne");
        yield return Wait.Seconds(Showing);
        var start = Node.Position;
        for (float t = 0; t < Flight;)
        {
            yield return Wait.Frame;
            t += Clock.Delta;
            // Read anew each frame, so a target that moves is still met.
            var end = to.Position;
            // X runs evenly while Y starts slowly, which bends the path: halfway through the time,
            // X has gone half of its way and Y an eighth.
            Node.Position = new(Easings.Apply(start.X, end.X, t, Flight, EaseFunc.Linear), Easings.Apply(start.Y, end.Y, t, Flight, EaseFunc.CubicEaseIn), end.Z);
        }
        landed();
    }
}
