/*
 * Paints the hill of jelly from fixed tables and one slope line, and only its depth follows the
 * sheet. Draw moves the origin to the hill's top, then works from back to front: shadow, body,
 * shades and lights, bubbles, sprinkles and at last the wet glints. The colours come from the
 * JellyTones passed in, except for the sprinkles and the white glints.
 */
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Look;

public sealed partial class JellyHill
{
    /// <summary>The jelly itself, with all that floats in it. Places count from the hill's top.</summary>
    private sealed record Body : JellyShape
    {
        /// <summary>
        /// The upper edge only, left open so that Draw can add the sides and the bottom. Its ends
        /// at -1200 and 1200 have to agree with the H-1200 there, or the left side would slant.
        /// </summary>
        private const string Slope = "M-1200 140C-800 136 -520 116 -320 86C-240 72 -190 6 0 0C190 6 240 72 320 86C520 116 800 136 1200 140";
        private const float Shadow = 9, Wetness = 1.3f;

        /// <summary>
        /// These follow the curve of Slope just below the edge, so they have to be moved along when
        /// it changes.
        /// </summary>
        private static readonly (string Line, float Width)[] Glints =
            [("M-234 86C-194 56 -150 36 -102 27", 13), ("M-78 23v.1", 11), ("M176 48C200 58 220 70 236 82", 9)];

        private static readonly (float X, float Y, float Size)[] Bubbles =
        [
            (-226, 172, 10), (-208, 194, 5), (220, 186, 8), (236, 208, 5), (-260, 262, 7), (260, 272, 6), (-212, 372, 8), (-196, 390, 4), (216, 316, 6), (260, 410, 9), (-264, 440, 5),
            (-420, 210, 9), (-480, 330, 6), (410, 230, 7), (500, 300, 10), (-700, 260, 8), (720, 250, 7),
        ];

        /// <summary>
        /// Counted from the hill's top whatever the depth. Draw sets no clip, so each has to lie
        /// below the slope at its x, which is at 86 for x 320.
        /// </summary>
        private static readonly (float X, float Y, float Degrees, SKColor Colour)[] Sprinkles =
        [
            (-260, 126, 30, Palette.Rose), (256, 142, 70, Palette.Marigold), (-250, 236, 120, Palette.Marigold), (266, 244, 20, Palette.Tomato), (-180, 226, 60, Palette.Tomato),
            (178, 228, 150, Palette.Rose), (-230, 330, 100, Palette.Marigold), (230, 360, 40, Palette.Rose), (-190, 420, 20, Palette.Rose), (170, 440, 120, Palette.Marigold),
            (-380, 160, 80, Palette.Tomato), (-540, 220, 20, Palette.Rose), (370, 170, 110, Palette.Marigold), (560, 210, 50, Palette.Tomato), (-760, 200, 140, Palette.Marigold),
            (800, 190, 10, Palette.Rose),
        ];

        public override void Draw(Sheet sheet, JellyTones tones)
        {
            var canvas = sheet.Canvas;
            float depth = sheet.Height;
            // Invariant matters here: with a decimal comma, a depth of 500.5 would be read as two
            // numbers of the path.
            string outline = Invariant($"{Slope}V{depth}H-1200Z");
            // The sheet's origin is in its middle; half the depth up, y 0 becomes the top edge.
            // All that follows relies on this shift.
            canvas.Translate(0, -depth / 2);
            sheet.Blur(outline, Shadow, .45f, 0, -7);
            using var shape = SKPath.ParseSvgPathData(outline);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Shader = SKShader.CreateLinearGradient(default, new(0, FadeDepth), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp),
            };
            canvas.DrawPath(shape, paint);
            DrawLight(canvas, tones);
            DrawBubbles(canvas, Bubbles, tones.Hi);
            DrawSprinkles(sheet, Sprinkles);
            DrawGlints(sheet);
        }

        private static void DrawLight(SKCanvas canvas, JellyTones tones)
        {
            // Shades are drawn first, so that the lights lie over them where they meet.
            SKColor light = tones.Hi.WithAlpha(230), shade = tones.Deep.WithAlpha(158);
            for (int side = -1; side <= 1; side += 2) DrawGlow(canvas, new(side * 268, 266), new(150, 90), 0, shade);
            DrawGlow(canvas, new(0, 560), new(260, 90), 0, shade);
            DrawGlow(canvas, new(-170, 106), new(90, 36), -28, light);
            DrawGlow(canvas, new(200, 116), new(80, 32), 24, light);
            DrawGlow(canvas, new(-204, 404), new(90, 40), -16, light);
            DrawGlow(canvas, new(220, 446), new(80, 34), 14, light);
        }

        private static void DrawGlints(Sheet sheet)
        {
            // One layer softens the glints together when it is restored, so the blur is applied
            // once and not line by line.
            using var soft = SKImageFilter.CreateBlur(Wetness, Wetness);
            using var layer = new SKPaint { ImageFilter = soft };
            sheet.Canvas.SaveLayer(layer);
            foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
            sheet.Canvas.Restore();
        }
    }
}
