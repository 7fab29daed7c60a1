using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The light on the sheet in one frame.</summary>
/// <param name="ToLight">Unit vector from the sheet to the main light.</param>
public readonly record struct Lighting(Vector3 ToLight, SKColorF Color, float Intensity, float Ambient)
{
    // A slime without much light around shows its forms, one with plenty shines evenly in its own colour.
    private const float Dim = .3f, Plenty = 1, OwnColour = .75f;

    /// <summary>What coloured light makes of white: half of all light comes from around and stays white.</summary>
    public SKColorF Tint => new((1 + Color.Red) / 2, (1 + Color.Green) / 2, (1 + Color.Blue) / 2);

    public static float Brightness(SKColorF colour) => .3f * colour.Red + .59f * colour.Green + .11f * colour.Blue;

    /// <summary>How strongly a place is lit, as <see cref="SlimeShades"/> count it.</summary>
    /// <param name="bulge">How far it stands out from what is round it, -1..1: the edge of a poke catches light, its ground loses it.</param>
    public float On(Vector3 normal, Vector3 position, float bulge)
    {
        float light = .12f + .6f * (Ambient - Dim)
            + .72f * (1 + .2f * (Intensity - 1)) * MathF.Max(0, Vector3.Dot(normal, ToLight))
            + (bulge > 0 ? .38f : .22f) * bulge
            - .07f * position.Z
            + .012f * position.Y; // it is lighter towards the top
        return light + (OwnColour - light) * Math.Clamp((Ambient - Dim) / (Plenty - Dim), 0, 1);
    }
}
