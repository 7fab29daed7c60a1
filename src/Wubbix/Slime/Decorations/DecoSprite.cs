using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>What a piece of a decoration looks like. Pieces that look alike share one.</summary>
/// <param name="Queue">Pieces with a higher one lie on top.</param>
internal sealed record DecoSprite(string Picture, PictureStyle Style, SKColor Colour, string Letter, SKColor LetterColour, int Queue)
{
    // The picture's side in a cell of the sheet: the rest is for the edge and the shadow.
    public const float Share = .8f;

    // Height of a capital as a part of the picture's side.
    private const float LetterSize = .42f;

    public void Paint(SKCanvas canvas, SKRect cell)
    {
        float side = cell.Width * Share;
        Stage.Current.Pictures[Picture].Dyed(Colour).Paint(canvas, SKRect.Create(cell.MidX - side / 2, cell.MidY - side / 2, side, side), Style);
        if (Letter.Length > 0) Write(canvas, cell, side);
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
