using SkiaSharp;

namespace Wubbix.Look;

/// <summary>What a piece of jelly looks like, whatever its colours are.</summary>
internal abstract record JellyShape
{
    public abstract void Draw(Sheet sheet, JellyTones tones);

    /// <summary>A soft spot, lighter or darker than the jelly round it.</summary>
    protected static void DrawGlow(SKCanvas canvas, SKPoint middle, SKSize radius, float degrees, SKColor color)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(default, 1, [color, color.WithAlpha((byte)(color.Alpha * .62f)), color.WithAlpha(0)], [0, .45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.Save();
        canvas.Translate(middle);
        canvas.RotateDegrees(degrees);
        canvas.Scale(radius.Width, radius.Height);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }
}
