using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>Shows a slime in its jar. Until the picture is ready there is an empty jar with three dots.</summary>
public sealed class JarView : Component, IPrinted
{
    /// <summary>Of a jar on a shelf.</summary>
    public const float Width = 187, Height = Width * JarPrinter.Height / JarPrinter.Width;

    private const string Empty = "gallery/jar-cream";
    private static readonly PictureStyle EmptyStyle = PictureStyle.WithEdge(6, JarPrinter.Width);

    public string Slime { get; set; } = "";

    public void Draw(Painter painter)
    {
        float unit = painter.Area.Width / JarPrinter.Width;
        float scale = unit * painter.PixelScale;
        // While it is only about to grow, or its place isn't known yet, there is no size to paint.
        if (!(scale > 0)) return;
        if (Slime.Length > 0 && JarPictures.Instance.Of(Slime, scale) is { } jar)
        {
            var place = new SKRect(jar.Area.Left * unit, jar.Area.Top * unit, jar.Area.Right * unit, jar.Area.Bottom * unit);
            place.Offset(painter.Area.MidX, painter.Area.MidY);
            painter.Draw(jar.Image, place);
            return;
        }
        painter.Draw(Stage.Pictures[Empty], painter.Area, new PictureLook(EmptyStyle));
        for (int i = -1; i <= 1; i++) painter.Canvas.DrawCircle(painter.Area.MidX + 24 * unit * i, painter.Area.MidY + 18 * unit, 6 * unit, painter.Fill(Palette.Biscuit));
    }
}
