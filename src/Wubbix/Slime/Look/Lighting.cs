using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The light on the sheet in one frame.</summary>
/// <param name="ToLight">Unit vector from the sheet to the main light.</param>
public readonly record struct Lighting(Vector3 ToLight, SKColorF Color, float Intensity, float Ambient)
{
    public static float Brightness(SKColorF colour) => .3f * colour.Red + .59f * colour.Green + .11f * colour.Blue;
}
