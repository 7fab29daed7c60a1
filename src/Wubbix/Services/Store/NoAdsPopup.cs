/*
 * Offers the purchase that removes ads, with the price on the button and the pet chewing film
 * above the sheet. ShowIfNeeded is the way in for an offer that comes unasked: it checks the
 * player, the store and the time before it calls Show. NoAdsPanel calls Show directly, without
 * those checks. Buying goes through NoAdsPanel.Buy, so both ways share one path to the store.
 */
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>Offers the game without ads, while the pet eats them up.</summary>
public sealed class NoAdsPopup : Panel
{
    private const string LAST_TIME_KEY = "LastNoAdsPopupTime";

    private const float Top = 690, Height = 360;

    /// <summary>By this much the pet stands higher than elsewhere, so that its mouth is free.</summary>
    private const float Neck = 64;

    private readonly Label priceLabel = new("", TextStyle.Button with { Size = 30 });

    public static DateTime LastNoAdsPopupTime
    {
        // Never offered counts as 999 days ago, so the interval can't hold back the first offer.
        get => GameUtils.GetPastDate(LAST_TIME_KEY, Stage.Current.Clock.UtcNow.AddDays(-999));
        set => GameUtils.SetPrefsDate(LAST_TIME_KEY, value);
    }

    public static Node Build()
    {
        var popup = new NoAdsPopup();
        var look = new PopupLook("Bye-bye, ads!", Top, Height) { RibbonWidth = 370, PetMood = "chew", PetSize = 1.07f, PetRise = 82 + Neck, IsFestive = true, ComesByItself = true };
        var buy = PaperButton.Primary("BuyButton", look.At(300, Height, 270, 86), "", popup.OnPressBuy);
        // The button's own text gives way to priceLabel, which stays empty until Show asks the
        // store.
        buy.Find("Text")!.Destroy();
        buy.Add(new Node("PriceLabel", Rect.Fill(0, 0, 0, 10)) { popup.priceLabel });
        var node = PopupFrame.Build("NoAdsPopup", look, popup,
            Benefit(look, 140, "icons/no-ads", "No ads", PaperStyle.Tile(new(0xFFE4D6F6), new(0xFFD6C4F0), 26, middle: -24)),
            Benefit(look, 300, "marks/coins", "Coins x2", PaperStyle.Tile(Palette.CoinTint, new(0xFFFFEFC4), 26, middle: -24)),
            Benefit(look, 460, "accessories/bow", "Free outfits", PaperStyle.Tile(new(0xFFFFD9CC), new(0xFFFFE6DC), 26, middle: -24)),
            new Node("Promise", look.At(300, 288, 440, 26)) { new Label("Pay once, keep it forever", new TextStyle(14.5f) { Weight = 130, Color = Palette.Plum }) },
            buy, PaperButton.Close(look.At(548, 10, 66, 66), popup.Hide));
        var sheet = node.Find("Sheet")!;
        // Neck raises the pet and the film's end alike, so the strip still meets the mouth if it
        // changes. The film takes the panel's index and so comes before it among the sheet's
        // children.
        sheet.Insert(sheet.Find("Panel")!.Index, EatenFilm.Build(Rect.OnBoard(300, Top - 62 - Neck, 0, 0), sheet.GetAllBelow<PeekingPet>().First()));
        return node;
    }

    /// <summary>Comes by itself, now and then.</summary>
    /// <param name="skipTimeCheck">However short ago it was offered last.</param>
    public void ShowIfNeeded(bool skipTimeCheck)
    {
        // Skips all conditions and leaves the time of the last offer as it was.
        if (GameUtils.IsEditorLeftShift)
        {
            Show();
            return;
        }
        if (!UserData.OnBoardingDone || !IAPManager.Ready || IAPManager.NoAds || NoAdsPanel.NoAdsMode == 0) return;
        if (!skipTimeCheck && !IsTime()) return;
        // Asked last, so that nothing is taken for an offer that an earlier condition has already
        // ruled out.
        if (!Limelight.TryTake()) return;
        Show();
        // Only an unasked offer starts the interval anew; opening the popup by the button doesn't
        // put off the next one.
        LastNoAdsPopupTime = Clock.UtcNow;
    }

    public override void Show()
    {
        base.Show();
        // Read at each opening, since the store may have become ready in between; while it can't
        // be reached the price is empty.
        priceLabel.Text = IAPManager.GetPrice(IAPManager.PRODUCT_NO_ADS);
        AppManager.AnalyticsEvent("NoAdsPopup");
    }

    public void OnPressBuy() => NoAdsPanel.Buy();

    /// <summary>
    /// A negative delay turns timed offers off, though skipTimeCheck passes even that. With the
    /// defaults of .2 and .5 hours, a first run at 12:00 allows an offer from about 12:12, and if
    /// it comes then, the next from about 12:42.
    /// </summary>
    private bool IsTime()
    {
        float delay = FirebaseHelper.GetFloat("NoAdsPopupDelayHours", .2f);
        return delay >= 0 && (Clock.UtcNow - AppManager.FirstRunTime).TotalHours >= delay
            && (Clock.UtcNow - LastNoAdsPopupTime).TotalHours >= FirebaseHelper.GetFloat("NoAdsPopupIntervalHours", .5f);
    }

    private static Node Benefit(PopupLook look, float x, string picture, string text, PaperStyle paper) => new("Benefit", look.At(x, 164, 142, 190))
    {
        new Paper(paper), new Node("Picture", Rect.Centre(94, 94).Shift(0, 24)) { new Image(picture) },
        new Node("Text", Rect.Bottom(138, 44)) { new Label(text, new TextStyle(14.5f) { Weight = 142 }) },
    };
}
