using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Puts what lies behind in the shade, more so towards the edges.</summary>
public sealed class RoomDimmer : Component, IDrawn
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

    public void Draw(Painter painter)
    {
        paint.Color = SKColors.White.WithAlpha((byte)(255 * painter.Opacity));
        var area = painter.Area;
        area.Bottom += BehindBanner;
        painter.Canvas.DrawRect(area, paint);
    }

    protected override void OnDestroy() => paint.Dispose();
}
