using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a dye needs to know about a texture that nobody has dyed yet: hue, saturation and value of each pixel.</summary>
internal sealed class TextureTones(SKColor[] colours)
{
    /// <summary>Parts of a texture that are converted side by side.</summary>
    private const int Stripes = 16;

    // Average of a texture that is dyed with half a saturation and half a value.
    private const float DyedSaturation = .66f, DyedValue = .9f;

    private Vector3[]? dyeable;

    /// <summary>Those of the average colour.</summary>
    public float Hue { get; } = colours.Length > 0 ? Slimer.GetAverageHue(colours) : 0;

    public Vector3[] Pixels { get; } = Convert(colours);

    /// <summary>
    /// A dye covers alike whatever it is stirred into: pale textures become as full as others, and only hints remain of foreign hues.
    /// </summary>
    public Vector3[] Dyeable => dyeable ??= MakeDyeable();

    public void MakeReady() => dyeable ??= MakeDyeable();

    /// <summary>A quarter of a million of them would hold up the frame.</summary>
    public static void ForEachPixel(int count, Action<int> convert) => Parallel.For(0, Stripes, stripe =>
    {
        int end = (stripe + 1) * count / Stripes;
        for (int i = stripe * count / Stripes; i < end; i++) convert(i);
    });

    private static Vector3[] Convert(SKColor[] colours)
    {
        var pixels = new Vector3[colours.Length];
        ForEachPixel(pixels.Length, i => pixels[i] = GameUtils.GetVector3ColorHSV(colours[i]).AsVector3());
        return pixels;
    }

    private Vector3[] MakeDyeable()
    {
        var (way, saturation, value) = (Vector2.Zero, 0f, 0f);
        foreach (var pixel in Pixels)
        {
            var (sin, cos) = MathF.SinCos(pixel.X * MathF.Tau);
            way += pixel.Y * new Vector2(cos, sin);
            saturation += pixel.Y;
            value += pixel.Z;
        }
        float unity = way.Length() / MathF.Max(saturation, 1);
        float reach = .04f + .05f * (1 - unity);
        float fuller = DyedSaturation - saturation / Pixels.Length, brighter = DyedValue - value / Pixels.Length;
        var made = new Vector3[Pixels.Length];
        ForEachPixel(made.Length, i =>
        {
            var pixel = Pixels[i];
            float away = MathF.Sin((pixel.X - Hue) * MathF.Tau) / MathF.Tau;
            float hint = reach * MathF.Tanh(away / reach) * MathF.Min(pixel.Y / .1f, 1);
            made[i] = new(Hue + hint, pixel.Y + fuller, pixel.Z + brighter);
        });
        return made;
    }
}
