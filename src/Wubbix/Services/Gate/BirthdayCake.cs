/*
 * Holds the drawings that AgeSelector puts on the nodes of its cake: the cake itself, the layer
 * for the chosen year and the light around that layer. Each is a function that paints on a sheet
 * whose zero point is the middle. On the sheet y grows downwards, while the positions of nodes
 * grow upwards.
 */
using SkiaSharp;

namespace Wubbix.Services;

/// <summary>The cake round the years of birth. Its layers stand still.</summary>
internal static class BirthdayCake
{
    private const string Icing = "M-142 -146Q-142 -172 -116 -172H116Q142 -172 142 -146V-132C142 -118 122 -118 120 -132C118 -142 98 -140 96 -128C94 -110 66 -110 64 -126C62 -138 40 -138 38 -126C36 -114 10 -114 8 -128C6 -142 -16 -140 -18 -126C-20 -106 -52 -106 -54 -126C-56 -140 -78 -138 -80 -128C-82 -114 -106 -116 -108 -130C-110 -142 -120 -140 -122 -130C-124 -120 -142 -120 -142 -132Z";

    private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
    [
        (-118, -150, 30, Palette.Cream), (-64, -152, 100, Palette.Marigold), (-26, -142, 20, Palette.Tomato), (30, -154, 140, Palette.Cream),
        (74, -144, 60, Palette.Marigold), (118, -148, 10, Palette.Tomato),
    ];

    private static readonly Cut Dough = new(new(0xFFF6C58C), new(0xFFE0A064)) { Edge = 6 };

    public static readonly PaperStyle Cake = new(static sheet =>
    {
        sheet.Cut(Sheet.Round(344, 26, 13, 0, 171), new Cut(new(0xFFFFD0C4), Palette.Rose) { Edge = 6 });
        // This layer reaches from 56 to 164 and the next from -164 to -56. The gap of 112 between
        // them takes the chosen layer, which AgeSelector makes 108 high.
        sheet.Cut(Sheet.Round(268, 108, 20, 0, 110), Dough);
        sheet.Cut(Sheet.Round(268, 108, 20, 0, -110), Dough);
        sheet.Cut(Icing, new Cut(Palette.Rose, Palette.DeepRose) { Edge = 5 });
        foreach (var (x, y, degrees, colour) in Sprinkles)
        {
            // Without saving and restoring, each sprinkle would be moved and turned on top of the
            // one before.
            sheet.Canvas.Save();
            sheet.Canvas.Translate(x, y);
            sheet.Canvas.RotateDegrees(degrees);
            sheet.Line("M-5 0H5", colour, 6);
            sheet.Canvas.Restore();
        }
    });

    public static readonly PaperStyle Chosen = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 28), new Cut(Palette.Cream, Palette.Sand) { Edge = 8, Thickness = 7 }.Floating(8)));

    /// <summary>Behind the chosen layer, to draw the eye there.</summary>
    public static readonly PaperStyle Glow = new(static sheet =>
    {
        // The paint holds native memory, so it is released after each drawing.
        using var light = new SKPaint { IsAntialias = true, Color = Palette.Marigold, ImageFilter = SKImageFilter.CreateBlur(8, 8) };
        sheet.Canvas.DrawRoundRect(-sheet.Width / 2, -sheet.Height / 2, sheet.Width, sheet.Height, 40, 40, light);
    });
}
