using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// What a wet surface reflects for every way that it can face: the middle of the ball faces the viewer, its rim stands upright.
/// </summary>
public sealed class GlassBall : IDisposable
{
    public const int Side = 512;

    private const int Fields = 32;
    private const int FieldSide = Side / Fields;

    // Fields in which, or next to which, the ball isn't black.
    private readonly bool[] lit = new bool[Fields * Fields];

    /// <param name="own">The slime's own colour in full light.</param>
    public GlassBall(GlassLight[] lights, SKColorF own, SlimeMaterial material)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Black);
        canvas.Translate(Side / 2f, Side / 2f);
        canvas.Scale(Side / 2f);
        foreach (var light in lights)
            if (light.IsHighlight ? material.IsSpecularHighlight : material.IsReflection)
                light.Paint(canvas, own, 1 - material.Gloss, material.Metallic);
        Image = surface.Snapshot();
        FindLitFields();
    }

    public SKImage Image { get; }

    public bool IsLit(SKPoint place) =>
        lit[Field(place.X) + Field(place.Y) * Fields];

    public void Dispose() => Image.Dispose();

    private static int Field(float place) => Math.Clamp((int)(place / FieldSide), 0, Fields - 1);

    private void FindLitFields()
    {
        using var pixels = SKBitmap.FromImage(Image);
        var colours = pixels.Pixels;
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
