/*
 * Draws a jelly mountain from one outline, with light, bubbles, sprinkles and glints laid over it.
 * Build puts the shape in a node whose upper edge lies at Top on the board; Draw then paints from
 * back to front. The outline and the tables of details share one set of coordinates, with zero at
 * the peak. The order of steps in Draw matters, since the clip set halfway through holds for all
 * that is painted after it.
 */
using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>The pet as a mountain of jelly that fills the window: the moles live in its belly.</summary>
internal sealed record MoleGround : JellyShape
{
    /// <summary>Its top on the drawing board, and how far it reaches.</summary>
    public const float Top = 196, Width = 2400, Height = 1500;

    /// <summary>
    /// Must agree with Width and Height: x runs from -1200 to 1200, and y from 0 at the peak down
    /// to 1500.
    /// </summary>
    private const string Outline = "M-1200 1500V1080C-800 1060 -520 980 -410 720C-330 520 -330 0 0 0C330 0 330 520 410 720C520 980 800 1060 1200 1080V1500Z";

    private static readonly (string Line, float Width)[] Glints = [("M-242 224C-228 170 -202 126 -166 92", 16), ("M-146 74v.1", 14), ("M182 94C204 118 220 146 230 176", 11)];

    private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
    [
        (-208, 324, 30, Palette.Rose), (220, 294, 70, Palette.Marigold), (-264, 564, 120, Palette.Marigold), (266, 584, 20, Palette.Tomato),
        (-260, 764, 60, Palette.Tomato), (262, 814, 150, Palette.Rose), (-94, 1040, 10, Palette.Marigold), (98, 1044, 100, Palette.Tomato),
    ];

    private static readonly (float X, float Y, float Size)[] Bubbles =
        [(-260, 364, 9), (-244, 384, 5), (252, 404, 8), (-256, 994, 10), (-236, 1016, 5), (256, 984, 7), (0, 1026, 6), (0, 564, 5)];

    public static Node Build() => new("Ground", Rect.OnBoard(Canvas.BoardWidth / 2, Top + Height / 2, Width, Height)) { new JellyPaper(new MoleGround()) };

    public override void Draw(Sheet sheet, JellyTones tones)
    {
        var canvas = sheet.Canvas;
        // Moves the origin from the middle of the node up to the peak, by 750 units, so that the
        // outline and the tables can count from there.
        canvas.Translate(0, -Height / 2);
        sheet.Blur(Outline, 9, .38f, 0, -8);
        using var shape = SKPath.ParseSvgPathData(Outline);
        using var jelly = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(-180, 0), new(80, 1100), [tones.Top, tones.Mid, tones.Low], [0, .45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, jelly);
        // Comes after the blurred outline, which has to spill over the edge; what follows must
        // stay inside the jelly.
        canvas.ClipPath(shape, antialias: true);
        DrawLight(canvas, tones);
        DrawBubbles(canvas, Bubbles, tones.Hi);
        DrawSprinkles(sheet, Sprinkles);
        foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
    }

    private static void DrawLight(SKCanvas canvas, JellyTones tones)
    {
        SKColor shade = tones.Deep.WithAlpha(130), light = tones.Top.WithAlpha(210);
        DrawGlow(canvas, new(0, 134), new(230, 150), 0, light);
        DrawGlow(canvas, new(-110, 44), new(130, 46), -24, tones.Hi.WithAlpha(220));
        // Gives side the values -1 and 1, for a mirrored pair of shadows at x = -285 and 285.
        for (int side = -1; side <= 1; side += 2) DrawGlow(canvas, new(side * 285, 620), new(110, 265), side * -7, shade);
        DrawGlow(canvas, new(0, 1094), new(330, 110), 0, shade);
        DrawGlow(canvas, new(0, 594), new(220, 120), 0, light);
        DrawGlow(canvas, new(0, 824), new(240, 100), 0, light);
    }
}
