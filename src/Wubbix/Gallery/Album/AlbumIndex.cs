/*
 * Lays out the album's index tabs and moves the selected one up. Build makes one tab per part, and
 * a press reports the part's number without selecting it; the owner calls Select for that. Update
 * then eases each tab towards its height, so Select only stores a number. The first tab is the one
 * for free cards and carries their count.
 */
using SkiaSharp;

namespace Wubbix.Gallery;

/// <summary>The index tabs that stick out behind the album. The one whose cards are in view stands higher.</summary>
public sealed class AlbumIndex : Component, IUpdated
{
    private const float Pitch = 130.6f, Rise = 10, RiseSpeed = 12;

    private static readonly TextStyle Letters = new(12.5f) { Weight = 145, Color = Palette.Paper, OutlineWidth = 62, SmallestSize = 9 };

    /// <summary>
    /// In the order of the parts, so a part's number is also its index here.
    /// </summary>
    private readonly List<(Node Node, Label Text)> tabs = [];
    private readonly Label offerCount = new(new TextStyle(13) { Weight = 150, Color = Palette.Paper });
    private readonly Node offerMark;
    private int selected;

    private AlbumIndex() => offerMark = new("OfferCount", Rect.Top(30, 30).PivotAt(.5f, .5f).Shift(44, -2)) { new Paper(PaperStyle.Alert), new Node("Text", Rect.Fill(0, 0, 0, 3)) { offerCount } };

    /// <param name="parts">From left to right.</param>
    /// <param name="press">Told the number of the part.</param>
    public static AlbumIndex Build((string Icon, SKColor Face, SKColor Shade)[] parts, Action<int> press)
    {
        var index = new AlbumIndex();
        var node = new Node("CardAlbumMainHeader", Rect.Top(Canvas.BoardWidth, 120)) { index };
        for (int i = 0; i < parts.Length; i++)
        {
            // A copy for the lambda: the loop variable is shared by all turns, and each button
            // would report parts.Length.
            int part = i;
            var (icon, face, shade) = parts[i];
            var text = new Label(Letters with { Outline = shade });
            // Centres the tabs around the middle. Four parts lie at -195.9, -65.3, 65.3 and 195.9;
            // dividing by 2f keeps the half step that an even number needs.
            var tab = new Node("Index", Rect.Centre(116, 120).Shift(Pitch * (i - (parts.Length - 1) / 2f), 0))
            {
                new Paper(new PaperStyle(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(face, shade) { Edge = 5, Thickness = 5 }))),
                new Button(() => press(part)) { GivesWay = false }, new ButtonSound(),
                new Node("Icon", Rect.Top(44, 44).PivotAt(.5f, .5f).Shift(-32, -30)) { new Image(icon) },
                new Node("CollectedText", Rect.Top(62, 30).PivotAt(.5f, .5f).Shift(22, -30)) { text },
            };
            index.tabs.Add((tab, text));
            node.Add(tab);
        }
        // Needs at least one part, as an empty array throws here.
        index.tabs[0].Node.Add(index.offerMark);
        return index;
    }

    public void SetText(int part, string text) => tabs[part].Text.Text = text;

    public void Select(int part) => selected = part;

    /// <summary>How many cards are free now.</summary>
    /// <param name="isAlone">The album has nothing else.</param>
    public void ShowOffers(int count, bool isAlone)
    {
        // Starts at 1, so the tab for the free cards stays even when the others go.
        for (int i = 1; i < tabs.Count; i++) tabs[i].Node.Active = !isAlone;
        offerMark.Active = count > 0;
        offerCount.Text = "+" + count;
    }

    public void Update()
    {
        for (int i = 0; i < tabs.Count; i++)
        {
            var rect = tabs[i].Node.Rect!;
            // Covers a share of the remaining way each frame. At 60 frames a second the share is
            // .2, so a tab rises to 2, then 3.6, towards 10. Capped at 1, as a frame of .1 s would
            // give 1.2 and overshoot.
            float goal = i == selected ? Rise : 0, share = Math.Min(1, RiseSpeed * Clock.Delta);
            rect.Position = rect.Position with { Y = rect.Position.Y + (goal - rect.Position.Y) * share };
        }
    }
}
