using SkiaSharp;

namespace Wubbix.Collections;

/// <summary>A sticker of the book: one piece of a page's picture, cut out with a white edge.</summary>
public sealed class StickerPiece : Component, IPrinted
{
    /// <summary>Between two pieces on a page.</summary>
    public const float Gap = 8;

    private readonly SKRoundRect window = new();

    /// <summary>None shows nothing.</summary>
    public StickerPlace? Place { get; set; }

    /// <summary>It isn't stuck on yet and throws a long shadow.</summary>
    public bool IsLifted { get; set; }

    public void Draw(Painter painter)
    {
        if (Place is not { } at) return;
        var paper = StickerPaper.At(at);
        painter.Draw(IsLifted ? paper.Lifted : paper.Flat, painter.Area);
        window.SetRectRadii(painter.Area, paper.Corners);
        painter.Clip(window);
        painter.Draw(Stage.Pictures[at.Page.Image], WholePicture(painter.Area, at), new PictureLook(PictureStyle.Plain));
        painter.Unclip();
    }

    /// <summary>Where the page's picture lies so that its piece shows here.</summary>
    private static SKRect WholePicture(SKRect area, StickerPlace at)
    {
        float width = area.Width + Gap, height = area.Height + Gap;
        return SKRect.Create(area.MidX - width * (at.Col + .5f), area.MidY - height * (at.Row + .5f), width * at.Page.Cols, height * at.Page.Rows);
    }
}
