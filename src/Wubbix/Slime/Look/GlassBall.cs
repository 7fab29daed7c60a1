using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// What a wet surface reflects for every way that it can face: the middle of the ball faces the viewer, its rim stands upright.
/// </summary>
public sealed class GlassBall
{
    private const int Side = 512;
    private const int Fields = 32;
    private const int FieldSide = Side / Fields;

    private readonly record struct Rgba(byte Red, byte Green, byte Blue, byte Alpha);

    // Fields in which, or next to which, the ball isn't black.
    private readonly bool[] lit = new bool[Fields * Fields];

    public GlassBall(GlassLight[] lights, SlimeMaterial material)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Black);
        canvas.Translate(Side / 2f, Side / 2f);
        canvas.Scale(Side / 2f);
        foreach (var light in lights)
            if (light.IsHighlight ? material.IsSpecularHighlight : material.IsReflection)
                light.Paint(canvas, 1 - material.Gloss);
        using var image = surface.Snapshot();
        Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        FindLitFields(image);
    }

    public SKShader Shader { get; }

    /// <summary>The pixel for a place on the ball, -1..1 from its middle, y up.</summary>
    public static SKPoint At(Vector2 place) => new((.5f + .5f * place.X) * Side, (.5f - .5f * place.Y) * Side);

    /// <summary>The place on the ball for a pixel, y down.</summary>
    public static Vector2 PlaceOf(SKPoint pixel) => new(pixel.X / Side * 2 - 1, pixel.Y / Side * 2 - 1);

    public bool IsLit(SKPoint pixel) => lit[Field(pixel.X) + Field(pixel.Y) * Fields];

    private static int Field(float pixel) => Math.Clamp((int)(pixel / FieldSide), 0, Fields - 1);

    private void FindLitFields(SKImage image)
    {
        using var pixels = image.PeekPixels();
        var colours = pixels.GetPixelSpan<Rgba>();
        for (int i = 0; i < colours.Length; i++)
        {
            if (colours[i] is { Red: < 3, Green: < 3, Blue: < 3 }) continue;
            int column = i % Side / FieldSide, row = i / Side / FieldSide;
            for (int y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, Fields - 1); y++)
            for (int x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, Fields - 1); x++)
                lit[x + y * Fields] = true;
        }
    }
}
