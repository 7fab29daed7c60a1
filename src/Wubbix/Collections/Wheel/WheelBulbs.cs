/*
 * Draws the bulbs on the wheel's rim in the pattern chosen by Now. Update only adds up the time,
 * and IsLit works out each bulb from it, so a change of rhythm needs no reset.
 */
using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>The bulbs on the wheel's rim: they take turns, run round while the disc turns, and all blink on a win.</summary>
internal sealed class WheelBulbs : Component, IUpdated, IDrawn
{
    /// <summary>
    /// A multiple of 4, so the running pattern closes without a seam.
    /// </summary>
    private const int Count = 24;
    private const float FromHub = 243, Size = 8.5f, Halo = 17;

    private static readonly SKColor Lit = new(0xFFFFF9DC), Dark = new(0xFFD9702A), Shine = new(0x66FFF0A8);

    private double time;

    public enum Rhythm { Calm, Running, Blinking }

    public Rhythm Now { get; set; }

    public void Update() => time += Clock.Delta;

    public void Draw(Painter painter)
    {
        for (int i = 0; i < Count; i++)
        {
            // Half a step aside: bulbs 0 and 23 stand 7.5 degrees right and left of the top.
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / Count);
            var place = new SKPoint(FromHub * sin, -FromHub * cos);
            bool isLit = IsLit(i);
            if (isLit) painter.Canvas.DrawCircle(place, Halo, painter.Fill(Shine));
            painter.Canvas.DrawCircle(place, Size, painter.Fill(isLit ? Lit : Dark));
        }
    }

    private bool IsLit(int bulb) => Now switch
    {
        Rhythm.Running => (bulb + (int)(time * 18)) % 4 == 0,
        Rhythm.Blinking => (int)(time * 6) % 2 == 0,
        _ => (bulb + (int)(time * 1.6)) % 2 == 0,
    };
}
