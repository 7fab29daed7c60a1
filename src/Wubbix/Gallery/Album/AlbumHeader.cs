/*
 * Builds the coloured band above a group of album cards, with an icon, a title and either a count
 * or a timer at its right. Build makes the component and its node together and returns the
 * component, so the caller can set Collected later and reach the node through it. One text style,
 * outlined in the band's shade, serves the count and the timer, and the title varies it.
 */
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>A band over one kind of cards, with how many of them the player has.</summary>
public sealed class AlbumHeader : Component
{
    /// <summary>With the room that belongs to it.</summary>
    public const float Height = 44;

    /// <summary>
    /// Kept as a field because Collected changes it after Build.
    /// </summary>
    private readonly Label collectedText;
    private readonly TextStyle letters;

    private AlbumHeader(SKColor shade)
    {
        letters = new(13) { Weight = 140, Color = Palette.Paper, Outline = shade, OutlineWidth = 62, Align = TextAlign.Right, Steady = true };
        collectedText = new(letters);
    }

    public string Collected { set => collectedText.Text = value; }

    /// <param name="hasTimer">Counts down to the next cards; else it shows numbers.</param>
    public static AlbumHeader Build(string title, string icon, SKColor face, SKColor shade, bool hasTimer = false)
    {
        // Made first, since the nodes below take its label and letters.
        var header = new AlbumHeader(shade);
        var band = new PaperStyle(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 18), new Cut(face, shade) { Edge = 4, Thickness = 3.5f }));
        var node = new Node("AlbumHeader", Rect.Top(Height))
        {
            header,
            new Node("Band", Rect.Top(512, 36).Shift(0, -3))
            {
                new Paper(band),
                new Node("Icon", Rect.Left(50, 50).PivotAt(.5f, .5f).Shift(26, 2)) { new Image(icon) },
                new Node("Title", Rect.Left(280, 32).Shift(60, 2)) { new Label(title, header.letters with { Size = 16, Weight = 145, Align = TextAlign.Left }) },
                new Node("CollectedText", Rect.Right(160, 30).Shift(-20, 2)) { header.collectedText },
            },
        };
        // Looks the band up by the name given above, so both must change together. The timer takes
        // the same right edge as CollectedText, so a header with a timer should leave Collected
        // empty.
        if (hasTimer) node.Find("Band")!.Add(BuildTimer(header.letters));
        return header;
    }

    private static Node BuildTimer(TextStyle letters) => new("Timer", Rect.Right(130, 32).Shift(-20, 2))
    {
        new SpecialOfferTimer(isHeaderTimer: true),
        new Node("TimerFrame", Rect.Fill())
        {
            new Node("Clock", Rect.Left(32, 32)) { new Image("marks/clock") }, new Node("TimerText", Rect.Fill()) { new Label(letters) },
        },
    };
}
