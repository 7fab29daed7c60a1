using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>The body wears a picture, which may change while it is worn.</summary>
public partial class Slimer
{
    /// <summary>How the texture was before anybody dyed it, as a dye sees it: hue, saturation and value of each pixel.</summary>
    internal Vector3[] DyeableHSVs => tones.Dyeable;

    internal float DefaultTextureHue => tones.Hue;

    /// <summary>Lays a picture over the whole sheet, until another slime is loaded.</summary>
    public void Wear(SKBitmap picture)
    {
        var material = Material!;
        (material.MainTexture, material.IsPicture, material.TxScale, material.TxOffset) = (picture, true, Vector2.One, Vector2.Zero);
        skin?.Retexture();
    }

    /// <summary>To be called when the picture that is worn has changed.</summary>
    internal void ShowPaint() => skin?.Retexture();

    /// <summary>The point of the sheet, in the slime's own space, that lies under a point of the screen.</summary>
    public Vector2 PointUnder(Vector2 place)
    {
        var point = BehindMirror(ToSlime(place));
        return new(point.X, point.Y);
    }

    /// <summary>From a point of the sheet to its place on a picture that is worn: 0..1 to the right and up.</summary>
    internal static Vector2 PlaceOnPicture(Vector2 point) => PlaceOnTexture(new(point, 0));
}
