using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The slime's texture is turned towards a colour, always from how it was at first.</summary>
public partial class Slimer
{
    // Colours are stored with 8 bits a channel.
    private const float OneStep = 1.5f / 255;

    public bool OverrideTextureHue;
    public SKColorF TextureOverrideColor = SKColors.White;

    private SKColor[] reusablePixels = [];

    // Of the untinted texture.
    private TextureTones tones = new([]);

    public void ChangeSlimeColor(SKColorF col)
    {
        TextureOverrideColor = col;
        OverrideTextureHue = true;
        ChangeTextureHueSaturation(col);
    }

    /// <summary>From a hue and two offsets (-1..1) to the colour that tints by them.</summary>
    public static SKColorF ConvertSlimeTextureHSVToColor(float h, float s, float v) =>
        SKColorF.FromHsv(h * 360, (s + 1) / 2 * 100, (v + 1) / 2 * 100);

    /// <summary>The colour that leaves the texture as it is.</summary>
    public SKColorF OwnColor => SKColorF.FromHsv(tones.Hue * 360, 50, 50);

    /// <summary>Hue of the colour; its saturation and value count from the middle: half of each leaves them as they are.</summary>
    public void ChangeTextureHueSaturation(SKColorF colour)
    {
        if (Material?.MainTexture is not { } texture) return;
        Dye(reusablePixels, colour);
        texture.Pixels = reusablePixels;
        skin?.Retexture();
    }

    /// <summary>Fills the pixels with what the texture looks like in another colour.</summary>
    public void Dye(SKColor[] pixels, SKColorF colour)
    {
        var hsv = GameUtils.GetVector3ColorHSV(colour);
        bool isOwn = MathF.Abs(hsv.Y - .5f) < OneStep && MathF.Abs(hsv.Z - .5f) < OneStep;
        Recolour(pixels, isOwn ? tones.Pixels : tones.Dyeable, hsv.X, 2 * hsv.Y - 1, 2 * hsv.Z - 1);
    }

    public void ChangeArrayHueSaturation(SKColor[] pixels, float hue, float saturation, float value) =>
        Recolour(pixels, tones.Pixels, hue, saturation, value);

    private void Recolour(SKColor[] pixels, Vector3[] hsvs, float hue, float saturation, float value)
    {
        if (pixels.Length != hsvs.Length)
            throw new ArgumentException($"pixels array size differs from the texture's ({pixels.Length} != {hsvs.Length})");
        int side = (int)MathF.Sqrt(pixels.Length);
        if (side * side != pixels.Length)
            throw new InvalidOperationException($"Invalid texture size: {pixels.Length}");

        float shift = hue == -1 ? 0 : GameUtils.Mod(hue - tones.Hue, 1);
        TextureTones.ForEachPixel(pixels.Length, i =>
        {
            var hsv = hsvs[i];
            pixels[i] = (SKColor)SKColorF.FromHsv(
                GameUtils.Mod(shift + hsv.X, 1) * 360,
                Math.Clamp(hsv.Y + saturation, 0, 1) * 100,
                Math.Clamp(hsv.Z + value, 0, 1) * 100);
        });
    }

    /// <summary>What the slime looks like from afar, in full light.</summary>
    public SKColorF AverageColor => reusablePixels.Length > 0 ? GetAverage(reusablePixels) : SKColors.White;

    /// <summary>Hue of the average colour.</summary>
    public static float GetAverageHue(SKColor[] pixels) => GameUtils.GetColorHue(GetAverage(pixels));

    private static SKColorF GetAverage(SKColor[] pixels)
    {
        long red = 0, green = 0, blue = 0;
        foreach (var pixel in pixels)
        {
            red += pixel.Red;
            green += pixel.Green;
            blue += pixel.Blue;
        }
        float all = 255f * pixels.Length;
        return new SKColorF(red / all, green / all, blue / all);
    }

    private void InitTint(SlimeOverride<SKColorF> colour)
    {
        OverrideTextureHue |= colour.ApplyMode == SlimeOverrideMode.Store;
        TextureOverrideColor = colour.Get(TextureOverrideColor, SlimeOverrideMode.Store);
        reusablePixels = Material?.MainTexture?.Pixels ?? [];
        if (reusablePixels.Length == 0) return;
        tones = Stage.One<SlimeLooks>().Tones(Material!, reusablePixels);
        if (OverrideTextureHue || colour.ApplyMode == SlimeOverrideMode.View)
            ChangeTextureHueSaturation(colour.Get(TextureOverrideColor, SlimeOverrideMode.View));
    }
}
