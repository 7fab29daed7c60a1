using System.Numerics;
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Collections;

/// <summary>How cards come out of whatever they were in: it trembles, light shoots up, and they whirl to their places.</summary>
internal static class CardBurst
{
    /// <summary>A shaft that widens upwards and fades.</summary>
    public static readonly PaperStyle Light = new(DrawLight);

    public static readonly Clip Leave = new Clip().Scale(.08f, 1.06f).Scale(.22f, .4f, Ease.Leave).Opacity(.12f, 1).Opacity(.22f, 0);

    /// <summary>Shakes faster and harder up to a moment.</summary>
    public static Clip Tremble(float until)
    {
        var clip = new Clip().Turn(0, 0);
        int side = 1;
        for (float at = .08f; at < until - .1f; at += .05f, side = -side) clip.Turn(at, side * 5 * at / until);
        return clip.Turn(until, 0);
    }

    /// <summary>For the shaft of light.</summary>
    public static Clip Flash(float at) => new Clip()
        .Opacity(0, 0).Opacity(at, 0).Opacity(at + .08f, 1).Opacity(at + .7f, .8f).Opacity(at + 1.2f, 0)
        .ScaleY(at, .1f).ScaleY(at + .16f, 1, EaseFunc.CubicEaseOut);

    /// <summary>A <see cref="TurningCard"/> shoots up, whirling, and lands face up in its place.</summary>
    /// <param name="from">Seen from that place.</param>
    public static Clip ShootOut(float start, Vector2 from)
    {
        const float Rise = .36f, Fall = .4f;
        float top = start + Rise, end = top + Fall;
        int side = MathF.Sign(from.X);
        return new Clip()
            .Opacity(0, 0).Opacity(start, 1, Ease.Hold)
            .X(0, from.X).X(start, from.X).X(end, 0)
            .Y(0, from.Y).Y(start, from.Y).Y(top, 96, EaseFunc.CubicEaseOut).Y(end, 0, EaseFunc.QuadraticEaseIn)
            .Turn(start, side * 30).Turn(top, -side * 12).Turn(end, 0)
            .ScaleY(0, .4f).ScaleY(start, .4f).ScaleY(top, .66f).ScaleY(end, 1.06f, EaseFunc.QuadraticEaseIn).ScaleY(end + .12f, 1)
            .ScaleX(0, .4f).ScaleX(start, .4f).ScaleX(start + .12f, -.5f).ScaleX(start + .24f, .6f).ScaleX(top, .66f)
            .ScaleX(top + .12f, 0, EaseFunc.SineEaseIn).ScaleX(end, 1.06f, EaseFunc.SineEaseOut).ScaleX(end + .12f, 1)
            .Of("Back").Show().Hide(top + .12f);
    }

    private static void DrawLight(Sheet sheet)
    {
        float x = sheet.Width / 2, y = sheet.Height / 2;
        using var shape = SKPath.ParseSvgPathData(Invariant($"M{-x * .35f} {y}L{-x} {-y}H{x}L{x * .35f} {y}Z"));
        SKColor gold = new(0xF2FFE7A6);
        using var soft = SKImageFilter.CreateBlur(8, 8);
        using var paint = new SKPaint { IsAntialias = true, ImageFilter = soft, Shader = SKShader.CreateLinearGradient(new(0, y), new(0, -y), [gold, gold.WithAlpha(0)], SKShaderTileMode.Clamp) };
        sheet.Canvas.DrawPath(shape, paint);
    }
}
