/*
 * Lays pictures out in rows with their names below and draws them on one white image. Arrange
 * first finds a rectangle for each picture and the size of the sheet; Of then draws by the same
 * index.
 */
using SkiaSharp;

namespace Screens;

/// <summary>Small pictures of everything on one sheet.</summary>
static class ContactSheet
{
    private const int CellHeight = 420, Gap = 12, Line = 24, WidestRow = 2400;

    private static readonly TextStyle Caption = TextStyle.Small with { SmallestSize = 7, Align = TextAlign.Left };

    public static SKImage Of(List<(string Name, SKImage Picture)> pictures)
    {
        var places = Arrange(pictures, out int width, out int height);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.White);
        using var name = new TextLayout(new Lettering(AssetFolder.Beside(AppContext.BaseDirectory)));
        using var ink = new SKPaint { IsAntialias = true };
        for (int i = 0; i < pictures.Count; i++)
        {
            var place = places[i];
            canvas.DrawImage(pictures[i].Picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            name.Arrange(pictures[i].Name, Caption, SKRect.Create(place.Left, place.Bottom, place.Width, Line));
            name.Draw(canvas, ink);
        }
        return surface.Snapshot();
    }

    private static SKRect[] Arrange(List<(string Name, SKImage Picture)> pictures, out int width, out int height)
    {
        var places = new SKRect[pictures.Count];
        float x = Gap, y = Gap, widest = 0;
        for (int i = 0; i < places.Length; i++)
        {
            var picture = pictures[i].Picture;
            // Scaled to a height of 420, so 600 by 1200 becomes 210 wide. A very wide picture is
            // held to 2376 and gets lower instead.
            float cell = Math.Min(picture.Width * (float)CellHeight / picture.Height, WidestRow - 2 * Gap);
            // The first picture of a row never wraps, which avoids empty rows. Cells of 210 fit
            // ten to a row.
            if (x > Gap && x + cell + Gap > WidestRow) (x, y) = (Gap, y + CellHeight + Line + Gap);
            places[i] = SKRect.Create(x, y, cell, cell * picture.Height / picture.Width);
            x += cell + Gap;
            widest = Math.Max(widest, x);
        }
        // The widest row already includes its right gap.
        width = (int)widest;
        // Y is the top of the last row, so its cell, caption and gap are added.
        height = (int)y + CellHeight + Line + Gap;
        return places;
    }
}
