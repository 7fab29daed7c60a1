/*
 * Draws the puddle as one wide piece of paper that sways by itself and leans after the first
 * finger on the screen. Update only eases the lean; Draw adds the sway and places the paper, whose
 * picture stays the same meanwhile. Dye makes a new picture when the tones have changed, and Paint
 * lays shadow, gel, gleams and bits over each other in that order.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The puddle of jelly in which the road begins. It leans a little towards the fingers.</summary>
public sealed class JellySea : Component, IUpdated, IPrinted
{
    private const float Height = 124, Reach = 4, Swing = 3;

    private PaperStyle? paper;
    private JellyTones tones;
    /// <summary>
    /// Counts y upwards, at most Reach either way on both axes; Draw turns y round.
    /// </summary>
    private Vector2 lean;

    private JellySea() { }

    public static Node Build() => new("JellySea", Rect.Bottom(Height)) { new JellySea() };

    public void Update()
    {
        var goal = Vector2.Zero;
        if (Stage.Fingers.Count > 0)
        {
            // Runs from -.5 to .5 across the screen. A finger at three quarters of the width gives
            // .25, doubled .5, and so a lean of 2.
            var way = Stage.Fingers.Active[0].Position / Stage.Screen.Size - new Vector2(.5f);
            goal = Vector2.Clamp(way * 2, -Vector2.One, Vector2.One) * Reach;
        }
        // The exponent keeps the pace independent of the frame rate: about 95% of the way is done
        // after half a second, in however many frames.
        lean = Vector2.Lerp(lean, goal, 1 - MathF.Exp(-6 * Clock.RealDelta));
    }

    public void Draw(Painter painter)
    {
        Dye();
        var area = painter.Area;
        float swing = Swing * (float)Math.Sin(Clock.RealTime * 1.3);
        // Adds 11 on both sides, while lean and swing together shift the paper by 7 at most, so
        // its ends stay outside the area.
        area.Inflate(2 * Reach + Swing, 0);
        area.Offset(lean.X + swing, -lean.Y);
        // However far the road is pulled up, below is more sea.
        painter.Draw(new SKRect(area.Left, area.MidY, area.Right, area.Bottom + Canvas.BoardHeight), tones.Low);
        painter.Draw(paper, area);
    }

    protected override void OnEnable() => Dye();

    /// <summary>
    /// Draw asks here before it paints, so new tones show without an event, and equal ones keep the
    /// old paper. The lambda holds the local value, not the field, so a picture keeps the tones it
    /// was made for.
    /// </summary>
    [MemberNotNull(nameof(paper))]
    private void Dye()
    {
        var now = JellyTones.Now;
        if (paper is not null && tones == now) return;
        tones = now;
        paper = new(sheet => Paint(sheet, now));
    }

    private static void Paint(Sheet sheet, JellyTones tones)
    {
        var canvas = sheet.Canvas;
        using var shape = PaperWaves.Surface(sheet);
        using var shadow = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(90), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) };
        canvas.Translate(0, -5);
        canvas.DrawPath(shape, shadow);
        canvas.Translate(0, 5);
        using var gel = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, -sheet.Height / 2), new(0, sheet.Height / 2), [tones.Top, tones.Mid, tones.Low], [0, .45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, gel);
        // The surface's main wave is 300 long with crests at -150, 150, 450 and so on, where the
        // gleams belong. At x = 0 both calls would hit -150 and double its translucent glow, hence
        // the check.
        for (float x = 0; x < sheet.Width / 2 + 300; x += 300)
        {
            PaintGleam(canvas, x - 150, sheet, tones);
            if (x > 0) PaintGleam(canvas, -x - 150, sheet, tones);
        }
        PaintBits(canvas, sheet, tones);
    }

    /// <summary>Light on the crest of a wave.</summary>
    private static void PaintGleam(SKCanvas canvas, float x, Sheet sheet, JellyTones tones)
    {
        float y = -sheet.Height / 2;
        using var glow = new SKPaint { Shader = SKShader.CreateRadialGradient(new(0, 0), 90, [tones.Hi.WithAlpha(200), tones.Hi.WithAlpha(0)], SKShaderTileMode.Clamp) };
        canvas.Save();
        canvas.Translate(x, y + 46);
        // Flattens the circle to about 24 above and below its middle. The move comes before it, or
        // the place would be scaled too.
        canvas.Scale(1, .27f);
        canvas.DrawCircle(0, 0, 90, glow);
        canvas.Restore();
        sheet.Line(FormattableString.Invariant($"M{x - 52} {y + 23}C{x - 22} {y + 13} {x + 12} {y + 15} {x + 42} {y + 27}"), SKColors.White, 9);
        sheet.Line(FormattableString.Invariant($"M{x + 64} {y + 37}v.1"), SKColors.White, 8);
    }

    private static void PaintBits(SKCanvas canvas, Sheet sheet, JellyTones tones)
    {
        SKColor[] colours = [Palette.Rose, Palette.Marigold, Palette.Tomato];
        // A fixed seed puts the bits at the same places when the sheet is painted again in other
        // tones. One more draw from it would shift what follows.
        var random = new Random(8);
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (float x = -sheet.Width / 2 + 30; x < sheet.Width / 2; x += 50 + 40 * random.NextSingle())
        {
            float y = sheet.Height / 2 - 18 - 40 * random.NextSingle();
            if (random.Next(2) == 0)
            {
                (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Fill, tones.Hi.WithAlpha(100), 1.5f);
                float radius = 4 + 5 * random.NextSingle();
                canvas.DrawCircle(x, y, radius, paint);
                (paint.Style, paint.Color) = (SKPaintStyle.Stroke, tones.Hi);
                canvas.DrawCircle(x, y, radius, paint);
                continue;
            }
            (paint.Color, paint.StrokeWidth) = (colours[random.Next(3)], 6);
            // Half a turn covers all directions of a line, and DrawLine strokes whatever style the
            // last bubble left.
            var (sin, cos) = MathF.SinCos(MathF.PI * random.NextSingle());
            canvas.DrawLine(x - 5.5f * cos, y - 5.5f * sin, x + 5.5f * cos, y + 5.5f * sin, paint);
        }
    }
}
