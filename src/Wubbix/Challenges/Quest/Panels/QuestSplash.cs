/*
 * Announces the next recipe by its number and name, with the host in front of a turning wheel of
 * rays. The constructor builds the scene hidden, and a button across it passes a press on to the
 * skip action. Show fills in the texts, makes the scene visible and starts the rays and the
 * ribbon. It doesn't hide the scene again: that is left to the owner, through Node and Opacity.
 */
using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>The host says which recipe comes next.</summary>
internal sealed class QuestSplash
{
    private static readonly PaperStyle Spot = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(new(0xFFFFD36B)) { Edge = 9 }.Floating(10), canvas => Shine(canvas, sheet.Width)));

    /// <summary>
    /// A full turn takes 60 seconds, 6 degrees a second. It starts from 0 and ends at 360, which
    /// look the same, so the loop has no visible seam.
    /// </summary>
    private static readonly Clip Turns = new Clip().Turn(0, 0).Turn(60, 360, EaseFunc.Linear).Loop();

    private readonly Group group = new();
    private readonly Label number = new(TextStyle.Ribbon with { Size = 34 }), name = new(TextStyle.OnJelly with { Size = 27, Weight = 145 });
    private readonly Node rays = new("Spot", Rect.OnBoard(300, 590, 524, 524)) { new Paper(Spot) };
    private readonly Node ribbon = new("Ribbon", Rect.OnBoard(300, 850, 370, 92));

    public QuestSplash(Action skip)
    {
        var host = HostFigure.BuildMild("Host", Rect.OnBoard(290, 576, 0, 0), isThere: true);
        host.Scale = 1.96f;
        ribbon.Add(new Paper(PaperStyle.Ribbon));
        ribbon.Add(new Node("Number", Rect.Fill(12, 0, 12, 10)) { number });
        Node = new Node("QuestSplash", Rect.Fill())
        {
            group, new Button(skip) { GivesWay = false },
            new Node("Curtain", Rect.Fill()) { new Image("kitchen/wall-show") { Style = PictureStyle.Plain, Covers = true } },
            new Node("Valance", Rect.Top(2420, 220).Shift(0, 60)) { new Image("kitchen/valance") { Style = PictureStyle.WithEdge(6, 2420) } },
            rays, host, ribbon,
            new Node("LevelName", Rect.OnBoard(300, 960, 560, 50)) { name },
        }.Hidden();
    }

    public Node Node { get; }
    public float Opacity { set => group.Opacity = value; }

    /// <param name="level">Counted from 1.</param>
    public void Show(int level, string levelName)
    {
        (number.Text, name.Text) = ($"Recipe {level}", levelName);
        // The opacity can be lowered from outside and nothing else here raises it, so a splash
        // that had been faded out would come back unseen.
        group.Opacity = 1;
        Node.Active = true;
        rays.Play(Turns);
        ribbon.Play(Motions.SlapOnAfter(.2f));
    }

    private static void Shine(SKCanvas canvas, float width)
    {
        const int Rays = 15;
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xFFFFDC85) };
        // A triangle from the origin, .105 of its length to either side, about 12 degrees wide.
        // The invariant format keeps the decimal point: a decimal comma would be read as a
        // separator between path numbers.
        using var ray = SKPath.ParseSvgPathData(FormattableString.Invariant($"M0 0L{width} {-width * .105f}V{width * .105f}Z"));
        for (int i = 0; i < Rays; i++)
        {
            canvas.DrawPath(ray, paint);
            // 15 steps of 24 degrees leave gaps about as wide as the rays, and bring the canvas
            // back to where it began.
            canvas.RotateDegrees(360f / Rays);
        }
    }
}
