/*
 * Puts the book together as a tree of nodes: cover and pile below, above them a scroll view with
 * one slot for each page and a last one for pages to come. Build calls the constructor, hangs the
 * result into its node and returns the component. From then on the snap reports the slot in view
 * to ShowSlot, which moves the few panels between the slots and sets arrows and page number.
 */
namespace Wubbix.Collections;

/// <summary>The book: its cover stays still, only the paper turns.</summary>
public sealed partial class StickersCarousel
{
    private const float ArrowSize = 60;

    private static readonly PaperStyle Cover = new(DrawCover), Pile = new(DrawPile);

    /// <summary>
    /// Page i is shown by pool[i % PoolSize], so a page and its two neighbours, such as 4, 5 and 6
    /// with panels 1, 2 and 0, never claim the same panel.
    /// </summary>
    private readonly StickerPuzzlePanel[] pool;
    private readonly Node[] slots;
    private readonly ScrollView scroll;
    private readonly ImprovedScrollSnap snap;
    private readonly Node previous, next, pageNumber;
    private readonly Label pageNumberText = new(new TextStyle(14) { Weight = 145, Color = Palette.Paper });

    private StickersCarousel(Action share, Action collect)
    {
        pool = [.. Enumerable.Range(0, PoolSize).Select(_ => StickerPuzzlePanel.Build(share, collect))];
        slots = [.. Enumerable.Range(0, LastPage + 1).Select(i => new Node($"Slot{i}", Rect.Left(StickerPuzzlePanel.Width, StickerPuzzlePanel.Height)))];
        slots[^1].Add(StickerPuzzlePanel.BuildToBeContinued());
        // The same pairing as in Fill, so the first pages need no move. There must be at least
        // PoolSize slots, that is two pages, or the index runs past the array.
        for (int i = 0; i < PoolSize; i++) slots[i].Add(pool[i].Node);
        var content = new Node("StickersContent", Rect.Fill().PivotAt(0, .5f));
        foreach (var slot in slots) content.Add(slot);
        scroll = new(content) { Horizontal = true, Vertical = false };
        (previous, next) = (BuildArrow("MoveLeftButton", 40, "signs/previous", -2), BuildArrow("MoveRightButton", 560, "signs/next", 2));
        // Open calls Initialize itself, hence no start on its own. Without ReloadPage no panel
        // would follow to a new slot.
        snap = new() { InitializeOnStart = false, ShouldDistributePages = true, PrevButton = previous.Get<Button>(), NextButton = next.Get<Button>(), ReloadPage = ShowSlot };
        pageNumber = new("PagesText", Rect.OnBoard(StickerPuzzlePanel.MiddleX, 1042, 76, 34)) { new Paper(PaperStyle.RoundQuiet), new Node("Text", Rect.Fill(0, 0, 0, 3)) { pageNumberText } };
    }

    public static StickersCarousel Build(Action share, Action collect)
    {
        var carousel = new StickersCarousel(share, collect);
        _ = new Node("StickersCarousel", Rect.Fill())
        {
            carousel,
            new Node("Cover", Rect.OnBoard(300, 651, 560, 790)) { new TouchArea(), new Paper(Cover) },
            new Node("Pile", Rect.OnBoard(314, 651, 504, 758)) { new Paper(Pile) },
            new Node("StickersScrollRect", Rect.OnBoard(StickerPuzzlePanel.MiddleX, StickerPuzzlePanel.MiddleY, StickerPuzzlePanel.Width, StickerPuzzlePanel.Height))
            {
                new Mask { Radius = 28 }, carousel.scroll, carousel.snap, carousel.scroll.Content,
            },
            carousel.pageNumber, carousel.previous, carousel.next,
        };
        return carousel;
    }

    private static Node BuildArrow(string name, float x, string sign, float shift) => new(name, Rect.OnBoard(x, 624, ArrowSize, ArrowSize))
    {
        new Paper(PaperStyle.RoundButton), new Button { Margin = 10 },
        new Node("Sign", Rect.Centre(44, 44).Shift(shift, 3)) { new Image(sign) { Style = PictureStyle.Plain } },
    };

    /// <summary>Rose, with a sewn back of plum.</summary>
    private static void DrawCover(Sheet sheet)
    {
        float x = -sheet.Width / 2, y = -sheet.Height / 2;
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 44), new Cut(Palette.Rose, Palette.DeepRose) { Edge = 8, Thickness = 10 }.Floating(13, .4f), canvas =>
        {
            canvas.DrawRect(x, y, 36, sheet.Height, new() { Color = Palette.Plum });
            // On a cover 790 high the stitches start at -365 and come every 24, each 12 long.
            // Invariant keeps the decimal point, since a comma from the player's culture would
            // spoil the path.
            for (float seam = y + 30; seam < -y - 30; seam += 24) sheet.Line(FormattableString.Invariant($"M{x + 18} {seam}v12"), new(0xFFB87AA6), 4);
        });
    }

    /// <summary>The edges of all pages below the one in view.</summary>
    private static void DrawPile(Sheet sheet)
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 28), Palette.DeepSand);
        // 6 smaller but moved by -3, so the left and top edges meet the sheet below and a strip of
        // 6 shows on the other two sides.
        sheet.Fill(Sheet.Round(sheet.Width - 6, sheet.Height - 6, 28, -3, -3), Palette.Sand);
        sheet.Fill(Sheet.Round(StickerPuzzlePanel.Width, StickerPuzzlePanel.Height, 28, -6, -6), Palette.Cream);
    }
}
