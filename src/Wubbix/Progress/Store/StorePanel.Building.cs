using SkiaSharp;

namespace Wubbix.Progress;

/// <summary>The shop's sheet and its rows.</summary>
public sealed partial class StorePanel
{
    private const float RowWidth = 484, RowHeight = 128;

    private static readonly PopupLook Look = new("Gem shop", 560, 262) { Width = 548, RibbonWidth = 330, PetMood = "eager" };

    private static readonly PaperStyle RowPaper = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 34), new Cut(new SKColor(0xFFFFD9CF), new SKColor(0xFFFFC1B3)) { Thickness = 7 }));

    private static readonly SKColor[] Dots = [Palette.Tomato, Palette.Marigold, Palette.Rose];

    private readonly Node productList, rewardedRow, freeButton, loadingRV;

    private StorePanel()
    {
        freeButton = PaperButton.Video("Button", Rect.Centre(162, 66).Shift(141, 4), "Free", BuyCoinsRewardedAd);
        loadingRV = BuildDots();
        rewardedRow = new(REWARDED_PRODUCT, Rect.Centre(RowWidth, RowHeight))
        {
            new Paper(RowPaper),
            new Node("Gem", Rect.Centre(92, 92).Shift(-172, 4)) { new Image("marks/credit") },
            new Node("CoinNum", Rect.Centre(160, 50).Shift(-18, 4)) { new Label("0", new TextStyle(26) { Weight = 150, Align = TextAlign.Left }) },
            freeButton, loadingRV,
        };
        rewardedRow.Tag = STORE_ITEM;
        productList = new("ProductList", Look.At(300, 132, RowWidth, RowHeight)) { rewardedRow };
    }

    public static Node Build()
    {
        var panel = new StorePanel();
        return PopupFrame.Build("StorePanel", Look, panel, panel.productList, PaperButton.Close(Look.At(562, 10, 62, 62), panel.Hide));
    }

    /// <summary>They hop one after the other until there is a video.</summary>
    private static Node BuildDots()
    {
        var dots = new Node("LoadingRV", Rect.Centre(100, 40).Shift(154, 4));
        for (int i = 0; i < Dots.Length; i++)
        {
            float size = 18 - 2 * i, start = .15f * i;
            var hops = new Clip().Y(start, 0).Y(start + .16f, 12, EaseFunc.QuadraticEaseOut).Y(start + .32f, 0, EaseFunc.QuadraticEaseIn).Lasting(.9f).Loop();
            dots.Add(new Node($"Dot{i + 1}", Rect.Centre(size, size).Shift(28 * (i - 1), 0)) { new Paper(Dot(Dots[i])), new Animator(new Choreography().Start("Hops", hops)) });
        }
        return dots;
    }

    private static PaperStyle Dot(SKColor colour) => new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), colour));
}
