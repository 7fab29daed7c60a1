namespace Wubbix.Gallery;

/// <summary>The cards of one row; a place without a card stays free.</summary>
public sealed class CardRowData
{
    /// <summary>What a tap on one of them does.</summary>
    public AlbumCard.Mode Mode { get; init; }

    /// <summary>Its free places stay marked for the cards to come.</summary>
    public bool IsSpecialOffer { get; init; }

    public List<CreateElement?> Cards { get; } = new(CardRow.Places);
}
