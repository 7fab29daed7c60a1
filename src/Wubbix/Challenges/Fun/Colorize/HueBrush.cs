using System.Numerics;
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Gives the jelly another hue and keeps its clouds. A stroke begins thin and faint, and grows while the finger moves.</summary>
internal sealed class HueBrush : IBrush
{
    private const float Thinnest = 10, Thickest = 22, Growth = 1.01f;
    private const float Faintest = .15f, Strongest = .5f, Strengthening = 1.05f;
    private const float RainbowStep = .02f;

    private readonly Vector3[] hsvs = new Vector3[SlimePainting.Side * SlimePainting.Side];
    private readonly float ownHue;
    private float radius = Thickest, strength = .4f;

    // Hue, and what is added to saturation and value.
    private Vector3 paint;

    public HueBrush(Slimer slimer)
    {
        ownHue = slimer.DefaultTextureHue;
        var texture = slimer.DyeableHSVs;
        int side = (int)MathF.Sqrt(texture.Length);
        for (int y = 0; y < SlimePainting.Side; y++)
        for (int x = 0; x < SlimePainting.Side; x++)
            hsvs[x + y * SlimePainting.Side] = texture[x * side / SlimePainting.Side + y * side / SlimePainting.Side * side];
    }

    public int Radius => (int)radius;
    public float Strength => strength;

    /// <summary>The hue goes once round the rainbow and on.</summary>
    public bool IsRainbow { get; set; }

    /// <summary>Half a saturation and half a value leave those of the jelly.</summary>
    public SKColor Dye
    {
        set
        {
            var hsv = GameUtils.GetVector3ColorHSV(value);
            paint = new(hsv.X, 2 * hsv.Y - 1, 2 * hsv.Z - 1);
        }
    }

    public void Begin() => (radius, strength) = (Thinnest, Faintest);

    public void GoOn() =>
        (radius, strength) = (Math.Clamp(radius * Growth, Thinnest, Thickest), Math.Clamp(strength * Strengthening, Faintest, Strongest));

    /// <summary>To be called after each dab.</summary>
    public void Turn()
    {
        if (IsRainbow) paint.X = GameUtils.Mod(paint.X + RainbowStep, 1);
    }

    public float CoverAt(float closeness) => strength * closeness;

    public SKColorF ColorAt(int pixel)
    {
        var own = hsvs[pixel];
        return SKColorF.FromHsv(
            GameUtils.Mod(own.X - ownHue + paint.X, 1) * 360,
            Math.Clamp(own.Y + paint.Y, 0, 1) * 100,
            Math.Clamp(own.Z + paint.Z, 0, 1) * 100);
    }
}
