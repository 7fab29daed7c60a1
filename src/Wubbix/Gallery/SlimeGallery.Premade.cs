/*
 * Gives the page of built-in slimes its buttons, which scroll to a shelf's sign, and marks the
 * shelf in view. CreateSlimeList empties buttons and premadeHeaders together before AddHeader adds
 * them anew, so both keep the order of the signs.
 */
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>The row of buttons above the built-in slimes, one for each group.</summary>
public sealed partial class SlimeGallery
{
    private const float PremadeButtonsHeight = 72;

    private static readonly PaperStyle GroupPaper = BuildGroupPaper(Palette.Cream, Palette.Sand), ChosenGroupPaper = BuildGroupPaper(Palette.Marigold, Palette.DeepMarigold);

    private readonly List<(Node Sign, Paper Face)> premadeHeaders = [];
    private readonly Node premadeButtons = new("Layout", Rect.Top(PremadeButtonsHeight)) { new Colour(SheetColour), new Row(10) { Align = new(.5f, .3f) } };

    private void AddPremadeButton(SlimeShelf shelf, Node sign)
    {
        var face = new Paper(GroupPaper);
        premadeHeaders.Add((sign, face));
        premadeButtons.Add(new Node("Group." + shelf.Title, Rect.Centre(122, 50))
        {
            face, new Button(() => pages[Group.Premade].ScrollTo(sign)), new ButtonSound(),
            new Node("Icon", Rect.Left(40, 40).Shift(3, 2)) { new Image(shelf.Icon) },
            new Node("Text", Rect.Fill(42, 0, 7, 5)) { new Label(shelf.Title, new TextStyle(12) { Weight = 140, SmallestSize = 8 }) },
        });
    }

    private void MarkPremadeGroup()
    {
        var page = pages[Group.Premade];
        // Takes the last sign that has come within one sign's height of the top: a sign at 600
        // counts once Top reaches 600 less that height. Before the first sign FindLastIndex gives
        // -1, raised to 0. At the end the last group wins, as a short shelf may never get to the
        // top.
        int inView = page.IsAtEnd ? premadeHeaders.Count - 1 : Math.Max(0, premadeHeaders.FindLastIndex(header => -header.Sign.Rect!.Position.Y <= page.Top + GallerySign.Height));
        for (int i = 0; i < premadeHeaders.Count; i++) premadeHeaders[i].Face.Style = i == inView ? ChosenGroupPaper : GroupPaper;
    }

    private static PaperStyle BuildGroupPaper(SKColor face, SKColor shade) =>
        new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(face, shade) { Edge = 4, Thickness = 5 }));
}
