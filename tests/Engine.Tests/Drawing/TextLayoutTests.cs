/*
 * Lays out text in a fixed area and judges most results by the pixels they leave. `Arrange` makes
 * a layout with the stage's lettering, `Draw` paints it on a white bitmap, and `InkOn` turns that
 * bitmap into the rectangle of its dark pixels. Other checks ask the layout itself for its line
 * count, size, ink or caret.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class TextLayoutTests : StageFixture
{
    /// <summary>
    /// The bitmap made in `Draw` is 220 by 140, so 10 pixels stay free on every side and ink that
    /// leaves the area can be seen.
    /// </summary>
    private static readonly SKRect Area = SKRect.Create(10, 10, 200, 120);
    private readonly TextStyle style = new(20) { Color = SKColors.Black };

    [Fact]
    public void WrappedAndShrunkTextStaysInsideItsArea()
    {
        var wrapped = Arrange("The pet wants a bath, a biscuit and averyveryveryverylongwordthatfitsnowhere", style with { Size = 12, Wrap = true });
        Assert.True(wrapped.LineCount > 3);
        Assert.True(Area.Contains(InkOn(wrapped)), $"{InkOn(wrapped)}");

        var shrunk = Arrange("The pet wants a bath and a biscuit", style with { SmallestSize = 5 });
        Assert.Equal(1, shrunk.LineCount);
        // The style asks for 20, so 19 at most proves that the text shrank, and 5 is the smallest
        // size allowed.
        Assert.InRange(shrunk.Size, 5, 19);
        Assert.True(Area.Contains(InkOn(shrunk)), $"{InkOn(shrunk)}");
    }

    [Theory]
    [InlineData(TextAlign.Left, TextPlace.Top)]
    [InlineData(TextAlign.Centre, TextPlace.Middle)]
    [InlineData(TextAlign.Right, TextPlace.Bottom)]
    public void TheInkItselfIsLinedUp(TextAlign align, TextPlace place)
    {
        var ink = InkOn(Arrange("AHA", style with { Align = align, Place = place }));
        // The middle of the ink is compared, not its edge: ink 50 wide on the left should have its
        // middle at 10 + 25 = 35.
        float expectedX = align switch { TextAlign.Left => Area.Left + ink.Width / 2, TextAlign.Right => Area.Right - ink.Width / 2, _ => Area.MidX };
        float expectedY = place switch { TextPlace.Top => Area.Top + ink.Height / 2, TextPlace.Bottom => Area.Bottom - ink.Height / 2, _ => Area.MidY };
        Assert.Equal(expectedX, ink.MidX, 1f);
        Assert.Equal(expectedY, ink.MidY, 1f);
    }

    [Fact]
    public void SteadyNumbersKeepTheirPlace()
    {
        var steady = style with { Steady = true };
        // The ink is the same only if a 1 takes as much room as an 8 and the comma doesn't move.
        Assert.Equal(Arrange("1,111", steady).Ink, Arrange("8,888", steady).Ink);
    }

    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", true, true)]
    [InlineData("a<color=#FF0000>b</color>c", false, false)]
    [InlineData("a<color=#broken>b", true, false)]
    public void MarksColourWhatTheyEnclose(string text, bool obeys, bool isRed)
    {
        var layout = Arrange(text, style with { ColorSpans = obeys });
        using var picture = Draw(layout);
        Assert.Equal(isRed, picture.Pixels.Contains(SKColors.Red));
        // Marks that are obeyed take no room, which leaves only "abc". Ignored or broken ones are
        // laid out as text and make the line wider than 60.
        Assert.Equal(isRed, layout.Ink.Width < 60);
    }

    [Theory]
    [InlineData("e\u0301 n\u0303 \u0301")]
    [InlineData("مرحبا بك صديقي! שלום 12")]
    [InlineData("\ud83d\ude00 \ud800 \u200d\u0007 \U0010FFFD")]
    [InlineData("\n\n \r\n")]
    [InlineData("")]
    public void ForeignAndOddCharactersAreLaidOutLikeAnyOther(string text)
    {
        var layout = Arrange(text, style with { Size = 14, Wrap = true, SmallestSize = 4 });
        using var picture = Draw(layout);
        // Only text made of nothing but white space may leave the picture without black.
        Assert.Equal(!string.IsNullOrWhiteSpace(text), picture.Pixels.Contains(SKColors.Black));
    }

    [Theory]
    [InlineData("שלום 12", true)]
    [InlineData("שלום רב", true)]
    [InlineData("שלום abc", false)]
    public void TheSecondWordStandsOnTheSideToWhichOneReads(string text, bool isLeft)
    {
        var layout = Arrange(text, style);
        // Caret 6 lies inside the second word and caret 1 inside the first. Digits and Hebrew
        // after a Hebrew word stand to its left, but Latin letters stand to its right.
        Assert.Equal(isLeft, layout.CaretAt(6).X < layout.CaretAt(1).X);
    }

    private TextLayout Arrange(string text, TextStyle look)
    {
        var layout = new TextLayout(Stage.Lettering);
        layout.Arrange(text, look, Area);
        return layout;
    }

    /// <summary>
    /// The caller owns the bitmap and disposes it.
    /// </summary>
    private static SKBitmap Draw(TextLayout layout)
    {
        var bitmap = new SKBitmap(220, 140);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(SKColors.White);
        layout.Draw(canvas, paint);
        return bitmap;
    }

    /// <summary>Pixels that are more than a soft edge.</summary>
    private static SKRect InkOn(TextLayout layout)
    {
        using var picture = Draw(layout);
        var ink = SKRect.Empty;
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
            {
                // Black that covers less than half of a white pixel leaves its green above 128, so
                // faint edges don't count. Pure red has no green and does count.
                if (picture.GetPixel(x, y).Green > 128) continue;
                var pixel = SKRect.Create(x, y, 1, 1);
                // The first pixel replaces the empty rectangle, because a union with it would
                // stretch the ink to the corner at 0,0. Without dark pixels the result stays
                // empty.
                ink = ink.IsEmpty ? pixel : SKRect.Union(ink, pixel);
            }
        return ink;
    }
}
