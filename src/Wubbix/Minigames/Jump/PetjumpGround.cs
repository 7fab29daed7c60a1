/*
 * Builds the scenery that PetjumpGame puts behind coins and bars and that PetjumpPlayer lowers as
 * the pet climbs. One shared paper style paints it in the coordinates of the drawing board, from
 * back to front: lollipops, back hill, front hill with its spots.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Candy hills with lollipop trees at the foot of the tower.</summary>
public static class PetjumpGround
{
    private const float Width = 2880, Height = 700;

    /// <summary>
    /// Both hills run from -1160 to 1760, while the sheet covers 300 ± 1440, or -1140 to 1740.
    /// Their upright sides therefore lie 20 units outside it.
    /// </summary>
    private const string BackHill = "M-1160 1800V1200C-900 1130 -600 1150 -400 1200C-250 1236 -110 1257 -30 1214C70 1160 180 1150 290 1186C400 1222 520 1150 630 1180C740 1210 1000 1150 1200 1170C1400 1190 1600 1150 1760 1190V1800Z";
    private const string FrontHill = "M-1160 1800V1230C-900 1280 -140 1274 -30 1250C80 1226 200 1214 300 1214C400 1214 520 1226 630 1250C740 1274 1300 1210 1760 1250V1800Z";

    private static readonly (float X, float Y, float Radius, SKColor Colour, SKColor Shade)[] Lollipops =
    [
        (58, 1106, 34, Palette.Rose, Palette.DeepRose), (548, 1084, 40, Palette.Marigold, Palette.DeepMarigold), (392, 1140, 24, Palette.Tomato, Palette.DeepTomato),
        (-140, 1100, 42, Palette.Marigold, Palette.DeepMarigold), (-330, 1120, 30, Palette.Tomato, Palette.DeepTomato), (-560, 1070, 40, Palette.Rose, Palette.DeepRose),
        (760, 1110, 34, Palette.Rose, Palette.DeepRose), (930, 1090, 40, Palette.Tomato, Palette.DeepTomato), (1180, 1080, 36, Palette.Marigold, Palette.DeepMarigold),
    ];

    private static readonly (float X, float Y, float Size)[] Spots =
        [(70, 1270, 12), (150, 1250, 8), (236, 1276, 10), (420, 1262, 12), (520, 1282, 9), (-120, 1276, 11), (-300, 1268, 8), (-520, 1284, 12), (740, 1286, 10), (940, 1290, 8), (1180, 1276, 12)];

    private static readonly PaperStyle Ground = new(Draw);

    /// <summary>
    /// PetjumpPlayer overwrites the position of the outer node, which is why the place on the board
    /// belongs to the inner one.
    /// </summary>
    public static Node Build() => new("NearBG", Rect.Centre(0, 0)) { new Node("Ground", Rect.OnBoard(300, 1300, Width, Height)) { new Paper(Ground) } };

    /// <summary>Places are those of the drawing board.</summary>
    private static void Draw(Sheet sheet)
    {
        sheet.Canvas.Save();
        // Undoes the place given in Build, so the two must change together: a lollipop at (58,
        // 1106) is drawn at (-242, -194) on the sheet.
        sheet.Canvas.Translate(-300, -1300);
        // Drawn before the hills, which then cover the lower ends of the sticks.
        foreach (var (x, y, radius, colour, shade) in Lollipops) DrawLollipop(sheet, x, y, radius, new Cut(colour, shade) { Edge = 5 });
        sheet.Cut(BackHill, new Cut(Palette.Apricot, Palette.DeepApricot) { Thickness = -10 }.Floating(6));
        sheet.Cut(FrontHill, new Cut(Palette.Tomato, Palette.DeepTomato) { Thickness = -10 }.Floating(6), DrawSpots);
        sheet.Canvas.Restore();
    }

    private static void DrawLollipop(Sheet sheet, float x, float y, float radius, Cut sugar)
    {
        // The stick is 180 long and centred 90 below the head, so it starts at the head's centre,
        // hidden by the sugar drawn next.
        sheet.Cut(Sheet.Round(10, 180, 4, x, y + 90), new Cut(Palette.Cocoa) { Edge = 4, Lift = 2 });
        sheet.Cut(Sheet.Round(2 * radius, 2 * radius, radius, x, y), sugar, canvas =>
        {
            canvas.Translate(x, y);
            // The swirl is drawn for a radius of 1. Dividing the line width by the radius keeps it
            // at 6 units on every size: 6 / 40 * 40.
            canvas.Scale(radius);
            sheet.Line("M.1 0C.3 -.4 -.5 -.5 -.5 .1C-.5 .8 .7 .7 .66 -.1", Palette.Cream.WithAlpha(190), 6 / radius);
        });
    }

    private static void DrawSpots(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xFFFF8A78) };
        foreach (var (x, y, size) in Spots) canvas.DrawOval(x, y, size, size * .6f, paint);
    }
}
