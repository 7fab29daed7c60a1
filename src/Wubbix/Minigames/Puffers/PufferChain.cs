/*
 * Draws the chain in two layers that read the owner's own list of members, so a ball added there
 * shows without a call here. Below lays a paper disc under each member and a broad strip along
 * each link; Above puts a small coloured bar halfway along each link. Links are kept apart from
 * the members, so whoever empties the list must call Clear too, or the strips and bars stay.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Makes the linked puffers one sticker: white paper under them all, and a short bar where two hold each other.</summary>
internal sealed class PufferChain
{
    private const float Margin = 11, Bridge = 64, BarEdge = 22, BarWidth = 12, BarLength = 9;

    private static readonly PaperStyle Disc = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Paper) { Edge = 0, Thickness = 0 }.Floating(11)));

    private readonly List<(PufferBall From, PufferBall To)> links = [];
    private readonly List<PufferBall> members;

    public PufferChain(List<PufferBall> members)
    {
        this.members = members;
        Below = new("ChainPaper", Rect.Centre(0, 0)) { new Drawing(members, DrawPaper) };
        Above = new("ChainLinks", Rect.Centre(0, 0)) { new Drawing(members, DrawLinks) };
    }

    public Node Below { get; }
    public Node Above { get; }

    public void Link(PufferBall from, PufferBall to) => links.Add((from, to));
    public void Clear() => links.Clear();

    private void DrawPaper(Painter painter)
    {
        foreach (var ball in members)
        {
            var (place, radius) = (Place(ball), ball.Radius / GameBoard.Pixel + Margin);
            painter.Draw(Disc, SKRect.Create(place.X - radius, place.Y - radius, 2 * radius, 2 * radius));
        }
        foreach (var (from, to) in links) painter.Canvas.DrawLine(Place(from), Place(to), painter.Line(Palette.Paper, Bridge));
    }

    private void DrawLinks(Painter painter)
    {
        foreach (var (from, to) in links)
        {
            var (a, b) = (Place(from), Place(to));
            var (middle, way) = (new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2), b - a);
            // Max guards the division when two balls share one spot. For centres 90 apart the
            // share is .1, so the bar reaches 9 to each side of the middle.
            float share = BarLength / MathF.Max(way.Length, 1);
            var reach = new SKPoint(way.X * share, way.Y * share);
            // Paper goes first and is 10 wider, which leaves a rim of 5 along both sides of the
            // colour.
            painter.Canvas.DrawLine(middle - reach, middle + reach, painter.Line(Palette.Paper, BarEdge));
            painter.Canvas.DrawLine(middle - reach, middle + reach, painter.Line(PufferKind.All[from.Type].DarkColour, BarWidth));
        }
    }

    private SKPoint Place(PufferBall ball)
    {
        // Both layers draw with places measured from Below, so Above must lie where Below does.
        // The painter's y runs downwards, hence the minus.
        var place = Below.FromWorld(ball.Node.Position);
        return new(place.X, -place.Y);
    }

    private sealed class Drawing(List<PufferBall> members, Action<Painter> draw) : Component, ITelling
    {
        public void Tell(Painter painter)
        {
            if (members.Count > 0) painter.TellOfMovement();
        }

        public void Draw(Painter painter) => draw(painter);
    }
}
