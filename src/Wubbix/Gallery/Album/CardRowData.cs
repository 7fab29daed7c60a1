namespace Wubbix.Gallery;

/// <summary>The cards of one row; a place without a card stays free.</summary>
public sealed class CardRowData
{
    public List<CreateElement?> Cards { get; } = new(CardRow.Places);
}
