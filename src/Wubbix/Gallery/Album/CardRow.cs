namespace Wubbix.Gallery;

/// <summary>Three cards of the album beside each other.</summary>
public sealed class CardRow : Component, IScrollItem
{
    public const int Places = 3;
    public const float Height = 190;

    private const float CardDistance = 182;

    private readonly AlbumCard[] cards = [.. Enumerable.Range(-1, Places).Select(static place => AlbumCard.Build(Rect.Centre(AlbumCard.Width, AlbumCard.Height).Shift(place * CardDistance, 0)))];

    public static Node Build()
    {
        var row = new CardRow();
        var node = new Node("CardRow", Rect.Top(Height)) { row };
        foreach (var card in row.cards) node.Add(card.Node);
        return node;
    }

    public void Hide() => Node.Active = false;

    public void SetData(object data)
    {
        Node.Active = true;
        var row = (CardRowData)data;
        for (int i = 0; i < Places; i++)
        {
            cards[i].TapMode = row.Mode;
            if (i < row.Cards.Count && row.Cards[i] is { } element) cards[i].Set(element);
            else cards[i].Unset();
        }
    }
}
