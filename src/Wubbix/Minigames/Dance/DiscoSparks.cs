using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>Little squares of light that circle the mirror ball, larger and rounder the farther they are.</summary>
internal sealed class DiscoSparks : Component, IUpdated, IDrawn
{
    private const float DegreesPerSecond = 12, FirstRing = 150, RingWidth = 92;
    private const int Rings = 11;

    private static readonly SKColor[] Colours = [SKColors.White, new(0xFFFFD9F0), new(0xFFCFF6FF)];

    private float turn;

    public void Update() => turn = (turn + DegreesPerSecond * Clock.Delta) % 360;

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        for (int ring = 0; ring < Rings; ring++)
        {
            float radius = FirstRing + ring * RingWidth, size = 9 + ring * 1.3f;
            int count = 12 + 3 * ring;
            canvas.Save();
            // Rings go round in turns, so that no spokes can be seen.
            canvas.RotateDegrees((ring & 1) == 0 ? turn : -turn - 8);
            for (int i = 0; i < count; i++)
            {
                if ((i * 7 + ring * 3) % 5 == 0) continue;
                canvas.Save();
                canvas.RotateDegrees(360f * i / count);
                canvas.DrawRect(-size / 2, radius - size / 2, size, size * .8f, painter.Fill(Colours[(i + ring) % Colours.Length].WithAlpha((byte)(110 + (i * 53 + ring * 31) % 130))));
                canvas.Restore();
            }
            canvas.Restore();
        }
    }
}
