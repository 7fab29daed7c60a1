/*
 * Builds a page of the sticker book as a tree of nodes and draws its papers. Build calls the
 * constructor, which prepares the parts, and then hangs them into the tree; SetPage and the
 * effects later fill, show and move those same parts. Positions are written in board numbers,
 * which At turns into shifts from the middle of the page's paper, so the parts move along with the
 * page. The paper drawings likewise count from the middle of their sheet.
 */
using SkiaSharp;
using static System.FormattableString;

namespace Wubbix.Collections;

/// <summary>What a page looks like.</summary>
public sealed partial class StickerPuzzlePanel
{
    /// <summary>The paper's place on the board.</summary>
    public const float MiddleX = 308, MiddleY = 645, Width = 492, Height = 746;

    private const float PictureX = 308, PictureY = 626, PictureWidth = 440, PictureHeight = 528, PictureRadius = 16, FrameRadius = 18, BarWidth = 360;
    /// <summary>
    /// WindowOf finds a piece at row * Cols + col, so a page has to fit into this grid: row 1,
    /// column 2 is piece 5, and the last one is 8.
    /// </summary>
    private const int Rows = 3, Cols = 3;

    /// <summary>
    /// A cell is 440 / 3 = 146.7 wide and 528 / 3 = 176 high, which leaves 138.7 by 168 for a
    /// piece. The clip GapsClose stretches pieces by 1.058 and 1.048 to fill their cells, so its
    /// numbers must change with these.
    /// </summary>
    public const float PieceWidth = PictureWidth / Cols - StickerPiece.Gap, PieceHeight = PictureHeight / Rows - StickerPiece.Gap;

    /// <summary>An empty place is a faint print of what belongs there; a locked page lies in the dusk.</summary>
    private static readonly PictureStyle Missing = PictureStyle.TwoTones(new(0xFFD3A577), new(0xFFFFF0DA)), Dusk = PictureStyle.TwoTones(new(0xFF87507F), new(0xFFD3A9C9));

    private static readonly TextStyle TitleStyle = new(24) { Weight = 150 };
    private static readonly PaperStyle PagePaper = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 28), Palette.DeepSand);
        sheet.Fill(Sheet.Round(sheet.Width - 3, sheet.Height, 28, -1.5f), Palette.Cream);
    });

    private static readonly PaperStyle Tape = new(DrawTape), Places = new(DrawPlaces);
    private static readonly PaperStyle Sketch = new(static sheet => sheet.Dots(Sheet.Round(sheet.Width, sheet.Height, 20), Palette.DeepSand, 4, 15));
    private static readonly PaperStyle Frame = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, FrameRadius), new Cut(Palette.Paper)));
    private static readonly PaperStyle ShareSign = new(static sheet =>
    {
        sheet.Line("M9 -14L-9 -3L9 8", Palette.Paper, 5);
        // Strokes of almost no length but 14 thick put a heavy mark on each of the three points of
        // the line above.
        sheet.Line("M9 -14v.1M-9 -3v.1M9 8v.1", Palette.Paper, 14);
    });

    private readonly Label title = new(TitleStyle), progressText = new(new TextStyle(16) { Weight = 150, Steady = true });
    private readonly Bar progressBar = new() { Color = Palette.Marigold };
    /// <summary>
    /// SetPage gives all three the same image name; they differ in style and in the node that shows
    /// them.
    /// </summary>
    private readonly Image background = new() { Style = Missing }, dusk = new() { Style = Dusk }, fullPicture = new() { Style = PictureStyle.Plain };
    private readonly StickerPiece[] pieces = [.. Enumerable.Range(0, Rows * Cols).Select(_ => new StickerPiece())];
    private readonly Node glare = new Node("Glare", Rect.Centre(110, 900)) { new Colour(SKColors.White.WithAlpha(130)) }.Hidden();
    private readonly Particles progressSparkles = new("badge-filling");
    private readonly Node progressTip, lockedOverlay, lockPicture, finishedPicture, progress, shareButton;
    private readonly PageChest chest;

    private StickerPuzzlePanel(Action share, Action collect)
    {
        // The clip Unlocks finds its targets by the names "Lock" and "Window", so a new name here
        // or in Window has to be changed there too.
        lockPicture = new("Lock", Rect.Centre(200, 200).Shift(0, 6)) { new Image("marks/lock") };
        lockedOverlay = new("LockedOverlay", PictureArea()) { Window(PictureRadius, dusk), lockPicture };
        // At this slant the strip needs about 630 of its 900 to cross a picture 528 high, so its
        // ends stay out of sight.
        glare.Angle = -24;
        finishedPicture = new("FinishedPicture", PictureArea()) { new Paper(Frame), Window(FrameRadius, fullPicture, glare) };
        // FillTo moves this node along the bar, counted from the middle: a share of 0 puts it at
        // -180, .5 at 0 and 1 at 180. That holds because the bar is BarWidth wide as well.
        progressTip = new("Tip", Rect.Centre(0, 0)) { progressSparkles };
        progress = new("ProgressBar", At(276, 952, BarWidth, 38)) { progressBar, progressTip, new Node("ProgressText", Rect.Fill()) { progressText } };
        chest = PageChest.Build(At(486, 938, 102, 102), collect);
        shareButton = new("ShareButton", At(514, 382, 62, 62))
        {
            new Paper(PaperStyle.RoundButton), new Button(share), new ButtonSound("Flash"), new Node("Sign", Rect.Fill()) { new Paper(ShareSign) },
        };
    }

    /// <param name="share">The picture is full and shall be kept.</param>
    /// <param name="collect">The chest has been tapped.</param>
    public static StickerPuzzlePanel Build(Action share, Action collect)
    {
        var panel = new StickerPuzzlePanel(share, collect);
        var node = new Node("StickerPuzzlePanel", Rect.Fill())
        {
            panel, new Paper(PagePaper), BuildTitle(panel.title),
            new Node("BackgroundImage", PictureArea()) { Window(PictureRadius, panel.background), new Node("Places", Rect.Fill()) { new Paper(Places) } },
        };
        // Row by row, the same order that WindowOf and the debug switches count in: i = 5 gives
        // row 1, column 2.
        for (int i = 0; i < panel.pieces.Length; i++) node.Add(new Node("Piece", PieceArea(i / Cols, i % Cols)) { panel.pieces[i] });
        // The order matters, as later parts lie over earlier ones: the finished picture covers the
        // pieces, the dusk covers both, and the chest overlaps the right end of the bar.
        foreach (var part in (Node[])[panel.finishedPicture, panel.lockedOverlay, panel.progress, panel.chest.Node, panel.shareButton]) node.Add(part);
        return panel;
    }

    /// <summary>The last page, which is still being drawn.</summary>
    public static Node BuildToBeContinued() => new("StickersPuzzleTBC", Rect.Fill())
    {
        new Paper(PagePaper), BuildTitle(new Label("More soon!", TitleStyle)),
        new Node("Frame", At(MiddleX, 670, 440, 616)) { new Paper(Sketch) },
        new Node("Pet", At(MiddleX, 640, 340, 340)) { new Image("stickers/sketch") { Style = PictureStyle.Plain } },
        new Node("Pencil", At(440, 842, 170, 170)) { new Image("icons/pencil") },
    };

    private static Node BuildTitle(Label title)
    {
        // The row fits the tape to its text, so 100 is only the width to begin with. The padding
        // of 36 keeps the words off the torn ends, which cut 7 deep.
        var tape = new Node("Title", At(MiddleX, 316, 100, 52))
        {
            new Paper(Tape), new Row { FitsWidth = true, Padding = new(36, 0, 36, 0), Align = new(.5f, .5f) },
            new Node("Text", Rect.Centre(10, 50)) { title, new FitText(title) },
        };
        tape.Angle = 1.5f;
        return tape;
    }

    private static Node Window(float radius, Image picture, Node? above = null)
    {
        // What is passed as above becomes a child of the masked node, so the glare is cut off at
        // the picture's rounded edge.
        var window = new Node("Window", Rect.Fill()) { new Mask { Radius = radius }, new Node("Picture", Rect.Fill()) { picture } };
        if (above is not null) window.Add(above);
        return window;
    }

    /// <summary>
    /// Board y grows downwards and Shift goes upwards, hence the swapped subtraction: the title at
    /// y = 316 moves up by 329, the chest at 938 down by 293.
    /// </summary>
    private static Rect At(float x, float y, float width, float height) => Rect.Centre(width, height).Shift(x - MiddleX, MiddleY - y);
    private static Rect PictureArea() => At(PictureX, PictureY, PictureWidth, PictureHeight);

    /// <summary>
    /// The middle cell shares the picture's centre and the others lie one cell away: (0, 0) is
    /// centred at 161.3, 450.
    /// </summary>
    private static Rect PieceArea(int row, int col) =>
        At(PictureX + PictureWidth / Cols * (col - 1), PictureY + PictureHeight / Rows * (row - 1), PieceWidth, PieceHeight);

    /// <summary>A strip of sticky tape with torn ends.</summary>
    private static void DrawTape(Sheet sheet)
    {
        float x = sheet.Width / 2;
        // Five teeth of 8.7 and one of 8.5 make 52, the height of the title node; only the width
        // follows the sheet. Z draws the last tooth on the left. Invariant is needed because a
        // decimal comma would spoil the path.
        string strip = Invariant($"M{-x} -26H{x}l-7 8.7l7 8.7l-7 8.7l7 8.7l-7 8.7l7 8.5H{-x}l7 -8.5l-7 -8.7l7 -8.7l-7 -8.7l7 -8.7Z");
        sheet.Blur(strip, .6f, .16f, 0, 4);
        sheet.Fill(strip, Palette.Marigold);
        sheet.Dots(Invariant($"M{12 - x} -18H{x - 12}M{12 - x} 18H{x - 12}"), new(0xFFFFDF8C), 4, 9);
    }

    /// <summary>Where the pieces belong.</summary>
    private static void DrawPlaces(Sheet sheet)
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, col = sheet.Width / Cols / 2, row = sheet.Height / Rows / 2;
        // A sixth of the sheet on either side of the middle is where the three columns and rows
        // meet. The lines stop 8 short of the edge.
        sheet.Dots(Invariant($"M{-col} {8 - y}V{y - 8}M{col} {8 - y}V{y - 8}M{8 - x} {-row}H{x - 8}M{8 - x} {row}H{x - 8}"), Palette.DeepSand, 3, 9);
        sheet.Dots(Sheet.Round(sheet.Width, sheet.Height, PictureRadius), Palette.DeepSand, 3, 9);
    }
}
