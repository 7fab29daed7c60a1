/*
 * Lays out reward cards in two sizes and lets one fly. Each exhibit builds its cards with a place
 * on the board, and Show hangs them on the canvas and fills them.
 */
namespace Screens;

/// <summary>Cards with what the player has won.</summary>
[Exhibits]
static class RewardCards
{
    private static CreateElement[] Elements =>
    [
        CreateData.Instance.AllFood["pizza"], CreateData.Instance.AllProtoColors["BerryPink"], CreateData.Instance.AllIrisColors["irisviolet"],
        CreateData.Instance.AllDecos["__deco_hearts"], CreateData.Instance.AllProtos["__proto_icy"],
    ];

    public static void Large(Stand stand)
    {
        // Two columns and three rows: i = 3 gives column 1 and row 1, so x = 440 and y = 620.
        for (int i = 0; i < 6; i++) Show(stand, i, NewItemCard.Build(Rect.OnBoard(160 + i % 2 * 280, 220 + i / 2 * 400, 248, 340), hasName: true));
    }

    public static void Small(Stand stand)
    {
        for (int i = 0; i < 6; i++) Show(stand, i, NewItemCard.Build(Rect.OnBoard(160 + i % 2 * 140, 220 + i / 2 * 140, 100, 100)));
    }

    public static void FlyInACurve(Stand stand)
    {
        var card = NewItemCardEnhanced.Build(Rect.OnBoard(160, 900, 200, 240));
        Show(stand, 0, card);
        card.SetCardTitle("New!");
        card.SetCardName(card);
        // Read after Show, when the card hangs on the canvas; both ends are points of the world.
        var (from, to) = (card.Node.Position, stand.Canvas.ToWorld(new(150, 350, 0)));
        stand.Later(.1f, () => card.FlyWithCurve(from, to, .6f));
    }

    private static void Show(Stand stand, int which, NewItemCard card)
    {
        stand.Canvas.Add(card.Node);
        // Five elements for six cards, so the card with index 5 shows coins.
        if (which < Elements.Length) card.SetElement(Elements[which]);
        else card.SetCoins(1200);
    }
}
