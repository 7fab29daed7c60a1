/*
 * Describes paper pieces as actions that cut, fill and stroke shapes on a Sheet, with ready-made
 * styles on top and the factories that make them below. Colours are fixed when a style is made,
 * but width and height are read from the sheet when it is drawn, so one style serves nodes of many
 * sizes. Shapes count from the middle of the sheet with y down, and what is drawn later covers
 * what came before. Path numbers go through Invariant, because SVG needs a decimal point whatever
 * the culture.
 */
using SkiaSharp;
using static System.FormattableString;

namespace Engine;

/// <summary>A kind of paper piece, cut for whatever size its node has. The white edge and the shadow lie outside that size.</summary>
public sealed record PaperStyle(Action<Sheet> Draw)
{
    private static readonly SKColor Gloss = Palette.Paper.WithAlpha(153), Fold = new(0xFF8E2436), TailShade = new(0xFFB93238);
    /// <summary>
    /// Must stay above the cards: static fields are set in the order they are written, and Card
    /// takes the colour at once, so further down it would get an empty one.
    /// </summary>
    private static readonly SKColor CoinRays = new(0xFFFFEFC4), FoodRays = new(0xFFFFDFD6), ColorRays = new(0xFFF3E4F2);
    /// <summary>
    /// Against the usual 48 this also moves the middle of a card's rays, from -22 to -13.
    /// </summary>
    private const float SmallNameHeight = 30;

    public static readonly PaperStyle ButtonPrimary = Button(Palette.Tomato, Palette.DeepTomato);
    public static readonly PaperStyle ButtonSecondary = Button(Palette.Marigold, Palette.DeepMarigold);
    public static readonly PaperStyle ButtonQuiet = Button(Palette.Cream, Palette.Sand);
    /// <summary>
    /// Shares ButtonCut with the live buttons, so edge and thickness stay the same when a button is
    /// switched off; it floats at 3 instead of 7 and has no gloss.
    /// </summary>
    public static readonly PaperStyle ButtonDisabled = new(sheet =>
        sheet.Cut(Whole(sheet), ButtonCut(sheet, Palette.Sand, Palette.DeepSand).Floating(3, .16f)));

    public static readonly PaperStyle RoundButton = Round(Palette.Apricot, Palette.DeepApricot);
    public static readonly PaperStyle RoundQuiet = Round(Palette.Plum, Palette.DeepPlum);
    public static readonly PaperStyle Close = new(DrawClose);

    public static readonly PaperStyle Pill = Flat(Palette.Cream);
    public static readonly PaperStyle Disc = new(sheet => sheet.Cut(Whole(sheet), new Cut(Palette.Cream).Floating(6)));
    public static readonly PaperStyle Panel = new(DrawPanel);

    /// <summary>A panel with four round corners, for a list that passes below its edge.</summary>
    public static readonly PaperStyle ListPanel = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 40), new Cut(Palette.Cream, Palette.Sand) { Edge = 9, Thickness = 9 }.Floating(12, .42f)));

    public static readonly PaperStyle Ribbon = new(DrawRibbon);
    public static readonly PaperStyle Toast = new(sheet =>
        sheet.Cut(Whole(sheet), new Cut(Palette.Plum, Palette.DeepPlum) { Edge = 5, Thickness = 5 }.Floating(4)));

    public static readonly PaperStyle TabBar = new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 46), new Cut(Palette.Cream) { Edge = 7 }.Floating(7)));
    public static readonly PaperStyle Track = Flat(Palette.Sand);
    public static readonly PaperStyle Alert = new(sheet =>
        sheet.Cut(Whole(sheet), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 3.5f, Thickness = 3, Lift = 2.8f }));

    public static readonly PaperStyle Speech = SpeechBubble(-30, 28);

    public static readonly PaperStyle CoinCard = Card(Palette.CoinTint, CoinRays), SmallCoinCard = Card(Palette.CoinTint, CoinRays, SmallNameHeight);
    public static readonly PaperStyle FoodCard = Card(Palette.FoodTint, FoodRays), SmallFoodCard = Card(Palette.FoodTint, FoodRays, SmallNameHeight);
    public static readonly PaperStyle ColorCard = Card(Palette.ColorTint, ColorRays), SmallColorCard = Card(Palette.ColorTint, ColorRays, SmallNameHeight);

    /// <summary>
    /// Styles compare by their action, so two calls with the same face give unequal styles; keep
    /// the result instead of making it anew.
    /// </summary>
    public static PaperStyle Flat(SKColor face) => new(sheet => sheet.Cut(Whole(sheet), new Cut(face) { Edge = 5, Lift = 4 }));

    /// <summary>A pill or, for a square node, a disc of two tones.</summary>
    public static PaperStyle Round(SKColor face, SKColor shade) => new(sheet =>
        sheet.Cut(Whole(sheet), new Cut(face, shade) { Edge = 5, Thickness = 5, Lift = 4 }));

    public static PaperStyle Button(SKColor face, SKColor shade) => new(sheet =>
    {
        sheet.Cut(Whole(sheet), ButtonCut(sheet, face, shade).Floating(7, .34f));
        float left = -sheet.Width / 2, h = sheet.Height, r = h / 2;
        // The gloss follows the bend at the upper left and grows with the height: on a button 100
        // high it runs from 31 to 57.5 right of the left end, 7 thick.
        sheet.Line(Invariant($"M{left + r * .62f} {-h * .26f}Q{left + r * .8f} {-h * .36f} {left + r * 1.15f} {-h * .36f}"), Gloss, h * .07f);
    });

    /// <summary>A bubble whose tail hangs from a place beside the middle and ends below the lower edge.</summary>
    public static PaperStyle SpeechBubble(float tailX, float tailLength) => new(sheet =>
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, r = Math.Min(x, y);
        // The tail's root is 30 wide, from tailX + 22 back to tailX - 8, and its tip hangs below
        // the left end. These numbers don't shrink with the sheet: for Speech the root ends at
        // -38, so the node has to be at least 76 wider than high to keep it on the straight part
        // of the lower edge.
        sheet.Cut(Invariant($"M{-x + r} {-y}H{x - r}A{r} {r} 0 0 1 {x - r} {y}H{tailX + 22}Q{tailX + 12} {y + tailLength * .7f} {tailX - 8} {y + tailLength}Q{tailX - 4} {y + tailLength * .4f} {tailX - 8} {y}H{-x + r}A{r} {r} 0 0 1 {-x + r} {-y}Z"),
            new Cut(Palette.Cream).Floating(6));
    });

    /// <summary>Sun rays behind a thing, and a strip of cream for its name.</summary>
    public static PaperStyle Card(SKColor tint, SKColor rays, float nameHeight = 48) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 24), new Cut(tint) { Lift = 4.8f }, canvas => DrawRays(canvas, sheet, rays, new(0, 2 - nameHeight / 2), nameHeight, Palette.Cream)));

    /// <summary>The same rays all over, behind more than one thing.</summary>
    /// <param name="middle">Where the rays meet, below the middle.</param>
    public static PaperStyle Tile(SKColor tint, SKColor rays, float radius = 26, float middle = -50) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, radius), new Cut(tint) { Lift = 4.8f }, canvas => DrawRays(canvas, sheet, rays, new(0, middle), 0, Palette.Cream)));

    /// <summary>A thick strip whose rays meet behind one of its things.</summary>
    /// <param name="x">Where they meet, right of the middle.</param>
    public static PaperStyle Banner(SKColor face, SKColor shade, SKColor rays, float x, float radius) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, radius), new Cut(face) { Edge = 6, Lift = 6 }, canvas => DrawRays(canvas, sheet, rays, new(x, -4), 8, shade, turn: 9)));

    /// <summary>
    /// Rounds by half the height whatever the width: 200 by 60 gets a radius of 30.
    /// </summary>
    private static string Whole(Sheet sheet) => Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2);

    /// <summary>
    /// Thickness grows with the height, 12 for a button 100 high, while the edge stays at 7.
    /// </summary>
    private static Cut ButtonCut(Sheet sheet, SKColor face, SKColor shade) => new(face, shade) { Edge = 7, Thickness = sheet.Height * .12f };

    private static void DrawClose(Sheet sheet)
    {
        // All measures are for a width of 84 and shrink with the node: at 42 the cross is 6 thick
        // instead of 12.
        float unit = sheet.Width / 84;
        sheet.Cut(Whole(sheet), new Cut(Palette.Plum, Palette.DeepPlum) { Edge = 4.5f * unit, Thickness = 7 * unit, Lift = 4 * unit, ShadowOpacity = .34f });
        sheet.Line(Invariant($"M{-14 * unit} {-17 * unit}L{14 * unit} {11 * unit}M{14 * unit} {-17 * unit}L{-14 * unit} {11 * unit}"), Palette.Paper, 12 * unit);
    }

    /// <summary>The lower right corner has come unstuck and shows the white back.</summary>
    private static void DrawPanel(Sheet sheet)
    {
        const float Radius = 40, Peel = 58, Edge = 9;
        float x = sheet.Width / 2, y = sheet.Height / 2, r = Radius, c = Peel;
        // Clockwise from the upper left; instead of a fourth arc a straight cut leaves out the
        // corner, 58 along each side.
        sheet.Cut(Invariant($"M{-x + r} {-y}H{x - r}A{r} {r} 0 0 1 {x} {-y + r}V{y - c}L{x - c} {y}H{-x + r}A{r} {r} 0 0 1 {-x} {y - r}V{-y + r}A{r} {r} 0 0 1 {-x + r} {-y}Z"),
            new Cut(Palette.Cream, Palette.Sand) { Edge = Edge, Thickness = 9 }.Floating(12, .42f));

        float right = x + Edge, bottom = y + Edge;
        string flap = Invariant($"M{right} {y - c + 3.7f}Q{x - c * .5f} {y - c + 2} {x - c * .86f} {y - c * 1.02f}Q{x - c * 1.06f} {y - c * 1.04f} {x - c * 1.03f} {y - c * .84f}Q{x - c + 2} {y - c * .5f} {x - c + 3.7f} {bottom}Z");
        sheet.Blur(flap, 3.2f, .3f, -3, 3);
        sheet.Fill(flap, Palette.Paper);
        // Lies over the white back as a darker sliver between the cut and a curve that bends
        // towards the panel.
        sheet.Fill(Invariant($"M{right} {y - c + 3.7f}L{x - c + 3.7f} {bottom}Q{x - c * .66f} {y - c * .66f} {right} {y - c + 3.7f}Z"), Palette.Sand);
    }

    /// <summary>A band over two folded tails, which stick out at the sides.</summary>
    private static void DrawRibbon(Sheet sheet)
    {
        const float TailLength = 34, Tuck = 26, Drop = 18;
        // Each tail begins 26 inside the band's end, where the band covers it, and reaches 34
        // beyond.
        float x = sheet.Width / 2, y = sheet.Height / 2, tail = x + TailLength, tuck = x - Tuck;
        var paper = new Cut(Palette.Tomato, Palette.DeepTomato) { Thickness = 8, Lift = 4.8f };
        sheet.Cut(Invariant($"M{-tuck} {-y + Drop}H{-tail}L{-tail + 16} {Drop}L{-tail} {y + Drop}H{-tuck}ZM{tuck} {-y + Drop}H{tail}L{tail - 16} {Drop}L{tail} {y + Drop}H{tuck}Z"),
            paper with { Face = Palette.DeepTomato, Shade = TailShade });
        // Drawn after the tails and before the band, which hides the upper 12, so that only the
        // part below its edge is seen.
        sheet.Fill(Invariant($"M{-x} {y - 12}L{-tuck} {y + Drop}V{y - 12}ZM{x} {y - 12}L{tuck} {y + Drop}V{y - 12}Z"), Fold);
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 16), paper.Floating(5));
    }

    private static void DrawRays(SKCanvas canvas, Sheet sheet, SKColor color, SKPoint middle, float footHeight, SKColor foot, float turn = 0)
    {
        // Long enough to pass the corners from a middle within the sheet: 300 by 400 gives 700,
        // and the diagonal is only 500.
        float length = sheet.Width + sheet.Height;
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        var circle = new SKRect(middle.X - length, middle.Y - length, middle.X + length, middle.Y + length);
        // Ten rays of 18 degrees with gaps as wide; a turn of 9 centres a gap on the horizontal.
        for (int angle = 0; angle < 360; angle += 36)
            canvas.DrawArc(circle, angle + turn, 18, true, paint);
        paint.Color = foot;
        // Comes after the rays to cover their lower ends; a height of 0, as Tile passes, leaves
        // them whole.
        canvas.DrawRect(-sheet.Width / 2, sheet.Height / 2 - footHeight, sheet.Width, footHeight, paint);
    }
}
