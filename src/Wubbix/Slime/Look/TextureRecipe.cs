using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>How a texture is painted: soft clouds on a ground. It is square and tiles without a seam.</summary>
public sealed record TextureRecipe(string Ground, TextureRecipe.Cloud[] Clouds)
{
    private const int Side = 512;
    private const int Seed = 4;

    /// <param name="Size">Pixels across, on average.</param>
    public sealed record Cloud(string Colour, float Opacity, int Count, float Size);

    public SKBitmap Paint()
    {
        var random = new Random(Seed);
        var texture = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(texture);
        canvas.Clear(SKColor.Parse(Ground));
        foreach (var cloud in Clouds) Paint(canvas, cloud, random);
        return texture;
    }

    private static void Paint(SKCanvas canvas, Cloud cloud, Random random)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, cloud.Size * .3f);
        using var paint = new SKPaint { Color = SKColor.Parse(cloud.Colour).WithAlpha((byte)(cloud.Opacity * 255)), MaskFilter = blur };
        for (int i = 0; i < cloud.Count; i++)
        {
            float x = random.Next(Side), y = random.Next(Side);
            float width = cloud.Size * (.4f + .8f * random.NextSingle()), height = cloud.Size * (.2f + .4f * random.NextSingle());
            // What leaves one side comes in at the other.
            for (int row = -1; row <= 1; row++)
            for (int column = -1; column <= 1; column++)
                canvas.DrawOval(x + column * Side, y + row * Side, width, height, paint);
        }
    }
}
