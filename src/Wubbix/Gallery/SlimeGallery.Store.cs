/*
 * Builds the page of the gem shop once and keeps it in step with what is owned. FillStorePage is
 * called by the constructor and must come before RefreshStore, which uses the nodes made there.
 * RefreshStore runs whenever the pages are filled and at each update from the store.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Gallery;

/// <summary>The page of the gem shop.</summary>
public sealed partial class SlimeGallery
{
    private static readonly PaperStyle NoAdsPaper = StorePanel.BuildRowPaper(new(0xFFEBD5EA), new(0xFFDCC0DB));

    /// <summary>
    /// Begins without height; FitsHeight lets the column grow with its rows.
    /// </summary>
    private readonly Node productList = new("ProductList", Rect.Top(0)) { new Column(26) { FitsHeight = true, Align = new(.5f, 1), Padding = new(0, 12) } };
    /// <summary>
    /// Has no text until RefreshStore writes the price.
    /// </summary>
    private readonly Node noAdsButton = PaperButton.Secondary("PriceButton", PlaceRowButton(), "", ShowRemoveAdsPanel);
    private readonly Node noAdsOwned = new("Owned", PlaceRowButton()) { new Node("Check", Rect.Centre(66, 66)) { new Image("marks/check") } };
    private Node noAdsRow = null!, testAds = null!;

    /// <summary>
    /// Price button and check mark share this place, as just one of them is active at a time.
    /// </summary>
    private static Rect PlaceRowButton() => Rect.Centre(162, 66).Shift(141, 4);

    private void FillStorePage()
    {
        noAdsRow = StorePanel.BuildRow("NoAdsProduct", NoAdsPaper, "icons/no-ads", new Label("No ads", StorePanel.RowLetters with { Size = 22 }), noAdsButton);
        noAdsRow.Add(noAdsOwned);
        testAds = new Node("TestAds", Rect.Centre(484, 60))
        {
            new Row(20) { Align = new(.5f, .5f) },
            PaperButton.Quiet("TestAd", Rect.Centre(220, 54), "Test ad", ShowTestAdInterstitial),
            PaperButton.Quiet("TestFilm", Rect.Centre(220, 54), "Test video", ShowTestAdRewarded),
        };
        productList.Add(StorePanel.BuildRewardedRow());
        productList.Add(noAdsRow);
        productList.Add(testAds);
        var list = pages[Group.Store].List;
        list.AddStaticItem(GallerySign.Build("Gem shop", "icons/shop"));
        list.AddStaticItem(productList);
    }

    /// <summary>
    /// The product does not matter, since the whole page is refreshed; the parameter lets the
    /// method serve the store's event as well as a plain call.
    /// </summary>
    private void RefreshStore(string? productId = null)
    {
        StorePanel.Instance?.Refresh(productList);
        bool isOwned = IAPManager.NoAds;
        // Who owns it sees the row even while the store isn't ready. Others need a ready store and
        // a mode other than 0.
        noAdsRow.Active = isOwned || (IAPManager.Ready && NoAdsPanel.NoAdsMode != 0);
        (noAdsButton.Active, noAdsOwned.Active) = (!isOwned, isOwned);
        // Relies on the button having a child named "Text" with a label; without one this line
        // throws.
        noAdsButton.Find("Text")!.Get<Label>()!.Text = IAPManager.GetPrice(IAPManager.PRODUCT_NO_ADS);
        testAds.Active = AdManager.DEBUG_ADS_FORCE_SHOW;
        // They may need no film any more.
        foreach (var offer in albumOffers) offer?.SetDirty();
    }

    private static void ShowRemoveAdsPanel() => CommonUIManager.NoAdsPopup?.Show();

    private static void ShowTestAdInterstitial() => ShowTestAd(AdFlow.Change, "interstitial");
    private static void ShowTestAdRewarded() => ShowTestAd(AdFlow.DoubleGacha, "rewarded");

    private static void ShowTestAd(AdFlow flow, string kind)
    {
        // False means that no ad was shown, and the player gets a message; the callback only
        // writes to the log.
        if (!AdManager.ShowIfAvailable(flow, () => Log.Message($"Finished showing test {kind} ad")))
            InAppMessage.Show($"No {kind} ad available yet. Try again in a few seconds...");
    }
}
