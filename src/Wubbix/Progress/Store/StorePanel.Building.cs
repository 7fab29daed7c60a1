using SkiaSharp;
using Wubbix.Ads;

namespace Wubbix.Progress;

/// <summary>The shop's sheet and its rows.</summary>
public sealed partial class StorePanel
{
    private const float RowWidth = 484, RowHeight = 128;

    private static readonly PopupLook Look = new("Gem shop", 560, 262) { Width = 548, RibbonWidth = 330, PetMood = "eager" };

    private static readonly PaperStyle RowPaper = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 34), new Cut(new SKColor(0xFFFFD9CF), new SKColor(0xFFFFC1B3)) { Thickness = 7 }));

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
        Node row = null!;
        row = new(REWARDED_PRODUCT, Rect.Centre(RowWidth, RowHeight))
        {
            new Paper(RowPaper),
            new Node("Gem", Rect.Centre(92, 92).Shift(-172, 4)) { new Image("marks/credit") },
            new Node("CoinNum", Rect.Centre(160, 50).Shift(-18, 4)) { new Label("0", new TextStyle(26) { Weight = 150, Align = TextAlign.Left }) },
            VideoButton.Build("FreeButton", Rect.Centre(162, 66).Shift(141, 4), "Free", AdFlow.BuyCoins, () => Instance!.BuyCoinsRewardedAd(row)),
        };
        row.Tag = STORE_ITEM;
        return row;
    }
}
