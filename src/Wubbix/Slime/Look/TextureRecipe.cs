using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>How a texture is painted: layers of soft or crisp marks on a ground, which may be clear ("#00FFFFFF"). It is square and tiles without a seam.</summary>
public sealed record TextureRecipe(string Ground, TextureRecipe.Layer[] Layers)
{
    private const int Side = 512;
    private const int Seed = 4;

    public enum Mark
    {
        /// <summary>Blurred ovals.</summary>
        Cloud,

        /// <summary>Curved strokes, as when two colours are stirred.</summary>
        Swirl,

        /// <summary>Round spots: foam, beads or grains.</summary>
        Dot,
    }

    /// <param name="Size">Pixels across, on average.</param>
    /// <param name="Softness">0 crisp, 1 blurred as wide as the mark.</param>
    public sealed record Layer(Mark Mark, string Colour, float Opacity, int Count, float Size, float Softness = .3f);

    public SKBitmap Paint()
    {
        var random = new Random(Seed);
        var ground = SKColor.Parse(Ground);
        var texture = new SKBitmap(Side, Side, SKColorType.Rgba8888, ground.Alpha == 255 ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var canvas = new SKCanvas(texture);
        canvas.Clear(ground);
        foreach (var layer in Layers) Paint(canvas, layer, random);
        return texture;
    }

    private static void Paint(SKCanvas canvas, Layer layer, Random random)
    {
        using var blur = layer.Softness > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, layer.Size * layer.Softness) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColor.Parse(layer.Colour).WithAlpha((byte)(layer.Opacity * 255)),
            MaskFilter = blur,
            StrokeCap = SKStrokeCap.Round,
            IsStroke = layer.Mark == Mark.Swirl,
        };
        for (int i = 0; i < layer.Count; i++)
        {
            float size = layer.Size * (.5f + random.NextSingle());
            using var mark = Outline(layer.Mark, size, random);
            paint.StrokeWidth = size / 3;
            Stamp(canvas, mark, random.Next(Side), random.Next(Side), paint, reach: size + 3 * layer.Size * layer.Softness);
        }
    }

    private static SKPath Outline(Mark mark, float size, Random random)
    {
        using var path = new SKPathBuilder();
        if (mark == Mark.Swirl)
        {
            float bend = size * (2 * random.NextSingle() - 1);
            path.MoveTo(-2 * size, -bend);
            path.CubicTo(-size, bend, size, -2 * bend, 2 * size, bend);
        }
        else
        {
            float height = mark == Mark.Dot ? size : size * (.3f + .5f * random.NextSingle());
            path.AddOval(new SKRect(-size, -height, size, height));
        }
        return path.Detach();
    }

    /// <summary>What leaves one side comes in at the other.</summary>
    private static void Stamp(SKCanvas canvas, SKPath mark, float x, float y, SKPaint paint, float reach)
    {
        var area = mark.TightBounds;
        area.Inflate(reach, reach);
        for (int row = -1; row <= 1; row++)
        for (int column = -1; column <= 1; column++)
        {
            canvas.Save();
            canvas.Translate(x + column * Side, y + row * Side);
            if (!canvas.QuickReject(area)) canvas.DrawPath(mark, paint);
            canvas.Restore();
        }
    }
}
