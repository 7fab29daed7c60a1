using SkiaSharp;

namespace Wubbix.Ui;

/// <summary>Wide rays of light that turn slowly round their node and fade outwards: behind them is something to celebrate.</summary>
/// <param name="reach">Where the light has faded.</param>
public sealed class Beams(SKColor light, float reach = 1050) : Component, IUpdated, IDrawn
{
    private const float Length = 1500, DegreesPerSecond = 6;
    private const int Count = 15;

    /// <summary>For rooms that lie in the shade.</summary>
    private static readonly SKColor Rosy = new(0x6BF58FA6);

    private readonly SKPaint paint = new()
    {
        IsAntialias = true, Shader = SKShader.CreateRadialGradient(default, reach, [light, light.WithAlpha(0)], [.1f, 1], SKShaderTileMode.Clamp),
    };

    private readonly SKPath rays = Rays();

    public Beams() : this(Rosy, 640) { }

    public void Update() => Node.Angle -= DegreesPerSecond * Clock.Delta;

    public void Draw(Painter painter)
    {
        paint.Color = SKColors.White.WithAlpha((byte)(255 * painter.Opacity));
        painter.Canvas.DrawPath(rays, paint);
    }

    protected override void OnDestroy()
    {
        paint.Dispose();
        rays.Dispose();
    }

    private static SKPath Rays()
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < Count; i++)
        {
            path.MoveTo(0, 0);
            for (float side = -.25f; side <= .25f; side += .5f)
            {
                var (sin, cos) = MathF.SinCos((i + side) / Count * MathF.Tau);
                path.LineTo(Length * cos, Length * sin);
            }
            path.Close();
        }
        return path.Detach();
    }
}
