/*
 * Lays out the shop, while the other half of the class fills it and reacts to presses. Build makes
 * the panel with its product list and puts both into a popup frame whose close button calls Hide.
 * Rows share the shape that BuildRow gives them. Their names and tags are relied on later: Refresh
 * picks rows by STORE_ITEM, SetUp knows the rewarded row by its name, and the amount is found
 * under "CoinNum".
 */
using SkiaSharp;
using Wubbix.Ads;

namespace Wubbix.Progress;

/// <summary>The shop's sheet and its rows.</summary>
public sealed partial class StorePanel
{
    private const float RowWidth = 484, RowHeight = 128;

    private static readonly PopupLook Look = new("Gem shop", 560, 262) { Width = 548, RibbonWidth = 330, PetMood = "eager" };

    public static readonly TextStyle RowLetters = new(26) { Weight = 150, Align = TextAlign.Left };

    private static readonly PaperStyle RowPaper = BuildRowPaper(new(0xFFFFD9CF), new(0xFFFFC1B3));

    private readonly Node productList;

    private StorePanel() => productList = new("ProductList", Look.At(300, 132, RowWidth, RowHeight)) { BuildRewardedRow() };

    public static Node Build()
    {
        var panel = new StorePanel();
        return PopupFrame.Build("StorePanel", Look, panel, panel.productList, PaperButton.Close(Look.At(562, 10, 62, 62), panel.Hide));
    }

    /// <summary>Credits for a video, for a list here or in the gallery. <see cref="Refresh"/> fills it.</summary>
    public static Node BuildRewardedRow()
    {
        // Declared first because the button's callback captures it. The callback runs only on a
        // press, when the variable holds the finished row.
        Node row = null!;
        row = BuildRow(REWARDED_PRODUCT, RowPaper, "marks/credit", new Label("0", RowLetters),
            VideoButton.Build("FreeButton", Rect.Centre(162, 66).Shift(141, 4), "Free", AdFlow.BuyCoins, () => Instance!.BuyCoinsRewardedAd(row)));
        // Without the tag Refresh would pass over the row, and its amount would stay at "0".
        row.Tag = STORE_ITEM;
        return row;
    }

    /// <param name="button">At the right end.</param>
    public static Node BuildRow(string name, PaperStyle paper, string picture, Label text, Node button) => new(name, Rect.Centre(RowWidth, RowHeight))
    {
        new Paper(paper),
        new Node("Picture", Rect.Centre(92, 92).Shift(-172, 4)) { new Image(picture) },
        new Node("CoinNum", Rect.Centre(160, 50).Shift(-18, 4)) { text },
        button,
    };

    public static PaperStyle BuildRowPaper(SKColor face, SKColor shade) =>
        new(sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 34), new Cut(face, shade) { Thickness = 7 }));
}
