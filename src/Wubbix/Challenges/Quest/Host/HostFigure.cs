/*
 * Draws the host from a list of pieces, each swinging round its own pivot, while the whole figure
 * hops. The three builders pair a list with a height and a rate of hopping, and wrap the figure in
 * a node at the given foot. Time counts from the last enabling, so each showing begins at the same
 * point of the movement.
 */
using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>Zo-Zo, the host of the recipe quest, in one of her moods. She is never quite still.</summary>
internal sealed class HostFigure : Component, IDrawn
{
    public const string LEAVE = "Leave";

    /// <summary>Of the page that her pieces are drawn on.</summary>
    public const float PageSize = 300;

    private static readonly PictureStyle Edge = PictureStyle.WithEdge(6, PageSize);

    /// <summary>
    /// The figure starts 260 below its place and rises in .3 seconds. Leaving sends it 420 down.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start("Enter", new Clip().Y(0, -260).Y(.3f, 0, Ease.Appear))
        .On(LEAVE, new Clip().Y(.3f, -420, EaseFunc.QuadraticEaseIn));

    /// <summary>
    /// The pieces are drawn in this order, so later ones lie over earlier ones. The same holds for
    /// the other moods.
    /// </summary>
    private static readonly HostPart[] Joy =
    [
        new("host/joy-wing", 84, 50, 8, 4), new("host/joy-other-wing", -30, 60, 8, 4, .5f), new("host/joy-body"),
        new("host/joy-pouch", -2, -58, 5, 2, .2f), new("host/joy-head", 10, -50, 2.5f, 2),
    ];

    private static readonly HostPart[] Mild =
    [
        new("host/mild-body"), new("host/mild-wing", 62, 20, 3, .5f), new("host/mild-head", 10, -40, 5, .3f),
        new("host/mild-blink", 10, -40, 5, .3f) { Every = 3.2f, Lasts = .16f },
    ];

    private static readonly HostPart[] Sad =
    [
        new("host/sad-body"), new("host/sad-wing", 66, 14, 2, .4f), new("host/sad-head", 2, -20, 2, .25f),
        new("host/sad-tear", 2, -20) { Every = 2, Lasts = 1.1f, Falls = 62 },
    ];

    private readonly HostPart[] parts;
    private readonly float hop, hopRate;
    private double shown;

    private HostFigure(HostPart[] parts, float hop, float hopRate) => (this.parts, this.hop, this.hopRate) = (parts, hop, hopRate);

    /// <param name="foot">Where she stands.</param>
    public static Node BuildJoyful(string name, Rect foot) => Build(name, foot, new(Joy, 7, 4));
    public static Node BuildMild(string name, Rect foot, bool isThere = false) => Build(name, foot, new(Mild, 1.5f, .6f), isThere);
    public static Node BuildSad(string name, Rect foot) => Build(name, foot, new(Sad, 3, .3f));

    /// <summary>First the white edge of all pieces, then their faces: so the edge runs round the whole bird.</summary>
    public void Draw(Painter painter)
    {
        painter.Canvas.Save();
        // The absolute sine gives hops that bounce off the ground: a rate of 4 means four a
        // second, each 7 high for the joyful one. Up is negative on the canvas.
        painter.Canvas.Translate(0, -hop * (float)Math.Abs(Math.Sin(Time * hopRate * Math.PI)));
        // Pieces that come and go get no edge, or the outline would flicker with them.
        foreach (var part in parts)
            if (part.Every == 0) Draw(painter, part, Edge);
        foreach (var part in parts) Draw(painter, part, PictureStyle.Plain);
        painter.Canvas.Restore();
    }

    private double Time => Clock.Time - shown;

    protected override void OnEnable() => shown = Clock.Time;

    private void Draw(Painter painter, HostPart part, PictureStyle style)
    {
        float fallen = 0;
        if (part.Every > 0)
        {
            // Seen runs from 0 to 1 while the piece shows. The half period shifts the start: a
            // blink with Every 3.2 and Lasts .16 first comes at 1.6 seconds, then every 3.2.
            float seen = (float)((Time + part.Every / 2) % part.Every) / part.Lasts;
            if (seen > 1) return;
            // The square makes the fall speed up like a drop: a quarter of the way at half the
            // time.
            fallen = part.Falls * seen * seen;
        }
        painter.Canvas.Save();
        // Swing is in degrees to either side, Rate in full swings a second, and Phase a part of
        // one swing, so .5 moves a wing against the other.
        painter.Canvas.RotateDegrees(part.Swing * (float)Math.Sin((Time * part.Rate + part.Phase) * Math.Tau), part.X, part.Y);
        painter.Canvas.Translate(0, fallen);
        // All pieces share one page, whose point 140 across and 150 down is the figure's origin.
        // Pivots are measured from there.
        painter.Draw(Stage.Pictures[part.Picture], SKRect.Create(-140, -150, PageSize, PageSize), new PictureLook(style));
        painter.Canvas.Restore();
    }

    /// <param name="isThere">Else she comes up from behind something.</param>
    private static Node Build(string name, Rect foot, HostFigure figure, bool isThere = false)
    {
        var node = new Node(name, foot) { new Node("Figure", Rect.Centre(0, 0)) { figure } };
        // The animator holds both the entrance and the leaving, so a figure that is already there
        // has neither.
        if (!isThere) node.Add(new Animator(Moves));
        return node;
    }
}
