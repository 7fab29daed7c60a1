/*
 * Draws the scenery around a test ad from paper styles whose origin is the middle of the sheet,
 * which is why the paths start at minus half the width and height. Furnish puts the pieces on a
 * panel around a screen that the caller has built, while BuildTape and Screen also serve other
 * panels. The SVG paths are formatted with Invariant, since a decimal comma from the player's
 * culture would break them.
 */
using System.Numerics;
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Ads;

/// <summary>A cinema in which nothing is on: what a test ad is shown in. It fills windows of any shape.</summary>
public static class Cinema
{
    private const float CurtainWidth = 116, ValanceHeight = 96, Scallop = 77.5f, StripeWidth = 44;

    private static readonly PaperStyle Wall = new(sheet =>
    {
        sheet.Canvas.Clear(Palette.DeepPlum);
        using var dots = new SKPaint { IsAntialias = true, Color = new(0xFF7E4470) };
        // Odd rows start 27 further right, half the distance of 54 between dots, so the dots are
        // staggered. Row 1 has its first dot 27 from the left and 66 from the top.
        for (int row = 0; row * 46 < sheet.Height; row++)
            for (float x = row % 2 * 27; x < sheet.Width; x += 54)
                sheet.Canvas.DrawCircle(x - sheet.Width / 2, row * 46 + 20 - sheet.Height / 2, 4, dots);
    });

    private static readonly PaperStyle Curtain = new(sheet =>
    {
        float left = -sheet.Width / 2, top = -sheet.Height / 2, bottom = sheet.Height / 2, third = sheet.Height / 3;
        // A strip that hangs from x and narrows to half its width while it drifts towards the
        // outer edge. The fold at x = 29 with a width of 13 covers 29 to 42 at the top and about
        // 13 to 19.6 at the bottom.
        string Fold(float x, float width) => Invariant(
            $"M{left + x} {top}h{width}C{left + x + width} {top + third} {left + x * .9f + width} {top + 2 * third} {left + x * .45f + width / 2} {bottom}h{-width / 2}C{left + x * .9f} {top + 2 * third} {left + x} {top + third} {left + x} {top}Z");
        sheet.Cut(Fold(0, sheet.Width), new Cut(Palette.Tomato) { Edge = 5 }.Floating(6));
        foreach (float x in new[] { 42f, 72, 102 }) sheet.Fill(Fold(x - 13, 13), Palette.DeepTomato);
    });

    private static readonly PaperStyle Valance = new(sheet =>
    {
        float left = -sheet.Width / 2, top = -sheet.Height / 2, bottom = sheet.Height / 2;
        // Rounded up so that the scallops never end short of the right edge: a width of 600 gives
        // 8 of them, 620 in all, and the last one runs 20 past it.
        int scallops = (int)MathF.Ceiling(sheet.Width / Scallop);
        // Each arc goes one scallop to the left and bulges 34 below the sheet's lower edge. As
        // many arcs as the top line is scallops long bring the path back to its left end, so both
        // must use the same count.
        string hem = string.Concat(Enumerable.Repeat(Invariant($"a{Scallop / 2} 34 0 0 1 {-Scallop} 0"), scallops));
        sheet.Cut(Invariant($"M{left} {top}h{scallops * Scallop}V{bottom}{hem}Z"), new Cut(Palette.DeepTomato) { Edge = 5 }.Floating(9));
        // Ends 24 above the lower edge; the next fill takes 12 of these, and the last 12 show the
        // darker red beneath.
        sheet.Fill(Invariant($"M{left} {top}h{sheet.Width}V{bottom - 24}h{-sheet.Width}Z"), Palette.Tomato);
        sheet.Fill(Invariant($"M{left} {bottom - 24}h{sheet.Width}v12h{-sheet.Width}Z"), Palette.Marigold);
    });

    /// <summary>Striped tape marks everything that isn't real.</summary>
    public static readonly PaperStyle Tape = new(sheet =>
    {
        float x = sheet.Width / 2, y = sheet.Height / 2;
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 2), new Cut(Palette.Marigold) { Edge = 5 }, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Palette.DeepMarigold };
            // Starts one step before the left edge and runs on past the right one, because each
            // stripe leans left by .6 of the height and would otherwise leave a bare corner.
            for (float at = -x - StripeWidth; at < x + StripeWidth; at += StripeWidth)
            {
                using var stripe = SKPath.ParseSvgPathData(Invariant($"M{at} {-y}h{StripeWidth / 2}l{-sheet.Height * .6f} {sheet.Height}h{-StripeWidth / 2}Z"));
                canvas.DrawPath(stripe, paint);
            }
        });
    });

    /// <summary>Where the tape is written on.</summary>
    public static readonly PaperStyle TapePatch = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 9), Palette.DeepPlum));

    /// <summary>A strip of tape that says what only looks real.</summary>
    public static Node BuildTape(string words, Rect place)
    {
        var label = new Label(words, TextStyle.Button with { Size = 17 });
        return new("Tape", place) { new Paper(Tape), new Node("Patch", Rect.Centre(0, 36)) { new Paper(TapePatch), label, new FitText(label) { Margin = 44 } } };
    }

    /// <summary>The film above, cream for what is to be read below.</summary>
    public static readonly PaperStyle Screen = new(sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(new(0xFFFFE9CF)) { Edge = 9 }.Floating(10, .5f), canvas =>
        {
            using var cream = new SKPaint { Color = Palette.Cream };
            // The lowest 144 units. On DebugAdPanel's screen, 590 high, this leaves 446 above,
            // just the height of its film; change them together.
            canvas.DrawRect(-sheet.Width / 2, sheet.Height / 2 - 144, sheet.Width, 144, cream);
        });
    });

    /// <summary>
    /// The curve peaks at y = 240 / 4 - 632 / 2 + 240 / 4 = -196, just under the upper edge of the
    /// Pet node, which is 410 high. Its foot lies below the node, so no gap shows at the bottom.
    /// </summary>
    private const string Hill = "M-700 240Q0 -632 700 240Z";

    private static readonly (string, float)[] Glints =
        [("M-232 -120C-194 -140 -150 -156 -102 -167", 14), ("M-77 -171v.1", 13), ("M178 -148C202 -139 220 -131 238 -121", 11)];

    /// <summary>
    /// The hop is over at .36 of a clip that lasts 2, so the popcorn lies still for most of each
    /// round.
    /// </summary>
    private static readonly Clip Popping = new Clip()
        .Y(0, 0).Y(.18f, 26, EaseFunc.QuadraticEaseOut).Y(.36f, 0, EaseFunc.QuadraticEaseIn).Lasting(2).Loop();

    /// <summary>Everything but the screen, from the wall to the waiting pet.</summary>
    public static void Furnish(Node canvas, Node screen)
    {
        var face = new Node("Face", Rect.Bottom(0, 0).Shift(0, 226)) { new FacePortrait { Mood = "eager", Glance = new(0, -.6f) } };
        face.Scale = .86f;
        var popcorn = new Node("Popcorn", Rect.Bottom(176, 176).Shift(200, 16)) { new Image("services/popcorn") };
        popcorn.Angle = -8;
        var rightCurtain = new Node("RightCurtain", BuildCurtainRect(1)) { new Paper(Curtain) };
        // Mirrored about its pivot on the right screen edge, which turns the curtain inwards;
        // without this it would hang outside the screen.
        rightCurtain.LocalScale = new(-1, 1, 1);
        // From here the order is that of the layers, back to front: the valance has to come after
        // the curtains and the screen to cover their tops, and the face after the hill it sits on.
        canvas.Add(new Node("Wall", Rect.Fill()) { new Paper(Wall) });
        canvas.Add(new Node("LeftCurtain", BuildCurtainRect(0)) { new Paper(Curtain) });
        canvas.Add(rightCurtain);
        canvas.Add(screen);
        canvas.Add(new Node("Valance", Rect.Top(ValanceHeight)) { new Paper(Valance) });
        canvas.Add(new Node("Pet", Rect.Bottom(1400, 410)) { new Gel(Hill, Glints) });
        canvas.Add(face);
        canvas.Add(popcorn);
        popcorn.Play(Popping);
    }

    /// <summary>
    /// Full height at one edge, 0 for left and 1 for right. The pivot is the curtain's left side in
    /// both cases, so the right one relies on being mirrored.
    /// </summary>
    private static Rect BuildCurtainRect(float side) => new()
    {
        AnchorMin = new(side, 0), AnchorMax = new(side, 1), Pivot = new(0, .5f), SizeDelta = new Vector2(CurtainWidth, 0),
    };
}
