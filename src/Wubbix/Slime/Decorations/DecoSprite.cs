using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a piece of a decoration looks like. Pieces that look alike share one.</summary>
/// <param name="Queue">Pieces with a higher one lie on top.</param>
internal sealed record DecoSprite(string Picture, SKColor Colour, string Letter, SKColor LetterColour, int Queue)
{
    // The picture's side in a cell of the sheet: the rest is for the hollow that it lies in.
    public const float Share = .8f;

    // Height of a capital as a part of the picture's side.
    private const float LetterSize = .42f;

    public void Paint(SKCanvas canvas, SKRect cell)
    {
        float side = cell.Width * Share;
        var place = SKRect.Create(cell.MidX - side / 2, cell.MidY - side / 2, side, side);
        PaintHollow(canvas, place, SKColors.White.WithAlpha(120), shift: .035f, softness: .02f);
        PaintHollow(canvas, place, Palette.Ink.WithAlpha(120), shift: .008f, softness: .03f);
        Stage.Current.Pictures[Picture].Dyed(Colour).Paint(canvas, place, PictureStyle.Plain);
        if (Letter.Length > 0) Write(canvas, cell, side);
    }

    /// <summary>The jelly gives way to the piece: shade lies round it, and light on the hollow's lower edge.</summary>
    private void PaintHollow(SKCanvas canvas, SKRect place, SKColor colour, float shift, float softness)
    {
        float away = shift * place.Width, blur = softness * place.Width;
        using var filter = SKImageFilter.CreateDropShadowOnly(away / 2, away, blur, blur, colour);
        using var paint = new SKPaint { ImageFilter = filter };
        canvas.SaveLayer(paint);
        Stage.Current.Pictures[Picture].Paint(canvas, place, PictureStyle.Plain);
        canvas.Restore();
    }

    private void Write(SKCanvas canvas, SKRect cell, float side)
    {
        using var text = new TextLayout(Stage.Current.Lettering);
        using var ink = new SKPaint { IsAntialias = true };
        text.Arrange(Letter, new TextStyle(side * LetterSize) { Color = LetterColour, Weight = 170, ColorSpans = false });
        canvas.Save();
        canvas.Translate(cell.MidX, cell.MidY);
        text.Draw(canvas, ink);
        canvas.Restore();
    }
}
