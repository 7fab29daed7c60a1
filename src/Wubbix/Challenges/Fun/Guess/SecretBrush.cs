using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>Paints white first; then the hidden color comes through.</summary>
internal sealed class SecretBrush(Slimer slimer, SKColorF color) : IBrush
{
    // Nearer than this the paint covers all that it can.
    private const float Rim = .36f;
    private const float CoverWhileStirring = .6f;

    // The color begins to show at this part of the way.
    private const float ColorBegins = 5 / 6f;

    private readonly SKColor[] finalPixels = Dye(slimer, color);

    public int Radius => 25;

    /// <summary>The player no longer stirs: every stroke counts in full.</summary>
    public bool IsFinal { get; set; }

    /// <summary>0 paints white, 1 the color itself.</summary>
    public float Strength { get; private set; }

    /// <param name="faded">How much of the way from the neutral jelly to the color has been stirred.</param>
    public void Reveal(float faded) => Strength = Math.Clamp((faded - ColorBegins) / (1 - ColorBegins), 0, 1);

    public float CoverAt(float closeness) => closeness > Rim ? 1 : (IsFinal ? 1 : CoverWhileStirring) * closeness / Rim;

    public SKColorF ColorAt(int pixel)
    {
        SKColorF final = finalPixels[pixel];
        return new(1 - Strength * (1 - final.Red), 1 - Strength * (1 - final.Green), 1 - Strength * (1 - final.Blue));
    }

    private static SKColor[] Dye(Slimer slimer, SKColorF color)
    {
        using var texture = slimer.Material!.MainTexture!.Copy();
        var pixels = texture.Pixels;
        slimer.Dye(pixels, color);
        texture.Pixels = pixels;
        using var small = SlimePainting.Shrink(texture);
        return small.Pixels;
    }
}
