using SkiaSharp;

namespace Wubbix.Look;

/// <summary>A piece of the pet among the paper.</summary>
/// <param name="outline">Counted from the middle of its node, y down.</param>
/// <param name="glints">Lines of light on it, with their widths.</param>
internal sealed class Gel(string outline, params (string Line, float Width)[] glints) : JellyPaper(new Piece(outline, glints))
{
    private sealed record Piece(string Outline, (string Line, float Width)[] Glints) : JellyShape
    {
        /// <summary>Lit from above left, over a soft shadow.</summary>
        public override void Draw(Sheet sheet, JellyTones tones)
        {
            sheet.Blur(Outline, 16, .5f, 0, 0);
            using var shape = SKPath.ParseSvgPathData(Outline);
            var box = shape.Bounds;
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Shader = SKShader.CreateLinearGradient(new(box.Left + .3f * box.Width, box.Top), new(box.Left + .6f * box.Width, box.Bottom), [tones.Top, tones.Mid, tones.Low], [0, .5f, 1], SKShaderTileMode.Clamp),
            };
            sheet.Canvas.DrawPath(shape, paint);
            DrawGlow(sheet.Canvas, shape, tones.Hi);
            foreach (var (line, width) in Glints) sheet.Line(line, SKColors.White, width);
        }

        /// <summary>Where the light falls on it.</summary>
        private static void DrawGlow(SKCanvas canvas, SKPath shape, SKColor light)
        {
            const float Right = .36f, Down = .14f, Size = .2f, Flatness = .4f;
            var box = shape.Bounds;
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            DrawGlow(canvas, new(box.Left + box.Width * Right, box.Top + box.Height * Down), new(box.Width * Size, box.Width * Size * Flatness), 0, light.WithAlpha(220));
            canvas.Restore();
        }
    }
}
