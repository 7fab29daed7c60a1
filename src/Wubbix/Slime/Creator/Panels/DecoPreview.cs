using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>One piece of the decoration that is being chosen, as a sticker in its colour.</summary>
internal sealed class DecoPreview : Component, IDrawn
{
    private readonly Label letter = new(new TextStyle(42) { Weight = 170, Color = Palette.Paper, ColorSpans = false });

    private DecoPreview() { }

    /// <summary>None shows nothing.</summary>
    public string? Picture { get; set; }

    public SKColorF Colour
    {
        get;
        set
        {
            field = value;
            letter.Style = letter.Style with { Color = DecoPiece.LetterColourOn(value) };
        }
    } = SKColors.White;
    public string Letter { set => letter.Text = value; }

    public static DecoPreview Build(string name, Rect rect, float turn)
    {
        var preview = new DecoPreview();
        _ = new Node(name, rect) { preview, preview.letter };
        preview.Node.Angle = turn;
        return preview;
    }

    /// <summary>Only the sticker's face is dyed, not its white edge.</summary>
    public void Draw(Painter painter)
    {
        if (Picture is null) return;
        var picture = Stage.Pictures[Picture];
        painter.Draw(picture, painter.Area, new PictureLook(PictureStyle.Sticker));
        painter.Draw(picture, painter.Area, new PictureLook(PictureStyle.Plain) { Tint = (SKColor)Colour });
    }
}
