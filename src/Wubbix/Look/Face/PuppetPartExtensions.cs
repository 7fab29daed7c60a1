using SkiaSharp;

namespace Wubbix.Look;

public static class PuppetPartExtensions
{
    /// <summary>Grows a small part out of its place: 0 isn't there, 1 is its full size.</summary>
    public static void Pop(this PuppetPart part, float size)
    {
        size = Math.Clamp(size, 0, 1);
        part.IsHidden = size < .05f;
        part.Place = SKMatrix.CreateScale(size, size);
    }

    /// <param name="turn">degrees, clockwise</param>
    public static void Put(this PuppetPart part, float x, float y, float size, float turn = 0)
    {
        part.IsHidden = size < .03f;
        part.Place = Placed(x, y, size, size, turn);
    }

    public static SKMatrix Placed(float x, float y, float width, float height, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return new SKMatrix(width * cos, -height * sin, x, width * sin, height * cos, y, 0, 0, 1);
    }
}
