/*
 * Shows up to three album cards side by side and is filled again with new data as the list
 * scrolls. Build creates the cards and the marked free places once; SetData then sets or empties
 * each place from a CardRowData, and Hide switches the row off until the next SetData.
 */
namespace Wubbix.Gallery;

/// <summary>Three cards of the album beside each other.</summary>
public sealed class CardRow : Component, IScrollItem
{
    public const int Places = 3;
    public const float Height = 190;

    private const float CardDistance = 182;

    private static readonly PaperStyle FreePlace = new(static sheet =>
    {
        sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 20), new(0xFFF9E3CB));
        sheet.Dots(Sheet.Round(sheet.Width, sheet.Height, 20), Palette.DeepSand, 5, 14);
    });

    private readonly AlbumCard[] cards = [.. Enumerable.Range(0, Places).Select(static place => AlbumCard.Build(At(place, AlbumCard.Width, AlbumCard.Height)))];
    private readonly Node[] freePlaces = [.. Enumerable.Range(0, Places).Select(BuildPlace)];

    public static Node Build()
    {
        var row = new CardRow();
        var node = new Node("CardRow", Rect.Top(Height)) { row };
        foreach (var place in row.freePlaces) node.Add(place);
        foreach (var card in row.cards) node.Add(card.Node);
        return node;
    }

    /// <summary>Marks where a card will lie.</summary>
    public static Node BuildPlace(int place) => new("Place", At(place, 150, 166)) { new Paper(FreePlace) };

    public void Hide() => Node.Active = false;

    /// <summary>
    /// Takes only a CardRowData; another type throws at the cast.
    /// </summary>
    public void SetData(object data)
    {
        // Undoes an earlier Hide.
        Node.Active = true;
        var row = (CardRowData)data;
        for (int i = 0; i < Places; i++)
        {
            // Gives null past the end of a short list, so the leftover places are emptied and show
            // no card from the row's earlier data.
            var element = row.Cards.ElementAtOrDefault(i);
            cards[i].TapMode = row.Mode;
            if (element is null) cards[i].Unset();
            else cards[i].Set(element);
            // An offer row with two cards marks its third place; other rows leave it blank.
            freePlaces[i].Active = row.IsSpecialOffer && element is null;
        }
    }

    /// <summary>
    /// Places 0, 1 and 2 lie at -182, 0 and 182. The 1 is the middle place, so it must change if
    /// Places does.
    /// </summary>
    private static Rect At(int place, float width, float height) => Rect.Centre(width, height).Shift((place - 1) * CardDistance, 0);
}
