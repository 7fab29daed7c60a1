using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Puts what lies behind in the shade, more so towards the edges.</summary>
public sealed class RoomDimmer : Component, ITelling
{
    // On the drawing board: where it is brightest, and how far it gets darker.
    private const float LightAbove = 90, Reach = 820;

    // Panels end above a banner; the shade goes on behind it.
    private const float BehindBanner = 200;

    private static readonly SKColor Near = new(0xC774346B), Far = new(0xD13D1838);

    private readonly SKPaint paint = new()
    {
        Shader = SKShader.CreateRadialGradient(new(0, -LightAbove), Reach, [Near, Far], SKShaderTileMode.Clamp),
    };

    public void Tell(Painter painter) => painter.Tell(Shade(painter), 0);

    public void Draw(Painter painter)
    {
        paint.Color = SKColors.White.WithAlpha((byte)(255 * painter.Opacity));
        painter.Canvas.DrawRect(Shade(painter), paint);
    }

    private static SKRect Shade(Painter painter) => painter.Area with { Bottom = painter.Area.Bottom + BehindBanner };

    protected override void OnDestroy() => paint.Dispose();
}
