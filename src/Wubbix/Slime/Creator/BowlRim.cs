using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Where the slime meets its bowl: the rim's shadow, and the light that runs along the edge of what is wet.</summary>
internal sealed class BowlRim(Slimer slimer) : Component, ITelling
{
    private const float ShadowWidth = .16f;

    // The shadow is wider on one side.
    private const float BroadestShadow = 1.5f * ShadowWidth;

    private static readonly SKColor Shadow = new(0xA04A2238), Nothing = new(0x004A2238), Shine = new(0x90FFFFFF);

    private readonly SKPaint shadow = new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = BroadestShadow, BlendMode = SKBlendMode.Multiply,
        Shader = SKShader.CreateRadialGradient(new(.03f, .06f), 1.02f, [Nothing, Shadow], [1 - ShadowWidth, 1], SKShaderTileMode.Clamp),
    };
    private readonly SKPaint shine = new() { IsAntialias = true, IsStroke = true, StrokeWidth = .02f, StrokeCap = SKStrokeCap.Round, Color = Shine };

    public void Tell(Painter painter)
    {
        if (slimer.SlimeChildren.Active) painter.Tell(new(-slimer.SurfaceRadius, -slimer.SurfaceRadius, slimer.SurfaceRadius, slimer.SurfaceRadius), 0);
    }

    public void Draw(Painter painter)
    {
        // Without a slime the bowl's own drawing shows its inside.
        if (!slimer.SlimeChildren.Active) return;
        painter.Canvas.Save();
        painter.Canvas.Scale(slimer.SurfaceRadius);
        painter.Canvas.DrawCircle(0, 0, 1 - BroadestShadow / 2, shadow);
        var edge = new SKRect(-.955f, -.955f, .955f, .955f);
        painter.Canvas.DrawArc(edge, 20, 95, false, shine);
        painter.Canvas.DrawArc(edge, 195, 40, false, shine);
        painter.Canvas.Restore();
    }

    protected override void OnDestroy()
    {
        shadow.Dispose();
        shine.Dispose();
    }
}
