/*
 * Lays out the popup that opens when the credits do not cover a capsule, and fills in its figures.
 * Build makes the panel, whose constructor prepares the nodes that Show switches between, and sets
 * them into the popup's frame with the buttons. ShowNoMoneyDialog then calls ShowMissing each time
 * the popup opens, and moves the bar itself with a tween.
 */
using SkiaSharp;

namespace Wubbix.Collections;

public sealed partial class GachaBuyPanel
{
    private static readonly PopupLook Look = new("Still hungry!", 735, 290)
    {
        RibbonWidth = 376, PetMood = "hungry", IsFestive = true,
    };

    private const string MoreGems = "Just a few more gems";

    private static readonly SKColor Gem = new(0xFFF0628F);

    private readonly Bar progressAmount = new() { Color = Gem };
    private readonly Label progressText = new(TextStyle.Number with { Size = 18 }), gachaPrice = new(TextStyle.Number with { Size = 27 });
    private readonly Node progressPanel, pricePanel;

    private readonly Label hint = new(MoreGems, new TextStyle(17) { Weight = 135, Steady = true });

    private GachaBuyPanel()
    {
        // Lies on the same spot as pricePanel, at 300, 160, so the two must not be active
        // together; ShowMissing turns on one and the other off.
        progressPanel = new("ProgressPanel", Look.At(300, 160, 440, 90))
        {
            new Node("ProgressAmount", Rect.Centre(326, 30).Shift(28, 10)) { progressAmount },
            new Node("Gem", Rect.Centre(80, 80).Shift(-162, 10)) { new Image("marks/credit") },
            new Node("ProgressText", Rect.Centre(300, 30).Shift(16, -32)) { progressText },
        };
        pricePanel = new("GachaPrice", Look.At(300, 160, 224, 72))
        {
            new Paper(PaperStyle.Round(new(0xFFFFDDE5), new(0xFFFFC3D2))), new Node("Gem", Rect.Left(78, 78).Shift(4, 2)) { new Image("marks/credit") },
            new Node("Text", Rect.Fill(70, 0, 10, 6)) { gachaPrice },
        };
    }

    public static Node Build()
    {
        var panel = new GachaBuyPanel();
        // The hint is shared with the countdown, which writes into it while a free capsule is on
        // its way and puts MoreGems back otherwise.
        return PopupFrame.Build("GachaBuyPanel", Look, panel,
            new("Text", Look.At(300, 86, 420, 30)) { panel.hint, CapsuleCountdown.Build(panel.hint, MoreGems, "ShowGachaCountdownInBuyPanel", isAllowed: true) },
            panel.progressPanel, panel.pricePanel,
            PaperButton.Primary("GetGemsButton", Look.At(300, 290, 280, 86), "Get gems", panel.GetCredits),
            PaperButton.Close(Look.At(550, 16, 66, 66), panel.Hide));
    }

    /// <summary>
    /// Both texts are written whichever panel is seen, so neither keeps an old price.
    /// </summary>
    private void ShowMissing(int credits, int price, bool showsProgress)
    {
        (progressPanel.Active, pricePanel.Active) = (showsProgress, !showsProgress);
        progressText.Text = $"{Economics.FormatCredit(credits)} / {Economics.FormatCredit(price)}";
        gachaPrice.Text = Economics.FormatCredit(price);
    }
}
