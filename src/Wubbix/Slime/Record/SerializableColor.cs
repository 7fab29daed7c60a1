/*
 * Holds a colour as four floats in public fields, which is what the object-graph files store, and
 * converts implicitly from and to Skia's colours.
 */
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>A colour as stored with slimes.</summary>
public struct SerializableColor(float r, float g, float b, float a)
{
    public float R = r;
    public float G = g;
    public float B = b;
    public float A = a;

    public static implicit operator SKColorF(SerializableColor colour) => new(colour.R, colour.G, colour.B, colour.A);
    public static implicit operator SerializableColor(SKColorF colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    /// <summary>
    /// Goes through SKColorF, which turns bytes into fractions: 255 becomes 1, and 51 becomes .2.
    /// </summary>
    public static implicit operator SerializableColor(SKColor colour) => (SKColorF)colour;

    public override readonly string ToString() => $"Color({R}, {G}, {B}, {A})";
}
